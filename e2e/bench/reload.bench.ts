import { english } from '../../src/l10n/english';
import { openApp } from '../phone';
import { addReader, signIn } from '../signIn';
import { compare, reportText, timeToText } from './measure';

export default async function reload() {
  const { page, server, close } = await openApp();
  try {
    await signIn(page, addReader(server));
    await reportText(page, english.myUpcomingSessions);
    return await compare({
      'home after a reload': () => timeToText(page, () => page.reload()),
    });
  } finally {
    await close();
  }
}
