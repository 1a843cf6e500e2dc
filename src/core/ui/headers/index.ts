export { DefaultHeader } from './DefaultHeader';
export { HeaderBackButton } from './HeaderBackButton';
export { HeaderBellAndProfile } from './HeaderBellAndProfile';
export { HeaderShareButton } from './HeaderShareButton';
export { HeaderTextButton } from './HeaderTextButton';
export { HeaderTitle } from './HeaderTitle';
export { useHeader } from './useHeader';
