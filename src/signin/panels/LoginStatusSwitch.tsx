import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { store, useAppSelector } from '@/core/store';
import { setHelpModalRedirectPage } from '@/core/store/modal';
import { Colors } from '@/core/ui';
import { keyValue } from '@/platform/keyValue';
import { ComingPanel } from './ComingPanel';
import { CompanyCodePanel } from './CompanyCodePanel';
import { PasswordLoginPanel } from './PasswordLoginPanel';
import type { ChangeStatus, LoginStatus } from './status';
import { isOn } from './switches';

export interface LoginStatusSwitchProps {
  startStatus: LoginStatus;
  /** Leads to another page of the login screen. */
  backFunction: (page: 'boarding') => void;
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
  const startsWithSaml = useAppSelector((state) => isOn(state.customization.data[248]));

  const asked = status === 'newPassword' || status === 'oneTimePass';
  const remembered = asked ? null : currentIconState;
  useEffect(() => {
    if (remembered) void keyValue.removeItem('LOGIN_STATUS').catch(() => undefined);
  }, [remembered]);

  const changeStatus: ChangeStatus = (next) => {
    clearCurrentIconState();
    setStatus(next);
  };
  const goBackFunction = () => {
    if (startsWithSaml) return changeStatus('saml');
    clearCurrentIconState();
    props.backFunction('boarding');
  };
  const decideToRender = (shown: LoginStatus) => {
    switch (shown) {
      case 'company':
        return <CompanyCodePanel {...{ changeStatus, clearCurrentIconState }} />;
      case 'normal':
        return (
          <PasswordLoginPanel backFunction={goBackFunction} {...{ changeStatus, loginCompleted }} />
        );
      case 'saml':
      case 'twoFactor':
      case 'oneTimePass':
      case 'oneTimeVal':
      case 'newPassword':
        return <ComingPanel status={shown} changeStatus={changeStatus} />;
      default:
        return null;
    }
  };
  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={styles.dimming} />
      {decideToRender(remembered ?? status)}
    </View>
  );
}

const styles = StyleSheet.create({
  dimming: {
    ...StyleSheet.absoluteFill,
    backgroundColor: Colors.modalBackgroundColor,
    opacity: 0.5,
  },
});
