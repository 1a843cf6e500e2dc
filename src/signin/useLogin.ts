import { useRoute } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { isBranding } from '@/core/edition';
import { handleDefaultAppLanguageWhenLogout } from '@/core/language/choose';
import { language } from '@/core/language';
import { show } from '@/core/modal';
import { store, useAppSelector } from '@/core/store';
import { resetReCaptchaVisibility } from '@/core/store/customization';
import { setCameFromLoginScreen } from '@/core/store/objectLists';
import { setCompanyCode } from '@/core/store/totalInfo';
import { removeServiceUrls } from '@/core/store/url';
import { setEncryptionValues } from '@/core/text';
import { gaSendView } from '@/net/push';
import { useBackKey } from '@/platform/back';
import { keyValue } from '@/platform/keyValue';
import { onPinError } from '@/platform/pinning';
import type { LoginStatus } from './panels/status';
import { isOn } from './panels/switches';
import { adviseOnDevice, remindOfNotifications } from './root/advisories';
import { keepLinkTarget } from './root/linkTarget';
import { brandedCompanyCode } from './root/loginCompleted';
import { checkSslPinning } from './root/pinProbe';
import { knownSoapAddress } from './root/serviceAddresses';
import { checkLogin, signInByLink } from './root/session';
import type { LinkParameters, LoginView } from './root/view';

/** The panel that the login button leads to. */
const firstStatus = (): LoginStatus => {
  if (!knownSoapAddress()) return 'company';
  return isOn(store.getState().customization.data[248]) ? 'saml' : 'normal';
};

const noLink: LinkParameters = {};

async function open(view: LoginView, link: LinkParameters): Promise<void> {
  await setEncryptionValues().catch(() => undefined);
  store.dispatch(setCameFromLoginScreen(true));
  store.dispatch(resetReCaptchaVisibility());
  if (isBranding) store.dispatch(setCompanyCode(brandedCompanyCode));
  await checkLogin(view, link);
  await adviseOnDevice();
  await remindOfNotifications();
  if (link.token) await signInByLink(view, link);
}

/** The state of the login screen, and what happens when it opens. */
export function useLogin() {
  const link = (useRoute().params ?? noLink) as LinkParameters;
  const [page, setPage] = useState<'boarding' | 'login'>('boarding');
  const [startStatus, setStartStatus] = useState<LoginStatus>('company');
  const [loading, setLoading] = useState(true);
  const [isContactUsModalOpen, setIsContactUsModalOpen] = useState(false);
  const [currentIconState, setCurrentIconState] = useState<LoginStatus | null>(null);
  const usedToken = useRef<string>(undefined);

  const view = useMemo<LoginView>(
    () => ({
      setPage: (next) => {
        if (next === 'login') setStartStatus(firstStatus());
        setPage(next);
      },
      setStartStatus,
      setLoading,
    }),
    [],
  );

  // Before the first drawing, which is then already in the right language.
  useLayoutEffect(() => {
    if (!store.getState().loginInfo.data) handleDefaultAppLanguageWhenLogout();
  }, []);

  useEffect(() => {
    gaSendView('Login');
    keyValue
      .getItem('LOGIN_STATUS')
      .then((status) => setCurrentIconState(status as LoginStatus | null))
      .catch(() => undefined);
    usedToken.current = link.token;
    void open(view, link);
    // The link is followed once; a further one arrives as new parameters.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  useEffect(() => {
    keepLinkTarget(link);
    if (!link.token || link.token === usedToken.current) return;
    usedToken.current = link.token;
    void signInByLink(view, link);
  }, [link, view]);

  const redirect = useAppSelector((state) => state.modal.helpModalRedirectPage);
  useEffect(() => {
    if (redirect) view.setPage('login');
  }, [redirect, view]);

  useServerCertificates(view);
  useBackKey(() => true);

  return {
    loading,
    page,
    setPage: view.setPage,
    startStatus,
    currentIconState,
    clearCurrentIconState: () => setCurrentIconState(null),
    isContactUsModalOpen,
    setIsContactUsModalOpen,
  };
}

/** A server whose certificate isn't trusted sends the user back to the start. */
function useServerCertificates(view: LoginView): void {
  const url = useAppSelector((state) => state.url);
  useEffect(() => {
    const refuse = () => {
      store.dispatch(show(2, { text: language.sslPinningErrorMessage }));
      if (store.getState().loginInfo.isFirstLogin) store.dispatch(removeServiceUrls());
      view.setPage('boarding');
      if (!isBranding) view.setStartStatus('company');
    };
    void checkSslPinning(refuse);
    return onPinError(refuse);
  }, [url, view]);
}
