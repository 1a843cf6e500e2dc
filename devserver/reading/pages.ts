import type { Reading } from '../company/courses/model';
import type { Say } from '../company/courses/say';
import type { PdfPage } from './pdfFile';

/** What stands on the pages, over and over. */
const paragraphs = (say: Say): string[][] =>
  [
    say(
      'Bu belge, işini güvenle yapman için hazırlandı.|Acele etme: her sayfayı sonuna kadar oku.|Anlamadığın yeri ekip liderine sor.',
      'This document helps you to do your work safely.|Take your time: read each page to its end.|Ask your team leader what is not clear.',
    ),
    say(
      'Başlamadan önce çevrene bak.|Yolun açık, ışığın yeterli olsun.|Eksik gördüğünü hemen bildir.',
      'Look around before you begin.|Keep the way free and the light on.|Report at once what is missing.',
    ),
    say(
      'Kuralların her biri bir deneyimden doğdu.|Birini atlamak zaman kazandırmaz.|Şüphedeysen dur ve danış.',
      'Each of these rules comes from experience.|Leaving one out saves no time.|When in doubt, stop and ask.',
    ),
  ].map((text) => text.split('|'));

export const pagesOf = (
  title: string,
  { pages, hasPictures, damagedPage, isJapanese }: Reading,
  say: Say,
): PdfPage[] =>
  Array.from({ length: pages }, (_, index) => ({
    ...(isJapanese
      ? { title: '安全の手引き', lines: ['作業の前に周りを見る', '分からない時は聞く'] }
      : {
          title: index ? say(`Bölüm ${index}`, `Chapter ${index}`) : title,
          lines: paragraphs(say)[index % 3]!,
        }),
    hasPicture: hasPictures,
    isDamaged: index + 1 === damagedPage,
  }));
