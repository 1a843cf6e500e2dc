import { appendFileSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { encodeQR } from 'qr';

const [width, height] = [640, 480];
const white = 235;
const black = 16;

/** Films a code that somebody holds still; what starts a browser with that film as its camera. */
export function filmOf(text: string): string[] {
  const code = encodeQR(text, 'raw', { border: 4 });
  const dot = Math.floor(height / code.length);
  const picture = Buffer.alloc(width * height, white);
  code.forEach((line, row) =>
    line.forEach((isBlack, column) => {
      if (!isBlack) return;
      for (let y = row * dot; y < (row + 1) * dot; y++)
        picture.fill(black, y * width + column * dot, y * width + (column + 1) * dot);
    }),
  );
  const path = join(mkdtempSync(join(tmpdir(), 'film-')), 'code.y4m');
  writeFileSync(path, `YUV4MPEG2 W${width} H${height} F10:1 Ip A1:1 C420jpeg\n`);
  const grey = Buffer.alloc((width * height) / 2, 128);
  for (let frame = 0; frame < 10; frame++)
    appendFileSync(path, Buffer.concat([Buffer.from('FRAME\n'), picture, grey]));
  return ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${path}`];
}
