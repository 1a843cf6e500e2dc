export { DefaultHeader } from './DefaultHeader';
export { HeaderBackButton } from './HeaderBackButton';
export { HeaderBellAndProfile } from './HeaderBellAndProfile';
export { HeaderMenuButton } from './HeaderMenuButton';
export { HeaderShareButton } from './HeaderShareButton';
export { HeaderTextButton } from './HeaderTextButton';
export { HeaderTitle } from './HeaderTitle';
export { useHeader } from './useHeader';
