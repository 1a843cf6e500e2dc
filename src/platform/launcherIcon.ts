import { NativeModules } from 'react-native';

/** Not every shell of the app comes with other icons. */
export const hasOtherIcons = (): boolean => Boolean(NativeModules.ChangeIcon);

/** iOS wants the new icon's name, Android both: "old#new". */
export const changeIcon = (name: string): void => NativeModules.ChangeIcon.changeIcon(name);
