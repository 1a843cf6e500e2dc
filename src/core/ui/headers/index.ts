export { DefaultHeader } from './DefaultHeader';
export { HeaderBackButton } from './HeaderBackButton';
export { HeaderMenuButton } from './HeaderMenuButton';
export { HeaderShareButton } from './HeaderShareButton';
export { HeaderTextButton } from './HeaderTextButton';
export { HeaderTitle } from './HeaderTitle';
export { useHeader } from './useHeader';
