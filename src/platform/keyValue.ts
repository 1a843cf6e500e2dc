import AsyncStorage from '@react-native-async-storage/async-storage';

/** Short notes that outlive the app and are no secret; everything else belongs to the store. */
export const keyValue = {
  getItem: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  setItem: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  removeItem: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
