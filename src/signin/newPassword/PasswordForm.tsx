import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import { askToLogout } from '@/core/session/askToLogout';
import { useAppSelector } from '@/core/store';
import {
  Colors,
  designHeight,
  designWidth,
  StyleVariables,
  Text,
  useIsDark,
  useThemeColors,
  useWindow,
} from '@/core/ui';
import { FormButton } from '@/core/ui/form/FormButton';
import { FormLink } from '@/core/ui/form/FormLink';
import { PasswordField } from '@/core/ui/form/PasswordField';
import { useReCaptcha } from '../panels/useReCaptcha';
import { ReCaptcha } from '../ReCaptcha';
import type { OpenSignIn, PasswordPage } from './changePassword';
import { SignInAgain } from './SignInAgain';
import { useSetElsewhere } from './useSetElsewhere';

interface Props {
  /** Asks for the password that still holds before the new one, not for the new one twice. */
  asksForOld?: boolean;
  /** Nobody gets past it before the password is set; whoever can't set it signs out. */
  forced: boolean;
  button: string;
  save: (first: string, second: string, page: PasswordPage) => void;
  /** Stands between the fields and the button. */
  children: ReactNode;
}

/** The page on which a signed-in person sets a new password. */
export function PasswordForm({ asksForOld = false, forced, button, save, children }: Props) {
  const texts = useLanguage();
  const { backgroundColor, primaryTextColor } = useThemeColors();
  const isDark = useIsDark();
  const { column } = useWindow();
  const hasExpired = useAppSelector(({ loginInfo }) => loginInfo.data?.passwordExpired);
  const [first, setFirst] = useState('');
  const [second, setSecond] = useState('');
  const [wrong, setWrong] = useState(false);
  const [openSignIn, setOpenSignIn] = useState<OpenSignIn>();
  useReCaptcha();
  const isBegun = first !== '' || second !== '' || openSignIn !== undefined;
  const letGo = useHeldScreen(forced || isBegun, { isDuty: forced, isEntered: isBegun });

  const isSetHere = useRef(false);
  useSetElsewhere(forced, isSetHere, letGo);

  const complete = first !== '' && second !== '';
  const change = (set: (text: string) => void) => (text: string) => {
    set(text);
    if (!asksForOld) setWrong(false);
  };
  const press = () => {
    if (!complete) return;
    save(first, second, {
      markWrong: () => setWrong(true),
      clear: () => {
        isSetHere.current = true;
        setFirst('');
        setSecond('');
      },
      askToSignIn: (open) => {
        if (!open) letGo();
        setOpenSignIn(open);
      },
    });
  };
  const shared = { wrong, onSubmitEditing: press };
  const asNew = {
    ...shared,
    placeholder: texts.newPassword,
    autoComplete: 'new-password',
    textContentType: 'newPassword',
  } as const;
  const asOld = {
    ...shared,
    placeholder: texts.validPassword,
    autoComplete: 'current-password',
    textContentType: 'password',
  } as const;
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <ScrollView
        contentContainerStyle={[styles.form, { maxWidth: column }]}
        keyboardShouldPersistTaps="handled"
      >
        {openSignIn ? (
          <SignInAgain {...openSignIn} />
        ) : (
          <>
            {forced && hasExpired && (
              <Text style={[styles.reason, { color: primaryTextColor }]}>
                {texts.passwordHasExpired}
              </Text>
            )}
            <PasswordField
              {...(asksForOld ? asOld : asNew)}
              value={first}
              onChangeText={change(setFirst)}
            />
            <PasswordField {...asNew} value={second} onChangeText={change(setSecond)} />
            {children}
            <FormButton
              label={button}
              disabled={!complete}
              style={{
                borderWidth: 1,
                borderColor: isDark ? Colors.secondaryTextColor : Colors.loginDisabledButtonColor,
              }}
              onPress={press}
            />
          </>
        )}
        {(forced || openSignIn) && (
          <FormLink label={texts.logout} color={primaryTextColor} onPress={askToLogout} />
        )}
      </ScrollView>
      <ReCaptcha />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: {
    width: '100%',
    alignSelf: 'center',
    gap: 14,
    paddingTop: designHeight / 10,
    paddingHorizontal: designWidth / 10,
    paddingBottom: 24,
  },
  reason: { fontSize: StyleVariables.modalTextSize, marginBottom: 10, textAlign: 'center' },
});
