import type { Clip } from './clips';

interface Subtitles {
  /** When each line comes, in seconds; the last one ends the last line. */
  times: number[];
  /** By language, as the service names it. */
  lines: Record<string, string[]>;
}

const subtitles: Record<Clip, Subtitles> = {
  breathing: {
    times: [1, 8, 16, 32, 47],
    lines: {
      tr: [
        'Rahat bir yere otur.',
        'Dört sayarak nefes al,\ndört sayarak ver.',
        'Acelen yok.',
        'Son iki nefes.',
      ],
      en: [
        'Sit down comfortably.',
        'Breathe in and count to four,\nbreathe out and count to four.',
        'There is no hurry.',
        'Two more breaths.',
      ],
    },
  },
  customers: {
    times: [3.5, 7, 13, 18, 25],
    lines: {
      tr: [
        'Bazen her şey üst üste gelir.',
        'Sözünü kesme. Yalnızca <b>dinle</b>.',
        'Dinlenen insan sakinleşir.',
        'Çözüm, ondan sonra gelir.',
      ],
      en: [
        'Sometimes everything comes at once.',
        'Don’t interrupt. Just <b>listen</b>.',
        'Who is heard calms down.',
        'Then comes the solution.',
      ],
    },
  },
  energy: {
    times: [3.5, 9, 13, 17, 21, 29],
    lines: {
      tr: [
        'Enerji nereye gidiyor?',
        'Kimsenin kullanmadığı ne var?',
        'Önce ekranı kapat…',
        '…sonra vantilatörü.',
        'Tüketim dörtte birine indi.',
      ],
      en: [
        'Where does all the energy go?',
        'What is on that nobody needs?',
        'Off goes the screen…',
        '…and then the fan.',
        'That leaves a quarter.',
      ],
    },
  },
  english: {
    times: [3.4, 6.4, 10.6, 14.4, 17.4],
    lines: {
      tr: [
        '– Günaydın!',
        '– Günaydın! Nasılsın?',
        '– İyiyim, teşekkürler. Ya sen?',
        '– Çok iyiyim!',
      ],
      en: [
        '– Good morning!',
        '– Good morning! How are you?',
        '– Fine, thank you. And you?',
        '– Very well!',
      ],
    },
  },
  environment: {
    times: [3.5, 5, 12, 21, 27],
    lines: {
      tr: [
        'Dört kutu var.',
        'Kâğıt maviye, plastik sarıya,\ncam yeşile, artıklar kahverengiye.',
        'Emin değilsen resme bak.',
        'Atık dediğin, yeni bir başlangıçtır.',
      ],
      en: [
        'There are four bins.',
        'Paper in the blue one, plastic in the yellow,\nglass in the green, scraps in the brown.',
        'Not sure? Look at the picture.',
        'Waste is where new things begin.',
      ],
    },
  },
  safety: {
    times: [4, 10, 14.5, 20, 30, 37],
    lines: {
      tr: [
        'Sıradan bir gün…',
        'Dur! Kimseye bir şey olmadı. <i>Bu kez.</i>',
        'Önce çevreyi güvene al.',
        'Sonra fotoğrafını çek ve bildir.',
        'Bir bildirim, bir kazayı önler.',
      ],
      en: [
        'A day like any other…',
        'Stop! Nobody was hurt. <i>This time.</i>',
        'First make the place safe.',
        'Then take a picture and report it.',
        'A report today, no accident tomorrow.',
      ],
    },
  },
  security: {
    times: [3, 6, 9, 13, 18, 22],
    lines: {
      tr: [
        'Beklemediğin bir ileti mi?',
        'Daha yakından bak.',
        'Ucunda bir olta var: silme, <b>bildir</b>.',
        'Uzun bir parola seç.',
        'Artık güvendesin.',
      ],
      en: [
        'A message that you didn’t expect?',
        'Take a closer look.',
        'There is a hook in it: <b>report it</b>.',
        'Choose a long password.',
        'Now you are safe.',
      ],
    },
  },
  spreadsheet: {
    times: [3.5, 13, 22, 26, 34],
    lines: {
      tr: [
        'Kırk satır, dört ürün: kim ne satmış?',
        'Özet tablo satırları senin yerine gruplar.',
        'Grafik için tek tık yeter.',
        'Paylar da bir bakışta görünür.',
      ],
      en: [
        'Forty rows, four products: what sells best?',
        'A pivot table sorts them for you.',
        'One more click makes a chart.',
        'And this is everybody’s share.',
      ],
    },
  },
  welcome: {
    times: [3.5, 11, 19, 27],
    lines: {
      tr: [
        'Her birimiz başka bir yoldan geldik.',
        'Tanıştık, birbirimize bağlandık.',
        'Şimdi sen de buradasın. <b>Hoş geldin!</b>',
      ],
      en: [
        'Each of us came here by another road.',
        'We met, and we stay in touch.',
        'Now you are here too. <b>Welcome!</b>',
      ],
    },
  },
  wellbeing: {
    times: [4, 14, 24, 34, 44, 54, 58],
    lines: {
      tr: [
        'Kollarını kaldır, dörde kadar say.',
        'Şimdi bir yana uzan…',
        '…sonra öbür yana.',
        'Kollarını iki yana aç.',
        'Bir kez daha yukarı.',
        'İşte bu kadar!',
      ],
      en: [
        'Raise your arms and count to four.',
        'Now lean to one side…',
        '…and to the other.',
        'Open your arms wide.',
        'Up once more.',
        'That’s it!',
      ],
      de: [
        'Arme hoch, zähle bis vier.',
        'Nun beuge dich zur Seite …',
        '… und zur anderen.',
        'Breite die Arme aus.',
        'Noch einmal nach oben.',
        'Das war’s!',
      ],
      ar: [
        'ارفع ذراعيك وعُدّ حتى أربعة.',
        'مِل الآن إلى جانب…',
        '…ثم إلى الجانب الآخر.',
        'افتح ذراعيك على اتساعهما.',
        'مرة أخرى إلى الأعلى.',
        'هذا كل شيء!',
      ],
      // The app knows no name for this one, and the last has no code at all.
      eo: [
        'Levu la brakojn kaj nombru ĝis kvar.',
        'Nun kliniĝu flanken…',
        '…kaj al la alia flanko.',
        'Etendu la brakojn.',
        'Ankoraŭfoje supren.',
        'Jen ĉio!',
      ],
      '': [
        'Lève les bras et compte jusqu’à quatre.',
        'Penche-toi d’un côté…',
        '…puis de l’autre.',
        'Ouvre grand les bras.',
        'Encore une fois vers le haut.',
        'Et voilà !',
      ],
    },
  },
};

export const languagesOf = (clip: Clip): string[] => Object.keys(subtitles[clip].lines);

const stamp = (seconds: number) =>
  `${String(Math.floor(seconds / 60)).padStart(2, '0')}:${(seconds % 60).toFixed(3).padStart(6, '0')}`;

/** A WebVTT file, by the number of its language. */
export function subtitleFile(clip: Clip, number: number): string | undefined {
  const { times, lines } = subtitles[clip];
  const cues = Object.values(lines)[number]?.map((line, index) => {
    const [start, end] = [times[index]!, times[index + 1]! - 0.1];
    return `${index + 1}\n${stamp(start)} --> ${stamp(end)} line:85%\n${line}\n`;
  });
  return cues && ['WEBVTT\n', ...cues].join('\n');
}
