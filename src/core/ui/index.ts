export * from '../theme/colors';
export * from './inputStyle';
export * from './sizes';
export * from '../theme';
export * from './Text';
export * from './Touchable';

// The larger parts are imported from their own files: the first page does without them.
