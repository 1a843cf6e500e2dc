import { useEffect } from 'react';
import { modals, openDialogs } from '@/core/modal';
import { wantsReCaptcha } from '@/core/rules/companySwitches';
import { store } from '@/core/store';
import { setReCaptchaSiteKey } from '@/core/store/customization';
import { getReCaptchaSiteKeySoap } from '@/net/helpMail';
import { getReCaptchaSiteKey } from '@/net/system';

const helpShows = (): boolean =>
  openDialogs(store.getState().modal).some(
    ({ modalType }) => modalType === modals.help || modalType === modals.contactUsForm,
  );

/** The company's reCAPTCHA key, or without one the maker's: the stored key may be the other's. */
export async function currentSiteKey(): Promise<string> {
  const { totalInfo, customization } = store.getState();
  const key = totalInfo.companyCode
    ? await getReCaptchaSiteKey()
    : await getReCaptchaSiteKeySoap().catch(() => null);
  const known = key ?? customization.reCaptchaSiteKey;
  if (!known) throw new Error('reCAPTCHA has no key.');
  return known;
}

/** Without a company, the maker's service checks who writes; its key is kept while help shows. */
export async function fetchSiteKey(): Promise<void> {
  const key = await getReCaptchaSiteKeySoap().catch(() => undefined);
  if (key && helpShows()) store.dispatch(setReCaptchaSiteKey(key));
}

export function useReturnedSiteKey(): void {
  useEffect(
    () => () => {
      const { reCaptchaSiteKey } = store.getState().customization;
      if (reCaptchaSiteKey && !wantsReCaptcha() && !helpShows())
        store.dispatch(setReCaptchaSiteKey(null));
    },
    [],
  );
}
