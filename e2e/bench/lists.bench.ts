import { english } from '../../src/l10n/english';
import { openApp, seen } from '../phone';
import { addReader, button, open, signIn } from '../signIn';
import { framesWhileScrolling, type Findings } from './measure';

/** Scrolls the home to its end, 300 courses of the catalogue, and a board of 2,500 people. */
export default async function lists() {
  const { page, server, close } = await openApp();
  const found: Findings = {};
  const note = (name: string, frames: Findings) => {
    for (const [what, time] of Object.entries(frames)) found[`${name}, ${what}`] = time;
  };
  try {
    await signIn(page, addReader(server));
    await seen(page.getByRole('heading', { name: english.myUpcomingSessions }));
    const links = page.getByRole('heading', { name: english.links });
    note('home', await framesWhileScrolling(page, () => links.isVisible()));
    await page.getByTestId('Search').tap();
    await button(page, english.showAllSearchResults).tap();
    await seen(button(page, english.filter));
    const pages = () => server.arrived('/*/courses/GetByCatalogFilter').length;
    note('catalogue', await framesWhileScrolling(page, () => pages() > 30));
    await open(page, 'Leaderboards', {});
    await page.getByRole('tab', { name: 'Güvenlik Elçileri' }).tap();
    // The board turns into sight.
    await page.waitForTimeout(1000);
    let steps = 0;
    note('board', await framesWhileScrolling(page, () => ++steps > 200));
    return found;
  } finally {
    await close();
  }
}
