import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { editionConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { dialog, runThenHide, useHeldDialog, type DataOf } from '@/core/modal';
import { designHeight, fontFamily, Text, Touchable } from '@/core/ui';
import { FormButton } from '@/core/ui/form/FormButton';
import { LimitModal } from './LimitModal';
import { useCountdown } from './useCountdown';

interface WaitData {
  /** Of the wait, in seconds. */
  time: number;
  /** Asks for a new code. */
  func: () => void;
  /** Gives up. */
  func2: () => void;
}

declare module '@/core/modal/kinds' {
  interface ModalData {
    verificationCodeLimit: WaitData;
    oneTimePasswordLimit: WaitData;
  }
}

interface CodeLimitProps {
  data: WaitData;
  button: string;
  texts: Pick<Parameters<typeof LimitModal>[0], 'message' | 'before' | 'after' | 'whenOver'>;
}

function CodeLimitModal({ data, button, texts }: CodeLimitProps) {
  const { cancel } = useLanguage();
  useHeldDialog(true);
  const remaining = useCountdown(data.time);
  return (
    <>
      <LimitModal
        share={0.5}
        remaining={remaining}
        {...texts}
        button={
          <FormButton
            label={button}
            disabled={remaining > 0}
            onPress={() => runThenHide(data.func)}
          />
        }
      />
      {remaining <= 0 && (
        <Touchable style={styles.cancel} onPress={() => runThenHide(data.func2)}>
          <Text style={styles.cancelText}>{cancel}</Text>
        </Touchable>
      )}
    </>
  );
}

export const VerificationCodeLimitModal = dialog(VerificationCodeLimit, { locked: true });

function VerificationCodeLimit({ data }: { data: DataOf<'verificationCodeLimit'> }) {
  const texts = useLanguage();
  return (
    <CodeLimitModal
      data={data}
      button={texts.askNewCode}
      texts={{
        message: texts.tooManyWrongCodeMessage,
        before: texts.toAskNewCodePart1,
        after: texts.toAskNewCodePart2,
        whenOver: texts.toAskNewCodeAfterTime,
      }}
    />
  );
}

export const OneTimePasswordLimitModal = dialog(OneTimePasswordLimit, { locked: true });

function OneTimePasswordLimit({ data }: { data: DataOf<'oneTimePasswordLimit'> }) {
  const texts = useLanguage();
  return (
    <CodeLimitModal
      data={data}
      button={texts.ssoButtonText}
      texts={{
        message: texts.tooManyWrongSSOCodeMessage,
        before: texts.toAskNewSSOCodePart1,
        after: texts.toAskNewSSOCodePart2,
        whenOver: texts.toAskNewSSOCodeAfterTime,
      }}
    />
  );
}

/** Closes itself when the wait is over. */
export const CompanyCodeLimitModal = dialog(CompanyCodeLimit, { locked: true });

function CompanyCodeLimit() {
  const texts = useLanguage();
  const remaining = useCountdown(60 * editionConfig.ssoCoutdownMinute);
  const close = useHeldDialog(true);
  const end = useEffectEvent(close);
  useEffect(() => {
    if (remaining < 0) end();
  }, [remaining]);
  return (
    <LimitModal
      share={0.3}
      remaining={remaining}
      message={texts.tooManyCompanyCodeMessage}
      before={texts.toAskNewCompanyCodePart1}
      after={texts.toAskNewCompanyCodePart2}
    />
  );
}

const styles = StyleSheet.create({
  cancel: {
    position: 'absolute',
    bottom: '14%',
    minHeight: 44,
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
  },
  cancelText: { color: 'white', fontFamily: fontFamily.bold, fontSize: designHeight / 45 },
});
