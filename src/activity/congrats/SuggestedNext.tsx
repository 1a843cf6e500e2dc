/*
 * Lays out up to two titled sections of cards: the activity that the user has begun, then the
 * similar ones. Both come ready from the caller, and a section without cards is left out together
 * with its title.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, fontFamily, Text, useThemeColors } from '@/core/ui';
import { RecommendedItemCard } from '@/catalog';
import type { Suggestions } from './useSuggestions';

/**
 * Both kinds of card share these props; `as const` keeps their literal types instead of widening
 * them to string and boolean.
 */
const place = { fromScreen: 'ActivityDetailCongrats', itemForCongrats: true } as const;

/**
 * The list is tested with `> 0` because a bare 0 would be rendered as a child, which React Native
 * does not accept outside a `Text`.
 */
export function SuggestedNext({ ongoing, similar }: Suggestions) {
  const { wantCompleted, interestingCourse } = useLanguage();
  return (
    <>
      {ongoing && (
        <Section title={wantCompleted}>
          <RecommendedItemCard item={ongoing} progress index={0} {...place} />
        </Section>
      )}
      {similar.length > 0 && (
        <Section title={interestingCourse}>
          {similar.map((item, index) => (
            <RecommendedItemCard
              key={item.id}
              item={item}
              index={index}
              closeEducationTag
              suggestionPlace={2}
              {...place}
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
