/*
 * Draws a notice with a number inside a sentence, a coloured link word behind it and a cross to
 * close it. Pressing the words is left to the parent, while the cross changes nothing but this
 * component's own state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors, Text, Touchable, useIsDark, useThemeColors } from '@/core/ui';
import { IconButton } from '@/core/ui/IconButton';
import { aroundNumber, PartedText } from '@/core/ui/PartedText';

interface Props {
  /** The words before and after the number. */
  text: { part1: string; part2: string };
  count: number;
  onPress: () => void;
}

/** Other activities have the same content. Once closed, it stays away. */
export function OtherActivitiesBanner({ text, count, onPress }: Props) {
  const { see, downloadModalClose: close } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  const isDark = useIsDark();
  // Kept by this mounted banner alone: a new count leaves it closed, but a banner mounted anew
  // starts open.
  const [isClosed, setClosed] = useState(false);
  // Has to stay below the hooks, since React needs them to run in the same order at each render.
  if (isClosed) return null;
  return (
    <View style={[styles.banner, { backgroundColor: isDark ? '#222' : '#EEEEEF' }]}>
      <Touchable onPress={onPress} style={styles.message}>
        <Text style={[styles.text, { color }]}>
          <PartedText text={aroundNumber(text, count)} />{' '}
          <Text style={{ color: Colors.linkColor }}>{see}</Text>
        </Text>
      </Touchable>
      <IconButton
        label={close}
        icon={require('@assets/images/closeIcon.png')}
        size={14}
        color={color}
        hitSlop={10}
        onPress={() => setClosed(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    marginBottom: 10,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  message: { flex: 1 },
  text: { fontSize: actuatedNormalize(14) },
});
