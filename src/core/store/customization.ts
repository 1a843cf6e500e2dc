import type { BeforeLoginCustomizations, CustomizationEntry } from '@/net/records';
import { buildConfig } from '../edition';
import { sliceReducer } from './slice';

export interface CustomizationState {
  /** The switches known before sign-in. */
  data: BeforeLoginCustomizations;
  afterLoginCustomization: CustomizationEntry[];
  reCaptchaSiteKey: string | null;
  reCaptchaToken: string | null;
  /** How many open panels want the hidden reCAPTCHA page. The name is a stored one. */
  reCaptchaVisiblity: number;
  reCaptchaDomain: string;
  reGenerateReCaptchaToken: boolean;
}

/** The codes of the switches known before sign-in; `rules/companySwitches.ts` reads them. */
export const companySwitch = {
  oneTimePassword: 130,
  reCaptcha: 161,
  saml: 248,
  noNewPassword: 272,
  phoneNumber: 275,
  contactForm: 352,
} as const;
const { oneTimePassword, reCaptcha, saml, noNewPassword } = companySwitch;

const initial: CustomizationState = {
  data: { [saml]: 0, [noNewPassword]: 0, [oneTimePassword]: 1 },
  afterLoginCustomization: [],
  reCaptchaSiteKey: null,
  reCaptchaToken: null,
  reCaptchaVisiblity: 0,
  reCaptchaDomain: buildConfig.reCaptchaDomain,
  reGenerateReCaptchaToken: false,
};

export const setCustomization = (data: BeforeLoginCustomizations) =>
  ({ type: 'SETCUSTOM', data }) as const;
export const setCustomizationAfterLogin = (data: CustomizationEntry[]) =>
  ({ type: 'SETAFTER', data }) as const;
export const setReCaptchaSiteKey = (data: string | null) =>
  ({ type: 'SETRECAPTCHASITEKEY', data }) as const;
export const setReCaptchaToken = (data: string | null) =>
  ({ type: 'SETRECAPTCHATOKEN', data }) as const;
/** A panel adds 1 when it is shown and -1 when it goes. */
export const setReCaptchaVisibility = (value: number, force = false) =>
  ({ type: 'SETRECAPTCHAVISIBILITY', data: { value, force } }) as const;
export const resetReCaptchaVisibility = () =>
  ({ type: 'RESETRECAPTCHAVISIBILITY', data: {} }) as const;
export const triggerReGenerateReCaptchaToken = (data: boolean) =>
  ({ type: 'REGENERATERECAPTCHATOKEN', data }) as const;
export const setRecaptchaDomain = (data: string) => ({ type: 'SETRECAPTCHADOMAIN', data }) as const;

type Actions = ReturnType<
  | typeof setCustomization
  | typeof setCustomizationAfterLogin
  | typeof setReCaptchaSiteKey
  | typeof setReCaptchaToken
  | typeof setReCaptchaVisibility
  | typeof resetReCaptchaVisibility
  | typeof triggerReGenerateReCaptchaToken
  | typeof setRecaptchaDomain
>;

function visibility(state: CustomizationState, value: number, force: boolean): number {
  const wanted = state.data[reCaptcha] === 1 || force;
  if (state.reCaptchaSiteKey === null || !wanted) return 0;
  // A panel opened before the key was known was never counted; its leaving must not be either.
  return Math.max(0, state.reCaptchaVisiblity + value);
}

export const customization = sliceReducer<CustomizationState, Actions>(initial, {
  SETCUSTOM: (state, { data }) => ({ ...state, data }),
  SETAFTER: (state, { data }) => ({ ...state, afterLoginCustomization: data }),
  SETRECAPTCHASITEKEY: (state, { data: key }) =>
    key
      ? { ...state, reCaptchaSiteKey: key }
      : // Off until the switches are loaded again.
        { ...state, reCaptchaSiteKey: null, data: { ...state.data, [reCaptcha]: 0 } },
  SETRECAPTCHATOKEN: (state, { data }) => ({ ...state, reCaptchaToken: data }),
  SETRECAPTCHAVISIBILITY: (state, { data }) => ({
    ...state,
    reCaptchaVisiblity: visibility(state, data.value, data.force),
  }),
  RESETRECAPTCHAVISIBILITY: (state) => ({
    ...state,
    reCaptchaVisiblity: 0,
    reGenerateReCaptchaToken: false,
  }),
  REGENERATERECAPTCHATOKEN: (state, { data }) => ({ ...state, reGenerateReCaptchaToken: data }),
  SETRECAPTCHADOMAIN: (state, { data }) => ({ ...state, reCaptchaDomain: data }),
});
