export * from './content';
export * from './questions';
export * from './lists';
export * from './social';
export * from './logs';
export * from './files';
export * from './options';
export * from './unitProperties';
