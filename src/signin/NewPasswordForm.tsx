import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { show } from '@/core/modal';
import { store } from '@/core/store';
import {
  Colors,
  designWidth,
  StyleVariables,
  useIsDark,
  useThemeColors,
  windowHeight,
} from '@/core/ui';
import { Field } from '@/core/ui/form/Field';
import { EyeIcon } from '@/core/ui/form/FieldIcon';
import { FormButton } from '@/core/ui/form/FormButton';
import { FormLink } from '@/core/ui/form/FormLink';
import { getCriteria, saveNewPassword } from './newPassword';
import { useReCaptcha } from './panels/useReCaptcha';
import { ReCaptcha } from './ReCaptcha';

interface PasswordFieldProps {
  value: string;
  wrong: boolean;
  onChangeText: (text: string) => void;
  onSubmitEditing: () => void;
}

function PasswordField({ value, ...rest }: PasswordFieldProps) {
  const { newPassword } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  const [masked, setMasked] = useState(true);
  return (
    <Field
      onPage
      placeholder={newPassword}
      value={value}
      secureTextEntry={masked}
      autoComplete="new-password"
      textContentType="newPassword"
      returnKeyType="go"
      icon={
        <EyeIcon
          active={value !== ''}
          open={!masked}
          crossed={masked}
          color={primaryTextColor}
          onPress={() => setMasked(!masked)}
        />
      }
      {...rest}
    />
  );
}

const showCriteria = (criterias: string[]) =>
  store.dispatch(show(14, { criterias, backDropOpacity: StyleVariables.loginBackdropOpacity }));

/** A new password for somebody who is signed in and needn't give the old one. */
export function NewPasswordForm() {
  const texts = useLanguage();
  const { backgroundColor, primaryTextColor } = useThemeColors();
  const isDark = useIsDark();
  const [passwordOne, setPasswordOne] = useState('');
  const [passwordTwo, setPasswordTwo] = useState('');
  const [enteredWrongCode, setEnteredWrongCode] = useState(false);
  const [criterias, setCriterias] = useState<string[]>();
  useReCaptcha();
  useEffect(() => void getCriteria().then(setCriterias), []);

  const complete = passwordOne !== '' && passwordTwo !== '';
  const change = (set: (text: string) => void) => (text: string) => {
    set(text);
    setEnteredWrongCode(false);
  };
  const onLoginPress = () => {
    if (!complete) return;
    void saveNewPassword(passwordOne, passwordTwo, {
      markWrong: () => setEnteredWrongCode(true),
      clear: () => {
        setPasswordOne('');
        setPasswordTwo('');
      },
    });
  };
  const shared = { wrong: enteredWrongCode, onSubmitEditing: onLoginPress };
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
        <PasswordField value={passwordOne} onChangeText={change(setPasswordOne)} {...shared} />
        <PasswordField value={passwordTwo} onChangeText={change(setPasswordTwo)} {...shared} />
        {criterias && (
          <FormLink
            label={texts.passwordCriteria}
            color={primaryTextColor}
            onPress={() => showCriteria(criterias)}
          />
        )}
        <FormButton
          label={texts.save}
          disabled={!complete}
          style={{
            borderWidth: 1,
            borderColor: isDark ? Colors.secondaryTextColor : Colors.loginDisabledButtonColor,
          }}
          onPress={onLoginPress}
        />
      </ScrollView>
      <ReCaptcha />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: {
    width: '100%',
    maxWidth: designWidth,
    alignSelf: 'center',
    gap: 14,
    paddingTop: windowHeight / 10,
    paddingHorizontal: designWidth * 0.06,
    paddingBottom: 24,
  },
});
