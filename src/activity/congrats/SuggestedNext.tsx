import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, fontFamily, Text, useThemeColors } from '@/core/ui';
import { openOngoing, openSuggested } from './openSuggestion';
import { RecommendedItemCard } from './RecommendedItemCard';
import type { Suggestions } from './useSuggestions';

export function SuggestedNext({ ongoing, similar }: Suggestions) {
  const { wantCompleted, interestingCourse } = useLanguage();
  return (
    <>
      {ongoing && (
        <Section title={wantCompleted}>
          <RecommendedItemCard item={ongoing} progress onPress={() => openOngoing(ongoing)} />
        </Section>
      )}
      {similar.length > 0 && (
        <Section title={interestingCourse}>
          {similar.map((item, index) => (
            <RecommendedItemCard
              key={item.id}
              item={item}
              onPress={() => openSuggested(item, index)}
            />
          ))}
        </Section>
      )}
    </>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  const { primaryTextColor } = useThemeColors();
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={[styles.title, { color: primaryTextColor }]}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 26 },
  title: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(17), marginBottom: 4 },
});
