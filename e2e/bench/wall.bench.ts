import { english } from '../../src/l10n/english';
import { openApp, seen } from '../phone';
import { addReader, open, signIn } from '../signIn';
import { framesWhileScrolling } from './measure';

/** Scrolls through 100 posts of every kind. */
export default async function wall() {
  const { page, server, close } = await openApp();
  try {
    await signIn(page, addReader(server));
    await open(page, 'SocialgroupContent', { socialgroupId: 501 });
    await seen(page.getByText(english.whatToShare));
    const pages = () => server.arrived('/anadolucam/api/socialgroups/WallPosts').length;
    return await framesWhileScrolling(page, () => pages() > 10);
  } finally {
    await close();
  }
}
