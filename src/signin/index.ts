export { changePassword, type PasswordPage } from './newPassword/changePassword';
export { CriteriaLink, useCriteria } from './newPassword/CriteriaLink';
export { PasswordForm } from './newPassword/PasswordForm';
export { usePasswordHeader } from './newPassword/usePasswordHeader';
