import { useIsFocused } from '@react-navigation/native';
import { NavigationService } from '@/core/navigation';
import { useBackKey } from '@/platform/back';

export const showGroupList = () => void NavigationService.navigate('Home', { screen: 'Shared' });

interface Way {
  fromPush?: boolean;
  closeHardwareBackPress?: boolean;
}

/** The back key leads from a group to the list of groups, wherever the group was opened. */
export function useGroupBackKey({ fromPush, closeHardwareBackPress }: Way): void {
  useBackKey(() => {
    if (fromPush) NavigationService.goBack();
    else if (!closeHardwareBackPress) showGroupList();
    return true;
  }, useIsFocused());
}
