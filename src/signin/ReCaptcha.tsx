import { useAppSelector } from '@/core/store';
import { ReCaptchaWebView } from './ReCaptchaWebView';

/** Runs while a panel needs to show that a person is using it. */
export function ReCaptcha() {
  const { reCaptchaVisiblity, reCaptchaDomain, reCaptchaSiteKey } = useAppSelector(
    (state) => state.customization,
  );
  if (reCaptchaVisiblity <= 0 || !reCaptchaSiteKey) return null;
  return (
    <ReCaptchaWebView captchaDomain={`https://${reCaptchaDomain}`} siteKey={reCaptchaSiteKey} />
  );
}
