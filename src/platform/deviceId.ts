import * as Application from 'expo-application';
import { Platform } from 'react-native';

export const getDeviceId = async (): Promise<string> =>
  (Platform.OS === 'android'
    ? Application.getAndroidId()
    : await Application.getIosIdForVendorAsync()) ?? '';

/** The servers' number for the system: 0 iOS, 1 Android. */
export const systemNumber = Platform.OS === 'android' ? '1' : '0';
