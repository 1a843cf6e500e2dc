export type { ActivityDetailParams } from './detail/params';
