import { english } from '../../src/l10n/english';
import { german } from '../../src/l10n/german';
import { openPhone, site } from '../phone';
import { serveSite } from '../site';
import { compare, reportText, timeToText } from './measure';

async function timeOnNewPhone(url: string, text: string, locale = 'en-US') {
  const phone = await openPhone({ locale });
  const page = await phone.newPage();
  await reportText(page, text);
  const time = await timeToText(page, () => page.goto(url));
  await phone.close();
  return time;
}

export default async function startup() {
  const app = await site();
  const bare = await serveSite('dist/bare');
  try {
    return await compare({
      'a bare page': () => timeOnNewPhone(bare.url, 'Bare'),
      'the first boarding page': () => timeOnNewPhone(app.url, english.boardingHeader1),
      'the same in German': () => timeOnNewPhone(app.url, german.boardingHeader1, 'de-DE'),
    });
  } finally {
    bare.close();
  }
}
