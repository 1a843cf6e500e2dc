import { useNavigation } from '@react-navigation/native';
import { useBackKey } from '@/platform/back';

/** Asks the screen when the back key is pressed, but only while no other has opened above it. */
export function useScreenBackKey(handler: () => boolean, enabled = true): void {
  const navigation = useNavigation();
  useBackKey(() => navigation.isFocused() && handler(), enabled);
}
