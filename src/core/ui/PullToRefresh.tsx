import { useState } from 'react';
import {
  Platform,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type RefreshControlProps,
} from 'react-native';
import { RefreshControl } from '@/platform/refreshControl';
import { useThemeColors } from '../theme';

/** Goes into the `refreshControl` of a list or a scroll view. */
export function PullToRefresh(props: RefreshControlProps) {
  const { primaryTextColor, backgroundColor } = useThemeColors();
  return (
    <RefreshControl
      colors={[primaryTextColor]}
      progressBackgroundColor={backgroundColor}
      tintColor={primaryTextColor}
      {...props}
    />
  );
}

/**
 * For a list that also loads by itself. To show that, an iPhone moves the list by the height of its
 * control, for good where somebody has scrolled down; so there it only shows it at the top.
 */
export function useRefreshing(isLoading: boolean) {
  const [isAtTop, setAtTop] = useState(true);
  return {
    refreshing: isLoading && isAtTop,
    followScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      // Elsewhere the list needn't be drawn anew for it.
      if (Platform.OS === 'ios') setAtTop(nativeEvent.contentOffset.y <= 0);
    },
  };
}
