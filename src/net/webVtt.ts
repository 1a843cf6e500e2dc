/** A subtitle and when it shows, in milliseconds from the start of the video. */
export interface Cue {
  start: number;
  end: number;
  part: string;
}

const time = String.raw`(?:(\d+):)?(\d{1,2}):(\d{1,2})[.,](\d{3})`;
const timing = new RegExp(String.raw`^\s*${time}\s*-->\s*${time}`);

const milliseconds = (parts: (string | undefined)[]): number => {
  const [hours = 0, minutes = 0, seconds = 0, rest = 0] = parts.map((part) => Number(part ?? 0));
  return ((hours * 60 + minutes) * 60 + seconds) * 1000 + rest;
};

const entities: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  nbsp: ' ',
  lrm: '',
  rlm: '',
};
const plain = (text: string) =>
  text
    .replace(/<[^>]*>/g, '')
    .replace(/&(\w+);/g, (entity, name: string) => entities[name] ?? entity);

/** The cues of a WebVTT file in their order; blocks without a timing are notes and styles. */
export function readWebVtt(text: string): Cue[] {
  const blocks = text.replace(/\r\n?/g, '\n').split(/\n{2,}/);
  return blocks.flatMap((block) => {
    const lines = block.split('\n');
    const first = lines.findIndex((line) => timing.test(line));
    const times = timing.exec(lines[first] ?? '');
    if (!times) return [];
    const part = lines.slice(first + 1).map((line) => plain(line).trim());
    return {
      start: milliseconds(times.slice(1, 5)),
      end: milliseconds(times.slice(5, 9)),
      part: part.filter(Boolean).join(' '),
    };
  });
}
