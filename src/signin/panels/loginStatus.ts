/** Which sign-in panel the user sees. */
export type LoginStatus =
  'company' | 'normal' | 'saml' | 'twoFactor' | 'oneTimePass' | 'oneTimeVal' | 'newPassword';

export type ChangeStatus = (status: LoginStatus) => void;
