import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { editionConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store, useAppSelector } from '@/core/store';
import { setCustomization, setReCaptchaSiteKey } from '@/core/store/customization';
import { StyleVariables } from '@/core/ui';
import { Field } from '@/core/ui/form/Field';
import { ClearIcon } from '@/core/ui/form/FieldIcon';
import { FormButton } from '@/core/ui/form/FormButton';
import { FormLink } from '@/core/ui/form/FormLink';
import { prepareCompany } from '../root/serviceAddresses';
import { resolveCompany } from './companyCode';
import { EarlierCodes } from './EarlierCodes';
import { PanelCard } from './parts/PanelCard';
import { PanelFrame } from './parts/PanelFrame';
import type { ChangeStatus } from './loginStatus';

interface Props {
  changeStatus: ChangeStatus;
  clearCurrentIconState: () => void;
}

const showHowToLearnCode = () =>
  store.dispatch(
    show(modals.companyCodeInfo, { backDropOpacity: StyleVariables.loginBackdropOpacity }),
  );

/** No reCAPTCHA page runs while a company is being chosen; who gives up has the old one's back. */
function usePausedReCaptcha() {
  const [{ data, reCaptchaSiteKey }] = useState(() => store.getState().customization);
  useEffect(() => void store.dispatch(setReCaptchaSiteKey(null)), []);
  return () => {
    // A sign-out drops them too.
    if (!reCaptchaSiteKey) return void prepareCompany();
    store.dispatch(setCustomization(data));
    store.dispatch(setReCaptchaSiteKey(reCaptchaSiteKey));
  };
}

export function CompanyCodePanel({ changeStatus, clearCurrentIconState }: Props) {
  const texts = useLanguage();
  const button = useRef<View>(null);
  const companyCodes = useAppSelector((state) => state.companyCode.companyCodes);
  const companyIsKnown = useAppSelector((state) => Boolean(state.url.soapServiceUrl));
  const [code, setCode] = useState('');
  const [enteredWrongCode, setEnteredWrongCode] = useState(false);
  const [showPrevious, setShowPrevious] = useState(false);
  const resumeReCaptcha = usePausedReCaptcha();

  const matching = (text: string) => companyCodes.filter((earlier) => earlier.includes(text));
  const onChangeText = (text: string) => {
    setCode(text);
    setShowPrevious(matching(text).length > 0);
  };
  const current = useRef(code);
  useEffect(() => {
    current.current = code;
  });
  const onLoginPress = () => {
    if (!current.current) return;
    setShowPrevious(false);
    void resolveCompany(current.current, {
      changeStatus,
      clearCurrentIconState,
      markWrong: () => setEnteredWrongCode(true),
      clear: () => {
        setCode('');
        setEnteredWrongCode(false);
      },
      retry: onLoginPress,
    });
  };
  return (
    <PanelFrame
      button={button}
      message={texts.companyCodeHeader}
      links={
        <View>
          {companyIsKnown && (
            <FormLink
              label={texts.cancel}
              onPress={() => {
                resumeReCaptcha();
                changeStatus('normal');
              }}
            />
          )}
          <FormLink label={texts.howToLearnCode} onPress={showHowToLearnCode} />
        </View>
      }
    >
      <PanelCard title={texts.companyCode}>
        <Field
          placeholder={texts.companyCodePlaceholder}
          value={code}
          onChangeText={onChangeText}
          wrong={enteredWrongCode}
          maxLength={editionConfig.maxInputLength}
          autoComplete="off"
          returnKeyType="go"
          onSubmitEditing={onLoginPress}
          onFocus={() => setShowPrevious(matching(code).length > 0)}
          onBlur={() => setShowPrevious(false)}
          icon={<ClearIcon active={code !== ''} onPress={() => onChangeText('')} />}
        />
        {showPrevious && (
          <EarlierCodes
            codes={matching(code)}
            onChoose={(earlier) => {
              setCode(earlier);
              setShowPrevious(false);
            }}
          />
        )}
        <View ref={button}>
          <FormButton label={texts.continue} disabled={code === ''} onPress={onLoginPress} />
        </View>
      </PanelCard>
    </PanelFrame>
  );
}
