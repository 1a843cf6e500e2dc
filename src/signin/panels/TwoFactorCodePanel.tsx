import { useState } from 'react';
import { editionConfig } from '@/core/edition';
import { language, useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { StyleVariables } from '@/core/ui';
import { sendValidationCode, validateCode } from '@/net/system';
import type { CodeWay } from './codeEntry';
import { CodePanel, type CodePanelProps } from './CodePanel';
import { RemainingWords } from './parts/Remaining';

const makeWay = (): CodeWay => ({
  seconds: 60 * (editionConfig.tempLoginInfo?.twoFactorValidationTimeoutMinute ?? 0),
  check: async (code) => ((await validateCode(code)) ? editionConfig.tempLoginInfo : undefined),
  tellWrongCode: () =>
    store.dispatch(
      show(modals.error, {
        text: language.errorValidationCode1,
        text1: language.errorValidationCode2,
        text2: language.errorValidationCode3,
        backDropOpacity: StyleVariables.loginBackdropOpacity,
      }),
    ),
  limitDialog: modals.verificationCodeLimit,
  resend: sendValidationCode,
  refusalOf: ({ data }) => data,
  status: 'twoFactor',
  statusWithoutNetwork: 'normal',
});

/** The second step after a right password: a code from the mailbox or the phone. */
export function TwoFactorCodePanel(props: CodePanelProps) {
  const texts = useLanguage();
  const [way] = useState(makeWay);
  return (
    <CodePanel
      {...props}
      way={way}
      title={texts.login}
      placeholder={texts.validationCode}
      buttonText={texts.validate}
      readable
      drawRemaining={(seconds) => <RemainingWords seconds={seconds} />}
    />
  );
}
