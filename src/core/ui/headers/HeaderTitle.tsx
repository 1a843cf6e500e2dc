import { Platform, StyleSheet, View } from 'react-native';
import { fontFamily, isDevicePad, StyleVariables, windowWidth } from '../sizes';
import { Text } from '../Text';
import { useThemeColors } from '../theme';

interface Props {
  title?: string;
  color?: string;
  backgroundColor?: string;
  headerTitleFontSize?: number;
  /** The leaderboards' title is bold. */
  leaders?: boolean;
  /** Words stand beside it. */
  isNarrow?: boolean;
}

export function HeaderTitle({
  title = '',
  color,
  backgroundColor,
  headerTitleFontSize = StyleVariables.defaultHeaderText,
  leaders,
  isNarrow,
}: Props) {
  const theme = useThemeColors();
  return (
    <View
      style={[
        styles.box,
        isNarrow && styles.narrow,
        { backgroundColor: backgroundColor ?? theme.backgroundColor },
      ]}
    >
      <Text
        accessibilityRole="header"
        numberOfLines={Platform.OS === 'android' ? 2 : 1}
        style={{
          color: color ?? theme.primaryTextColor,
          fontFamily: leaders ? fontFamily.bold : fontFamily.semiBold,
          fontSize: headerTitleFontSize,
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
    maxWidth: windowWidth * 0.75,
  },
  narrow: { maxWidth: windowWidth * 0.54 },
});
