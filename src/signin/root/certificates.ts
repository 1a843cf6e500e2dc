import axios from 'axios';
import { isBranding } from '@/core/edition';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { removeServiceUrls } from '@/core/store/url';
import { onPinError } from '@/platform/pinning';
import { checkNewVersion } from './updateCheck';
import type { LoginView } from './view';

const addresses = () => {
  const { restApiUrl, soapServiceUrl } = store.getState().url;
  return [restApiUrl, soapServiceUrl].filter((address) => address !== null);
};

/** Asks both services for anything, only to hear whether their certificates are trusted. */
function probe(): void {
  for (const address of addresses())
    void axios.get(address, { timeout: 30_000 }).catch(() => undefined);
}

/** A server whose certificate isn't trusted sends the user back to the start. */
export function watchCertificates(view: LoginView): () => void {
  // Every refused request is told, but the user hears of a company's servers once.
  let isTold = false;
  const refuse = () => {
    if (isTold) return;
    isTold = true;
    // A newer version may trust the new certificate.
    checkNewVersion();
    store.dispatch(show(modals.error, { text: language.sslPinningErrorMessage }));
    if (store.getState().loginInfo.isFirstLogin) store.dispatch(removeServiceUrls());
    view.setPage('boarding');
    if (!isBranding) view.setStartStatus('company');
  };
  const stopListening = onPinError(refuse);
  probe();
  let { url } = store.getState();
  const stopProbing = store.subscribe(() => {
    if (store.getState().url === url) return;
    ({ url } = store.getState());
    if (addresses().length) isTold = false;
    probe();
  });
  return () => {
    stopProbing();
    stopListening();
  };
}
