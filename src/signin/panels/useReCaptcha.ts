import { useEffect } from 'react';
import { store, useAppSelector } from '@/core/store';
import { setReCaptchaVisibility } from '@/core/store/customization';

/**
 * Keeps the hidden reCAPTCHA page running while the caller is shown; `force` does so also where
 * the company's switch is off.
 */
export function useReCaptcha(force = false): void {
  // The key may arrive when the panel already stands.
  const siteKey = useAppSelector((state) => state.customization.reCaptchaSiteKey);
  useEffect(() => {
    if (!siteKey) return;
    store.dispatch(setReCaptchaVisibility(1, force));
    return () => void store.dispatch(setReCaptchaVisibility(-1, force));
  }, [siteKey, force]);
}
