import { useEffect, useState } from 'react';
import { buildConfig } from '@/core/edition';
import { store } from '@/core/store';
import { atMost } from '@/core/text/waiting';
import { setReCaptchaSource } from '@/net/renewal';
import { getReCaptchaSiteKey } from '@/net/system';
import { HiddenPage } from '@/platform/hiddenPage';
import { reCaptchaPage } from './reCaptchaPage';

const longestWait = 20_000;

interface Question {
  siteKey: string;
  answer: (token: string) => void;
}

/** Gets reCAPTCHA's word while no panel is there, for a session that is renewed unseen. */
export function SilentReCaptcha() {
  const [question, setQuestion] = useState<Question>();
  useEffect(() => {
    setReCaptchaSource(async () => {
      const { reCaptchaSiteKey } = store.getState().customization;
      const siteKey = reCaptchaSiteKey ?? (await getReCaptchaSiteKey());
      if (!siteKey) throw new Error('reCAPTCHA has no key.');
      const answered = new Promise<string>((answer) => setQuestion({ siteKey, answer }));
      const token = await atMost(longestWait, answered);
      setQuestion(undefined);
      if (token === undefined) throw new Error('reCAPTCHA does not answer.');
      return token;
    });
    return () => setReCaptchaSource(undefined);
  }, []);
  if (!question) return null;
  return (
    <HiddenPage
      html={reCaptchaPage(buildConfig.reCaptchaScript, question.siteKey)}
      baseUrl={`https://${store.getState().customization.reCaptchaDomain}`}
      onMessage={question.answer}
    />
  );
}
