import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { buildConfig, editionConfig, isBranding } from '@/core/edition';
import { useLanguage } from '@/core/language';
import {
  sendsNewPasswords,
  sendsOneTimePasswords,
  signsInBySaml,
} from '@/core/rules/companySwitches';
import { useSwitch } from '@/core/rules/useSwitch';
import { store } from '@/core/store';
import type { TextInputHandle } from '@/core/ui';
import { ErrorBox } from '@/core/ui/form/ErrorBox';
import { Field } from '@/core/ui/form/Field';
import { ClearIcon, EyeIcon } from '@/core/ui/form/FieldIcon';
import { FormButton } from '@/core/ui/form/FormButton';
import { FormLink } from '@/core/ui/form/FormLink';
import { PanelCard } from './parts/PanelCard';
import { PanelFrame } from './parts/PanelFrame';
import { signIn } from './passwordLogin';
import type { ChangeStatus } from './loginStatus';
import { useReCaptcha } from './useReCaptcha';

interface Props {
  backFunction: () => void;
  changeStatus: ChangeStatus;
  loginCompleted: () => unknown;
}

/** Later the user may be reading; the way back leads to single sign-on too. */
const timeToTurn = 4000;

/** The company may only now tell that it has single sign-on. */
function useLateSaml(turn: () => void): void {
  const onSaml = useEffectEvent(turn);
  useEffect(() => {
    // Whoever knows of single sign-on has chosen the password.
    if (signsInBySaml()) return;
    const stop = store.subscribe(() => {
      if (!signsInBySaml()) return;
      stop();
      onSaml();
    });
    const timer = setTimeout(stop, timeToTurn);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, []);
}

export function PasswordLoginPanel({ backFunction, changeStatus, loginCompleted }: Props) {
  const texts = useLanguage();
  const button = useRef<View>(null);
  const hasOneTimePassword = useSwitch(sendsOneTimePasswords);
  const hasNewPassword = useSwitch(sendsNewPasswords);
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const [showPassword, setShowPassword] = useState(false);
  const [error, setError] = useState('');
  const wrongLogins = useRef(0);
  const passwordField = useRef<TextInputHandle>(null);
  useReCaptcha();
  useLateSaml(() => {
    if (username === '' && password === '') changeStatus('saml');
  });

  const complete = username !== '' && password !== '';
  const onLoginPress = () => {
    if (!complete) return;
    void signIn(username, password, {
      changeStatus,
      loginCompleted,
      showError: setError,
      countWrongLogin: () => ++wrongLogins.current,
    });
  };
  return (
    <PanelFrame
      button={button}
      message={texts.messageToLogin}
      onReturn={buildConfig.name === 'vostra' ? undefined : backFunction}
      links={
        <>
          <View>
            {hasOneTimePassword && (
              <FormLink label={texts.ssoText} onPress={() => changeStatus('oneTimePass')} />
            )}
          </View>
          {!isBranding && (
            <FormLink label={texts.changeFoundationCode} onPress={() => changeStatus('company')} />
          )}
        </>
      }
    >
      <PanelCard title={texts.login}>
        {error !== '' && <ErrorBox text={error} onClose={() => setError('')} />}
        <Field
          placeholder={texts.username}
          value={username}
          onChangeText={setUsername}
          maxLength={editionConfig.maxInputLength}
          autoComplete="username"
          textContentType="username"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordField.current?.focus()}
          icon={<ClearIcon active={username !== ''} onPress={() => setUsername('')} />}
        />
        <Field
          ref={passwordField}
          placeholder={texts.password}
          value={password}
          onChangeText={setPassword}
          secureTextEntry={!showPassword}
          autoComplete="current-password"
          textContentType="password"
          returnKeyType="go"
          onSubmitEditing={onLoginPress}
          icon={
            <EyeIcon
              active={password !== ''}
              open={showPassword}
              onPress={() => setShowPassword(!showPassword)}
            />
          }
        />
        <View ref={button}>
          <FormButton label={texts.login} disabled={!complete} onPress={onLoginPress} />
        </View>
        {hasNewPassword && (
          <FormLink
            label={texts.forgetPassword}
            onCard
            onPress={() => changeStatus('newPassword')}
          />
        )}
      </PanelCard>
    </PanelFrame>
  );
}
