import { english } from '../../src/l10n/english';
import { openApp, seen } from '../phone';
import { addReader, signIn, tabs } from '../signIn';
import { compare, timeFrom } from './measure';

/** From the press on a card of the home to the activity's contents. */
export default async function activity() {
  const { page, server, close } = await openApp();
  try {
    await signIn(page, addReader(server));
    const card = page.getByRole('button', { name: /İlk Yardım/ }).first();
    return await compare({
      'an activity opens': async () => {
        await seen(card);
        const time = await timeFrom(card, () =>
          [...document.querySelectorAll('[role=tab]')].some((tab) =>
            tab.textContent?.toLowerCase().includes('content'),
          ),
        );
        await page.getByRole('button', { name: english.back }).first().tap();
        await seen(tabs(page));
        return time;
      },
    });
  } finally {
    await close();
  }
}
