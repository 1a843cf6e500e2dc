import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Text, Touchable } from '@/core/ui';

interface Props {
  textStyle: StyleProp<TextStyle> & { lineHeight: number };
  /** What the button says. */
  moreButtonChildren: (isExpanded: boolean) => ReactNode;
  children: ReactNode;
}

const lines = 4;

/** A text of which only the beginning shows, until the user wants to read on. */
export function ShowMoreText({ textStyle, moreButtonChildren, children }: Props) {
  const [height, setHeight] = useState(0);
  const [isExpanded, setExpanded] = useState(false);
  const collapsed = lines * textStyle.lineHeight;
  // Half a line more comes from rounding.
  const isLong = height > collapsed + textStyle.lineHeight / 2;
  return (
    <View>
      <View style={[styles.window, isLong && !isExpanded && { height: collapsed }]}>
        <Text
          selectable
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={[styles.text, textStyle]}
        >
          {children}
        </Text>
      </View>
      {isLong && (
        <Touchable
          aria-expanded={isExpanded}
          onPress={() => setExpanded(!isExpanded)}
          style={styles.button}
        >
          {moreButtonChildren(isExpanded)}
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  // It keeps its whole height where its window is lower.
  text: { flexShrink: 0 },
  button: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 40 },
});
