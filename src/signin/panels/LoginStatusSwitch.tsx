import { useEffect, useState } from 'react';
import { signsInBySaml } from '@/core/rules/companySwitches';
import { useSwitch } from '@/core/rules/useSwitch';
import { store, useAppSelector } from '@/core/store';
import { setHelpModalRedirectPage } from '@/core/store/modal';
import { catchUpOn, companyLoads } from '@/net/loadedOnce';
import { keyValue } from '@/platform/keyValue';
import { CompanyCodePanel } from './CompanyCodePanel';
import { OneTimePasswordCodePanel } from './OneTimePasswordCodePanel';
import { PasswordLoginPanel } from './PasswordLoginPanel';
import { ForgotPasswordPanel, OneTimePasswordRequestPanel } from './PasswordRequestPanel';
import { SamlPanel } from './saml/SamlPanel';
import type { ChangeStatus, LoginStatus } from './loginStatus';
import { TwoFactorCodePanel } from './TwoFactorCodePanel';

export interface LoginStatusSwitchProps {
  startStatus: LoginStatus;
  /** Leads to another page of the login screen. */
  backFunction: (page: 'boarding') => void;
  /** The company's own sign-in page takes the screen. */
  setIsInCompanyLogin: (isOpen: boolean) => void;
  loginCompleted: () => unknown;
  /** The status that was remembered when the app last changed its icon. */
  currentIconState?: LoginStatus | null;
  clearCurrentIconState: () => void;
}

/** The help dialog may ask for a panel, before this is drawn or while it is. */
function useStatus(startStatus: LoginStatus) {
  const redirect = useAppSelector(
    (state) => state.modal.helpModalRedirectPage,
  ) as LoginStatus | null;
  const [status, setStatus] = useState(redirect ?? startStatus);
  if (redirect && redirect !== status) setStatus(redirect);
  useEffect(() => {
    if (redirect) store.dispatch(setHelpModalRedirectPage(null));
  }, [redirect]);
  return [status, setStatus] as const;
}

/** Draws the sign-in panel that the user has come to. */
export function LoginStatusSwitch(props: LoginStatusSwitchProps) {
  const { startStatus, currentIconState, clearCurrentIconState, loginCompleted } = props;
  const [status, setStatus] = useStatus(startStatus);
  const startsWithSaml = useSwitch(signsInBySaml);

  const asked = status === 'newPassword' || status === 'oneTimePass';
  const remembered = asked ? null : currentIconState;
  useEffect(() => {
    if (remembered) void keyValue.removeItem('LOGIN_STATUS').catch(() => undefined);
  }, [remembered]);

  const changeStatus: ChangeStatus = (next) => {
    clearCurrentIconState();
    setStatus(next);
  };
  const panel = remembered ?? status;
  useEffect(() => {
    // What the company has not told yet may change the panel.
    if (panel !== 'company') void catchUpOn(...companyLoads);
  }, [panel]);
  const goBackFunction = () => {
    if (startsWithSaml) return changeStatus('saml');
    clearCurrentIconState();
    props.backFunction('boarding');
  };
  const decideToRender = (shown: LoginStatus) => {
    switch (shown) {
      case 'company':
        return (
          <CompanyCodePanel
            changeStatus={changeStatus}
            clearCurrentIconState={clearCurrentIconState}
          />
        );
      case 'normal':
        return (
          <PasswordLoginPanel
            backFunction={goBackFunction}
            changeStatus={changeStatus}
            loginCompleted={loginCompleted}
          />
        );
      case 'saml':
        return (
          <SamlPanel
            backFunction={() => props.backFunction('boarding')}
            setIsInCompanyLogin={props.setIsInCompanyLogin}
            changeStatus={changeStatus}
            loginCompleted={loginCompleted}
          />
        );
      case 'twoFactor':
        return <TwoFactorCodePanel changeStatus={changeStatus} loginCompleted={loginCompleted} />;
      case 'oneTimePass':
        return <OneTimePasswordRequestPanel changeStatus={changeStatus} />;
      case 'oneTimeVal':
        return (
          <OneTimePasswordCodePanel changeStatus={changeStatus} loginCompleted={loginCompleted} />
        );
      case 'newPassword':
        return <ForgotPasswordPanel changeStatus={changeStatus} />;
      default:
        return null;
    }
  };
  return decideToRender(panel);
}
