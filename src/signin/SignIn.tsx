import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/ui';
import { useKeyboardHeight } from '@/platform/keyboard';
import { keyValue } from '@/platform/keyValue';
import { LoginStatusSwitch } from './panels/LoginStatusSwitch';
import type { LoginStatus } from './panels/loginStatus';
import { ReCaptcha } from './ReCaptcha';
import { loginCompleted, openLogin, signInByLink, watchCertificates } from './root';
import { knownSoapAddress } from './root/knownCompany';
import type { LinkParameters, LoginView } from './root/view';

interface SignInProps {
  view: LoginView;
  link: LinkParameters;
  /** The boarding pages are behind: a panel shows. */
  open: boolean;
  startStatus: LoginStatus;
}

declare module '@/core/feature' {
  interface PartProps {
    SignIn: SignInProps;
  }
}

/** The panels make room for the keyboard as it comes and goes. */
function useKeyboardPadding(): Animated.Value {
  const height = useKeyboardHeight();
  const [padding] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const duration = height > 0 ? 600 : 500;
    Animated.timing(padding, { toValue: height, duration, useNativeDriver: false }).start();
  }, [height, padding]);
  return padding;
}

/** What lies behind the boarding pages: the session of the last time, links, and the panels. */
export function SignIn({ view, link, open, startStatus }: SignInProps) {
  const [currentIconState, setCurrentIconState] = useState<LoginStatus | null>(null);
  const paddingBottom = useKeyboardPadding();
  const followed = useRef(link);

  useEffect(() => {
    keyValue
      .getItem('LOGIN_STATUS')
      .then((status) => {
        // The company may be gone with a key that the phone has lost.
        if (knownSoapAddress()) setCurrentIconState(status as LoginStatus | null);
      })
      .catch(() => undefined);
    void openLogin(view, link, () => followed.current === link);
    // The link is followed once; a further one, or the same tapped again, arrives as new parameters.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  useEffect(() => {
    if (!link.token || link === followed.current) return;
    followed.current = link;
    void signInByLink(view, link);
  }, [link, view]);

  useEffect(() => watchCertificates(view), [view]);

  return (
    <>
      {open && (
        <Animated.View style={[StyleSheet.absoluteFill, { paddingBottom }]}>
          <View style={styles.dimming} />
          <LoginStatusSwitch
            startStatus={startStatus}
            backFunction={view.setPage}
            setIsInCompanyLogin={view.setIsInCompanyLogin}
            loginCompleted={loginCompleted}
            currentIconState={currentIconState}
            clearCurrentIconState={() => setCurrentIconState(null)}
          />
        </Animated.View>
      )}
      <ReCaptcha />
    </>
  );
}

const styles = StyleSheet.create({
  // It lies over the padding too, which lasts longer than the keyboard.
  dimming: {
    ...StyleSheet.absoluteFill,
    backgroundColor: Colors.modalBackgroundColor,
    opacity: 0.5,
  },
});
