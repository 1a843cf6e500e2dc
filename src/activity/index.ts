export type { ActivityDetailParams } from './screen/params';
export { progressOf } from './progress/progressTexts';
export { ProgressMessage } from './progress/ProgressMessage';
export { askToResume, registeredActivity } from './registration/reply';
