/*
 * Corrects the date library's words for time spans in several languages, and the Greek month
 * names. `mendDateWords` merges the entries of `spans` into locales that the library already
 * holds, so these must be loaded before it runs. Where one pattern with %d is not enough, a
 * function picks the word form by the count.
 */
import dayjs from 'dayjs';

/** The words of a time span after a number; the first letters are the date library's. */
type Forms = Record<'mm' | 'hh' | 'dd' | 'MM' | 'yy', readonly string[]>;

/**
 * Replaces each list of words by a function of the count, a form the library accepts in place of a
 * %d pattern.
 */
const counted = (forms: Forms, write: (count: number, forms: readonly string[]) => string) =>
  Object.fromEntries(
    Object.entries(forms).map(([key, words]) => [key, (count: number) => write(count, words)]),
  );

/**
 * True for 1, 21 and 101, but not for 11 or 111.
 */
const endsInOne = (count: number) => count % 10 === 1 && count % 100 !== 11;
/**
 * True for 2 to 4, 22 and 103; the tens digit rules out 12 to 14 and 112.
 */
const isFew = (count: number) =>
  count % 10 >= 2 && count % 10 <= 4 && Math.floor((count % 100) / 10) !== 1;

/**
 * Serves both `bs` and `hr`. Hours give "21 sat", "3 sata" and "11 sati".
 */
const croatian = {
  future: 'za %s',
  past: 'prije %s',
  s: 'nekoliko sekundi',
  m: 'minutu',
  h: 'sat',
  d: 'dan',
  M: 'mjesec',
  y: 'godinu',
  ...counted(
    {
      mm: ['minutu', 'minute', 'minuta'],
      hh: ['sat', 'sata', 'sati'],
      dd: ['dan', 'dana', 'dana'],
      MM: ['mjesec', 'mjeseca', 'mjeseci'],
      yy: ['godinu', 'godine', 'godina'],
    },
    (count, [one, few, many]) => `${count} ${endsInOne(count) ? one : isFew(count) ? few : many}`,
  ),
};

/** Where the date library has no words for "2 days ago", or wrong ones. */
const spans: Record<string, object> = {
  bs: croatian,
  hr: croatian,
  bg: { dd: '%d дни' },
  ka: {
    s: 'რამდენიმე წამის',
    m: 'ერთი წუთის',
    mm: '%d წუთის',
    h: 'ერთი საათის',
    hh: '%d საათის',
    d: 'ერთი დღის',
    dd: '%d დღის',
    M: 'ერთი თვის',
    MM: '%d თვის',
    y: 'ერთი წლის',
    yy: '%d წლის',
  },
  mk: counted(
    {
      mm: ['минута', 'минути'],
      hh: ['час', 'часа'],
      dd: ['ден', 'дена'],
      MM: ['месец', 'месеци'],
      yy: ['година', 'години'],
    },
    (count, [one, many]) => `${count} ${endsInOne(count) ? one : many}`,
  ),
  ro: counted(
    { mm: ['minute'], hh: ['ore'], dd: ['zile'], MM: ['luni'], yy: ['ani'] },
    (count, [word]) => `${count} ${count % 100 === 0 || count % 100 >= 20 ? 'de ' : ''}${word}`,
  ),
  'ar-tn': counted(
    {
      mm: ['دقيقتين', 'دقائق', 'دقيقة'],
      hh: ['ساعتين', 'ساعات', 'ساعة'],
      dd: ['يومين', 'أيام', 'يومًا'],
      MM: ['شهرين', 'أشهر', 'شهرًا'],
      yy: ['سنتين', 'سنوات', 'سنة'],
    },
    (count, [two, few, many]) =>
      count === 2 ? String(two) : `${count} ${count % 100 >= 3 && count % 100 <= 10 ? few : many}`,
  ),
};

/** The app writes no month without its day, which takes the genitive. */
const greekMonths =
  'Ιανουαρίου Φεβρουαρίου Μαρτίου Απριλίου Μαΐου Ιουνίου Ιουλίου Αυγούστου Σεπτεμβρίου Οκτωβρίου Νοεμβρίου Δεκεμβρίου';

/**
 * The copied locale brings its own name, under which the library stores the result. The last
 * argument keeps the current global locale from being switched.
 */
const change = (name: string, changes: object) =>
  dayjs.locale({ ...dayjs.Ls[name], ...changes } as ILocale, undefined, true);

export function mendDateWords(): void {
  // `change` replaces `relativeTime` as a whole, so the existing words are spread in first; `bg`
  // thus changes only its days.
  for (const [name, words] of Object.entries(spans))
    change(name, { relativeTime: { ...dayjs.Ls[name]?.relativeTime, ...words } });
  change('el', { months: greekMonths.split(' ') });
}
