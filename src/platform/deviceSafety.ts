import { getEnrolledLevelAsync, SecurityLevel } from 'expo-local-authentication';

/** A phone that doesn't say counts as safe. */
export const hasScreenLock = (): Promise<boolean> =>
  getEnrolledLevelAsync().then(
    (level) => level !== SecurityLevel.NONE,
    () => true,
  );

/** No kept-up library tells which keyboard is in use. */
export const hasForeignKeyboard = async (): Promise<boolean> => false;
