import { NavigationService } from '@/core/navigation';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';

export function showGroupList(): void {
  if (!NavigationService.returnToHeld())
    void NavigationService.navigate('Home', { screen: 'Shared' });
}

interface Way {
  fromPush?: boolean;
  closeHardwareBackPress?: boolean;
}

/** The back key leads from a group to the list of groups, wherever the group was opened. */
export function useGroupBackKey({ fromPush, closeHardwareBackPress }: Way): void {
  useScreenBackKey(() => {
    if (fromPush) NavigationService.goBack();
    else if (!closeHardwareBackPress) showGroupList();
    return true;
  });
}
