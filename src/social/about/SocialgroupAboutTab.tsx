/*
 * Draws a group's description and below it up to two facts: that it is closed, and when it began.
 * The description goes through cleanDescription into RichText as HTML, while each fact is a row
 * drawn by Fact. A fact that isn't known is left out.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useLanguage } from '@/core/language';
import { writtenDate } from '@/core/rules';
import { joinPieces } from '@/core/text';
import { actuatedNormalize, Colors, fontFamily, GreyText, Text, useThemeColors } from '@/core/ui';
import { RichText } from '@/posts';
import { cleanDescription } from './cleanDescription';

/**
 * Each may be missing: no explanation counts as an empty one, and the other two then draw no fact.
 */
interface Props {
  explanation?: string;
  createdOn?: string;
  isPublic?: boolean;
}

/** What a group says about itself. */
export function SocialgroupAboutTab({ explanation = '', createdOn, isPublic }: Props) {
  // The language has a createdOn too, the same name as the prop, so it stays inside texts and is
  // read from there.
  const { description, lockedGroup, onlyMembersAllowedText, recent, ...texts } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  // Cleaned at the first drawing and kept while the tab is mounted, so drawing again doesn't
  // repeat the work.
  const [text] = useState(() => cleanDescription(explanation));
  // The words before and after the date, as languages place it differently.
  const { part1, part2 } = texts.createdOn;
  // '2026-03-05T10:00:00' gives '05 March 2026'. An empty result leaves the row out.
  const date = writtenDate(createdOn, 'DD MMMM YYYY');
  // The lock is drawn only for an explicit false; while isPublic is undefined, nothing is claimed
  // about the group.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text accessibilityRole="header" style={[styles.title, { color }]}>
        {description}
      </Text>
      <RichText text={text} form="html" fontSize={16} />
      {isPublic === false && (
        <Fact
          icon={require('@assets/images/lockIcon.png')}
          title={lockedGroup}
          text={onlyMembersAllowedText}
        />
      )}
      {date !== '' && (
        <Fact
          icon={require('@assets/images/clockIcon.png')}
          title={recent}
          text={joinPieces(part1, date, part2)}
        />
      )}
    </ScrollView>
  );
}

/**
 * One row with an icon beside a title and its text. The icon is tinted here, so the colour of the
 * image file doesn't matter.
 */
function Fact({ icon, title, text }: { icon: ImageSourcePropType; title: string; text: string }) {
  const { primaryTextColor: color } = useThemeColors();
  return (
    <View style={styles.fact}>
      <Image source={icon} resizeMode="contain" tintColor={Colors.thirdColor} style={styles.icon} />
      <View style={styles.texts}>
        <Text style={[styles.factTitle, { color }]}>{title}</Text>
        <GreyText style={styles.detail}>{text}</GreyText>
      </View>
    </View>
  );
}

/**
 * The texts take the width that the icon leaves, so long ones wrap beside it and don't run off the
 * screen.
 */
const styles = StyleSheet.create({
  page: { gap: 16, paddingBottom: 40, paddingHorizontal: '5%', paddingTop: 16 },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(22) },
  fact: { flexDirection: 'row', gap: 12 },
  icon: { height: 18, marginTop: 2, width: 18 },
  texts: { flex: 1, gap: 2 },
  factTitle: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(16) },
  detail: { fontSize: actuatedNormalize(14) },
});
