export * from './durations';
export * from './encryption';
export * from './errorReport';
export * from './markup';
export * from './media';
export * from './numbers';
export * from './sentence';
export * from './themeName';
