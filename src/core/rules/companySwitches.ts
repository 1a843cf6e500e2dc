import { store } from '../store';
import { companySwitch } from '../store/customization';

/*
 * What a company has switched before anybody signs in. The others stand in `switches.ts`, which the
 * first page does without.
 */

const valueOf = (name: keyof typeof companySwitch): unknown =>
  store.getState().customization.data[companySwitch[name]];

export const signsInBySaml = (): boolean => Number(valueOf('saml')) === 1;
export const sendsOneTimePasswords = (): boolean => Number(valueOf('oneTimePassword')) === 1;
export const sendsNewPasswords = (): boolean => !valueOf('noNewPassword');
export const knowsPhoneNumbers = (): boolean => Number(valueOf('phoneNumber')) === 1;
export const wantsReCaptcha = (): boolean => valueOf('reCaptcha') === 1;
export const canBeContacted = (): boolean => valueOf('contactForm') !== 0;
