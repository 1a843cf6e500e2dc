/*
 * Sets day.js up once, as a side effect of being imported: it registers the locales, replaces the
 * Persian one without making it the global locale, and hands over the function that switches
 * locales.
 */
import dayjs from 'dayjs';
import { westernDigits } from '../text/numbers';
import { provideDateLocales } from './dateLocale';
import { mendDateWords } from './dateWords';
import preParsePostFormat from 'dayjs/plugin/preParsePostFormat';
import persian from 'dayjs/locale/fa';
import 'dayjs/locale/ar-tn';
import 'dayjs/locale/az';
import 'dayjs/locale/bg';
import 'dayjs/locale/bs';
import 'dayjs/locale/de';
import 'dayjs/locale/el';
import 'dayjs/locale/es';
import 'dayjs/locale/fr';
import 'dayjs/locale/hr';
import 'dayjs/locale/hu';
import 'dayjs/locale/hy-am';
import 'dayjs/locale/id';
import 'dayjs/locale/it';
import 'dayjs/locale/ka';
import 'dayjs/locale/mk';
import 'dayjs/locale/ms';
import 'dayjs/locale/nl';
import 'dayjs/locale/pl';
import 'dayjs/locale/ro';
import 'dayjs/locale/ru';
import 'dayjs/locale/sl';
import 'dayjs/locale/sq';
import 'dayjs/locale/sr-cyrl';
import 'dayjs/locale/tr';
import 'dayjs/locale/uk';
import 'dayjs/locale/uz-latn';
import 'dayjs/locale/zh-cn';

// Without this plugin day.js ignores a locale's `preparse`, and `westernDigits` below would not
// run.
dayjs.extend(preParsePostFormat);

// Typed dates may hold Persian digits; formatted ones keep the Western digits of the servers.
dayjs.locale({ ...persian, preparse: westernDigits } as ILocale, undefined, true);

mendDateWords();
// A name that isn't loaded raises no error, so a new `dates` value needs its import above.
provideDateLocales((name) => void dayjs.locale(name));
