import { onOtherPage, tellOtherPages } from '@/platform/otherPages';
import { restartApp } from '@/platform/restart';
import { setLanguage } from '../language';
import { persistence, restoreState, store } from '../store';
import { setTheme } from '../theme';
import { sessionOwner } from '../store/owner';
import { handOverExams, shareActions } from './sharedActions';

/** What all pages of a browser have in common. */
function common() {
  const { theme, language, languageIsRTL } = store.getState().settings;
  return { owner: sessionOwner(), theme, language, languageIsRTL };
}

/**
 * The pages of a browser share what is stored. When somebody signs in or out on one of them, the
 * others start anew with that: they would go on with a session that has ended, and store its data
 * among those of the next user. What is chosen on one holds on all, or another page's next write
 * would take it back.
 */
export function followOtherPages(): void {
  shareActions();
  let known = JSON.stringify(common());
  store.subscribe(() => {
    const now = JSON.stringify(common());
    if (now === known) return;
    known = now;
    // The others read what is stored.
    void persistence.flush().then(() => tellOtherPages('common', now));
  });
  onOtherPage('common', (message) => {
    const theirs = JSON.parse(message as string) as ReturnType<typeof common>;
    const own = common();
    if (theirs.owner !== own.owner || theirs.languageIsRTL !== own.languageIsRTL) {
      if (own.owner) handOverExams();
      persistence.letGo();
      void restartApp();
      return;
    }
    if (message === known) return;
    // Taken over at once and whole, so that it isn't told back.
    known = message as string;
    const { theme, language } = theirs;
    store.dispatch(restoreState({ settings: { ...store.getState().settings, theme, language } }));
    setTheme(theme);
    setLanguage(language);
  });
}
