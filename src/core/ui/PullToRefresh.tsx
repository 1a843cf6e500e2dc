import type { RefreshControlProps } from 'react-native';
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
