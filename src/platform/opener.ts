import { Linking } from 'react-native';

/** Hands an address to the system; answers whether an app took it. Checks nothing. */
export const openAddress = (address: string): Promise<boolean> =>
  Linking.openURL(address).then(
    () => true,
    () => false,
  );
