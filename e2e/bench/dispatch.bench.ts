import { english } from '../../src/l10n/english';
import { openPhone, site } from '../phone';
import type { Findings } from './measure';

export default async function dispatch(): Promise<Findings> {
  const phone = await openPhone();
  const page = await phone.newPage();
  await page.goto((await site()).url);
  await page.getByRole('heading', { name: english.boardingHeader1 }).waitFor();
  const time = await page.evaluate(() => {
    const { dispatch } = window.app.store;
    const data = Array.from({ length: 5000 }, (_, id) => ({ id, text: 'Ü'.repeat(1000) }));
    dispatch({ type: 'SETACTIVITYANNOUNCEMENTS', data });
    // The browser's clock is too coarse for one.
    const start = performance.now();
    for (let change = 0; change < 1000; change++) dispatch({ type: 'CHANGECELLULARDATA' });
    return (performance.now() - start) / 1000;
  });
  await phone.close();
  return { 'a change with 5 MB stored': `${time.toFixed(3)} ms` };
}
