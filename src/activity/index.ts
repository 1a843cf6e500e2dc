export type { ActivityDetailParams } from './screen/params';
