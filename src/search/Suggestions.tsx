/*
 * Lists the completions for the text being typed and reports the one that is tapped. The parent
 * owns both the data and the search that follows: a tap hands it the title, and the suggestion's
 * id goes to the log.
 */
import { FlatList, Image, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, sized, Text, Touchable, useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { Loading } from '@/core/ui/Loading';
import type { Suggestion } from '@/net/search';
import { logSuggestion } from './logTap';

interface Props {
  /**
   * Undefined means that no answer has come and shows the loading indicator; an empty array means
   * that nothing matches and shows the message.
   */
  suggestions?: Suggestion[];
  onChoose: (text: string) => void;
}

/** What somebody may mean who types. */
export function Suggestions({ suggestions, onChoose }: Props) {
  const { autoCompleteNotFound } = useLanguage();
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  if (!suggestions) return <Loading />;
  // The search gets the title, as if it had been typed, and starts before the choice is logged.
  const choose = ({ id, title }: Suggestion) => {
    onChoose(title);
    logSuggestion(id);
  };
  // With taps "handled", the first tap on a row chooses it even while the keyboard is open; by
  // default that tap would only close the keyboard.
  return (
    <FlatList
      data={suggestions}
      keyExtractor={(_, place) => String(place)}
      keyboardShouldPersistTaps="handled"
      renderItem={({ item }) => (
        <Touchable onPress={() => choose(item)} style={[styles.row, { borderColor }]}>
          <Image
            source={require('@assets/images/searchIcon.png')}
            resizeMode="contain"
            tintColor={Colors.thirdColor}
            style={styles.icon}
          />
          <Text numberOfLines={1} style={[styles.text, { color }]}>
            {item.title}
          </Text>
        </Touchable>
      )}
      ListEmptyComponent={
        <EmptyStateView
          couldntFindIcon={require('@assets/images/searchIcon.png')}
          couldntFindText={autoCompleteNotFound}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 12,
    marginHorizontal: '5%',
    minHeight: 48,
    paddingVertical: 8,
  },
  icon: { height: sized(16), width: sized(16) },
  text: { flex: 1, fontSize: sized(16) },
});
