import type { BuildConfig } from '@/platform/config';
import { hexToString } from './hex';

/** Where the services of an edition are; without a common service its own stands in. */
export function serviceAddresses(
  build: Pick<BuildConfig, 'artBase' | 'artService' | 'custom' | 'customService'>,
) {
  const own = hexToString(build.custom) + hexToString(build.customService);
  const common =
    build.artBase && build.artService && hexToString(build.artBase) + hexToString(build.artService);
  return { art_url: common || own, custom_soap_url: own };
}

/** Paths below the REST client's base address. */
export const restPaths = {
  send_validate: 'system/SendTwoFactorValidationCode',
  validate_code: 'system/ValidateTwoFactorValidationCode',
  send_SSO: 'password/ForgotPassword',
  send_SSO_one_time_password: 'password/OneTimePassword',
  get_password_criteria: 'users/GetPasswordSettings',
  create_password: 'users/UpdateUserPassword',
  system_parameters: 'system/GetSystemVariables',
  acknowledge_login: 'users/AccessLogin',
} as const;
