export { DefaultHeader } from './DefaultHeader';
export { HeaderBackButton } from './HeaderBackButton';
export { HeaderBellAndProfile } from './HeaderBellAndProfile';
export { HeaderTitle } from './HeaderTitle';
export { useHeader } from './useHeader';
