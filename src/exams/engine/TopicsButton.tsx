/*
 * Puts an information icon beside a question and shows the question's topics in a tooltip half as
 * wide as the window. Each topic is cleaned of markup, decoded and cut off after two lines.
 */
import { decodeXML } from 'entities';
import { Image, StyleSheet } from 'react-native';
import { tooltipPlacementTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { sized, Text, useThemeColors, useWindow } from '@/core/ui';
import { Tooltip } from '@/core/ui/Tooltip';
import type { ExamQuestion } from '../records';
import { cleanTopic } from './topics';

/** What a question is about, behind an icon; nothing where nobody has said so. */
export function TopicsButton({ questionTopics }: Pick<ExamQuestion, 'questionTopics'>) {
  const { info } = useLanguage();
  const { width } = useWindow();
  const { primaryTextColor: color } = useThemeColors();
  // This has to stay below the hooks, which must run in the same order at each drawing.
  if (questionTopics.length === 0) return null;
  // Each topic is indented 7 further than the one before: 0, 7, 14. The index can serve as key
  // because the lines hold no state.
  const lines = questionTopics.map(({ topicText }, index) => (
    <Text key={index} numberOfLines={2} style={[styles.line, { color, marginStart: 7 * index }]}>
      • {decodeXML(cleanTopic(topicText))}
    </Text>
  ));
  return (
    <Tooltip
      accessibilityLabel={info}
      placement={tooltipPlacementTypes.leftBottom}
      width={width / 2}
      content={lines}
    >
      <Image
        source={require('@assets/images/infoIcon.png')}
        tintColor={color}
        style={styles.icon}
      />
    </Tooltip>
  );
}

const styles = StyleSheet.create({
  line: { fontSize: sized(13), lineHeight: sized(18) },
  icon: { height: sized(22), width: sized(22) },
});
