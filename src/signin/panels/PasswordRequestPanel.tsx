import { useRef, useState } from 'react';
import { View } from 'react-native';
import { editionConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { knowsPhoneNumbers } from '@/core/rules/companySwitches';
import { useSwitch } from '@/core/rules/useSwitch';
import { Field } from '@/core/ui/form/Field';
import { ClearIcon } from '@/core/ui/form/FieldIcon';
import { FormButton } from '@/core/ui/form/FormButton';
import { FormLink } from '@/core/ui/form/FormLink';
import type { Sentence } from '@/core/ui/PartedText';
import { RemountingTextInput } from '@/core/ui/RemountingTextInput';
import { askNewPassword, askOneTimePassword } from './passwordRequest';
import { PanelCard } from './parts/PanelCard';
import { PanelFrame } from './parts/PanelFrame';
import type { ChangeStatus } from './loginStatus';
import { useReCaptcha } from './useReCaptcha';

interface Props {
  changeStatus: ChangeStatus;
}

interface RequestPanelProps extends Props {
  message: Sentence;
  title: string;
  buttonText: string;
  askPass: (userInfo: string) => unknown;
  wrong?: boolean;
  onEdit?: () => void;
}

/** The company's people may name themselves by their phone number too. */
const useHasPhone = () => useSwitch(knowsPhoneNumbers);

/** Asks who the user is, to send them something. */
function RequestPanel(props: RequestPanelProps) {
  const { changeStatus, message, title, buttonText, askPass, wrong, onEdit } = props;
  const texts = useLanguage();
  const hasPhone = useHasPhone();
  const button = useRef<View>(null);
  const [inputText, setInputText] = useState('');
  useReCaptcha();

  const names = [texts.username, texts.email, ...(hasPhone ? [texts.phoneNumber] : [])];
  const onChangeText = (text: string) => {
    setInputText(text);
    onEdit?.();
  };
  const onPress = () => {
    if (inputText) askPass(inputText);
  };
  return (
    <PanelFrame
      button={button}
      message={message}
      links={<FormLink label={texts.cancel} onPress={() => changeStatus('normal')} />}
    >
      <PanelCard title={title}>
        <Field
          Input={RemountingTextInput}
          placeholder={names.join(' / ')}
          value={inputText}
          onChangeText={onChangeText}
          wrong={wrong}
          maxLength={editionConfig.maxInputLength}
          autoComplete="username"
          textContentType="username"
          returnKeyType="go"
          onSubmitEditing={onPress}
          icon={<ClearIcon active={inputText !== ''} onPress={() => onChangeText('')} />}
        />
        <View ref={button}>
          <FormButton label={buttonText} disabled={inputText === ''} onPress={onPress} />
        </View>
      </PanelCard>
    </PanelFrame>
  );
}

export function OneTimePasswordRequestPanel({ changeStatus }: Props) {
  const texts = useLanguage();
  return (
    <RequestPanel
      changeStatus={changeStatus}
      message={useHasPhone() ? texts.ssoMessageWithPhone : texts.ssoMessage}
      title={texts.ssoHeader}
      buttonText={texts.ssoButtonText}
      askPass={(userInfo) => void askOneTimePassword(userInfo, changeStatus)}
    />
  );
}

export function ForgotPasswordPanel({ changeStatus }: Props) {
  const texts = useLanguage();
  const [enteredWrong, setEnteredWrong] = useState(false);
  const markWrong = () => setEnteredWrong(true);
  return (
    <RequestPanel
      changeStatus={changeStatus}
      message={useHasPhone() ? texts.newPasswordMessageWithPhone : texts.newPasswordMessage}
      title={texts.createNewPassword}
      buttonText={texts.createNewPassword}
      askPass={(userInfo) => void askNewPassword(userInfo, { changeStatus, markWrong })}
      wrong={enteredWrong}
      onEdit={() => setEnteredWrong(false)}
    />
  );
}
