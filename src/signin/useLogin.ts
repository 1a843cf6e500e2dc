/*
 * Holds what the login screen shows and hands out view, through which other code leads it. Calls
 * on view change the state here, and the screen draws from the values returned beside it. A
 * redirect page in the modal state also leads to the login page.
 */
import { useEffect, useMemo, useState } from 'react';
import { store, useAppSelector } from '@/core/store';
import { useBackKey } from '@/platform/back';
import type { LoginStatus } from './panels/loginStatus';
import { firstStatus } from './root/knownCompany';
import { keepLinkTarget } from './root/linkTarget';
import type { LinkParameters, LoginView } from './root/view';

/** The state of the login screen. */
export function useLogin(link: LinkParameters) {
  const [page, setPage] = useState<'boarding' | 'login'>('boarding');
  const [startStatus, setStartStatus] = useState<LoginStatus>('company');
  const [isInCompanyLoginActive, setIsInCompanyLogin] = useState(false);
  // Read once, at the first drawing: loading starts as true when login data is stored or the link
  // brought a token, and setLoading has to end it.
  const [loading, setLoading] = useState(
    () => store.getState().loginInfo.data !== null || link.token !== undefined,
  );

  // Made once, so effects that depend on view don't run again at each drawing.
  const view = useMemo<LoginView>(
    () => ({
      setPage: (next) => {
        // Worked out on the way to the login page, so the panel fits the company known at that
        // moment.
        if (next === 'login') setStartStatus(firstStatus());
        setPage(next);
      },
      setStartStatus,
      setLoading,
      setIsInCompanyLogin,
    }),
    [],
  );

  useEffect(() => keepLinkTarget(link), [link]);

  const redirect = useAppSelector((state) => state.modal.helpModalRedirectPage);
  useEffect(() => {
    if (redirect) view.setPage('login');
  }, [redirect, view]);

  useBackKey(() => true);

  return { view, loading, page, startStatus, isInCompanyLoginActive };
}
