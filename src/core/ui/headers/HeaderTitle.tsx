import { StyleSheet, View } from 'react-native';
import { fontFamily, isDevicePad, StyleVariables, useWindow } from '../sizes';
import { Text } from '../Text';
import { useThemeColors } from '../../theme';
import { sizeOfTitle } from './titleRoom';

interface Props {
  title?: string;
  color?: string;
  backgroundColor?: string;
  headerTitleFontSize?: number;
  /** The leaderboards' title is bold. */
  leaders?: boolean;
  /** Its width, where words stand beside it. */
  room?: number;
}

export function HeaderTitle({
  title = '',
  color,
  backgroundColor,
  headerTitleFontSize = StyleVariables.defaultHeaderText,
  leaders,
  room: given,
}: Props) {
  const { width } = useWindow();
  const room = given ?? width * 0.75;
  const theme = useThemeColors();
  return (
    <View
      style={[
        styles.box,
        { maxWidth: room, backgroundColor: backgroundColor ?? theme.backgroundColor },
      ]}
    >
      <Text
        accessibilityRole="header"
        numberOfLines={2}
        style={{
          color: color ?? theme.primaryTextColor,
          fontFamily: leaders ? fontFamily.bold : fontFamily.semiBold,
          fontSize: sizeOfTitle(title, headerTitleFontSize, room),
          textAlign: 'center',
        }}
      >
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    height: isDevicePad ? 80 : undefined,
    justifyContent: 'center',
  },
});
