/*
 * Fills a home screen that has no sections, in one of two states chosen by `hasFailed`. After a
 * failure it shows a text without a header and a button that calls `retry`; otherwise it shows a
 * header and a message, and no button.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { Text, Touchable, useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';

/** A home screen without any section: nothing is there yet, or nothing could be loaded. */
export function NoSections({ hasFailed, retry }: { hasFailed: boolean; retry: () => void }) {
  const language = useLanguage();
  const { primaryTextColor } = useThemeColors();
  return (
    <View style={styles.screen}>
      <EmptyStateView
        couldntFindIcon={require('@assets/images/bookIcon.png')}
        couldntFindHeader={hasFailed ? undefined : language.sliderHeader}
        couldntFindText={hasFailed ? language.noData : language.sliderMessage}
      />
      {hasFailed && (
        <Touchable onPress={retry} style={[styles.retry, { borderColor: primaryTextColor }]}>
          <Text style={{ color: primaryTextColor }}>{language.retry}</Text>
        </Touchable>
      )}
    </View>
  );
}

/**
 * `flex: 1` takes all the height the parent gives, which puts the content in the middle.
 */
const styles = StyleSheet.create({
  screen: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  retry: { borderRadius: 7, borderWidth: 1, paddingHorizontal: 24, paddingVertical: 12 },
});
