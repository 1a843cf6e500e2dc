import { useEffect } from 'react';
import { store, useAppSelector } from '@/core/store';
import { setReCaptchaVisibility } from '@/core/store/customization';

/** Keeps the hidden reCAPTCHA page running while the calling panel is shown. */
export function useReCaptcha(): void {
  // The key may arrive when the panel already stands.
  const siteKey = useAppSelector((state) => state.customization.reCaptchaSiteKey);
  useEffect(() => {
    if (!siteKey) return;
    store.dispatch(setReCaptchaVisibility(1));
    return () => void store.dispatch(setReCaptchaVisibility(-1));
  }, [siteKey]);
}
