import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';
import { cut } from '@/core/ui/form/MultilineField';
import type { Suggestion } from './tracker';
import { mentionTypes } from './useMentionSearch';

const shorten = (label: string) => (label.length > 43 ? `${cut(label, 40)}...` : label);

function SuggestionRow({ suggestion }: { suggestion: Suggestion }) {
  const { type, label, imageUrl } = suggestion;
  const { primaryTextColor: color } = useThemeColors();
  const { oneCourse, socialGroup } = useLanguage();
  const kind = { [mentionTypes.course]: oneCourse, [mentionTypes.socialGroup]: socialGroup }[type];
  return (
    <>
      <Image
        source={{ uri: imageUrl }}
        style={[styles.picture, type === mentionTypes.user && styles.photo]}
      />
      <View style={styles.texts}>
        <Text style={[styles.label, { color }]}>{shorten(label)}</Text>
        {kind && (
          <View style={styles.tag}>
            <Text style={styles.kind}>{kind}</Text>
          </View>
        )}
      </View>
    </>
  );
}

interface Props {
  suggestions: readonly Suggestion[];
  onChoose: (suggestion: Suggestion) => void;
}

/** Who and what can be mentioned, below the text. */
export function MentionSuggestionList({ suggestions, onChoose }: Props) {
  const { backgroundColor } = useThemeColors();
  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="always"
      style={[styles.list, { backgroundColor }]}
    >
      {suggestions.map((suggestion) => (
        <Touchable
          key={`${suggestion.type} ${suggestion.id}`}
          accessibilityLabel={suggestion.label}
          onPress={() => onChoose(suggestion)}
          style={styles.row}
        >
          <SuggestionRow suggestion={suggestion} />
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'center', marginTop: 32, maxHeight: 500, width: '100%' },
  row: { flexDirection: 'row', marginBottom: 10 },
  picture: {
    backgroundColor: Colors.lightGray,
    borderRadius: 5,
    height: 40,
    marginEnd: 10,
    width: 40,
  },
  photo: { borderRadius: 20 },
  texts: { alignItems: 'flex-start', flex: 1, gap: 4, justifyContent: 'center' },
  label: { fontFamily: fontFamily.semiBold, fontSize: 14, letterSpacing: 0.14 },
  tag: {
    backgroundColor: Colors.improvementTagColor,
    borderRadius: 5,
    paddingHorizontal: 5,
    paddingVertical: 4,
  },
  kind: { color: Colors.secondaryTextColor, fontFamily: fontFamily.semiBold, fontSize: 10 },
});
