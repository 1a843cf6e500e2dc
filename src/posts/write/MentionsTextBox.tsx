/*
 * Brings together the tracker, which holds the writing, the search, which holds the suggestions,
 * and the views that show both. What is typed and where the caret goes is passed to the tracker,
 * which is given `search` and `onChangeText` to call. A chosen suggestion returns to it through
 * `add`, and the new writing comes down to the input.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { areMentionsOpen } from '@/core/rules/switches';
import { useThemeColors } from '@/core/ui';
import { MentionableTextInput } from './MentionableTextInput';
import type { MentionedText } from './mentionItem';
import { MentionSuggestionList } from './MentionSuggestionList';
import { readStoredText } from './storedText';
import { soughtWord } from './tracker';
import { useMentionSearch } from './useMentionSearch';
import { useMentionTracker } from './useMentionTracker';

interface Props {
  /** The stored text that is edited; read once. */
  initial?: string | null;
  isMentionsDisabledForTask: boolean;
  /** Stays the same function. */
  onChangeText: (written: MentionedText) => void;
}

/** Where a post or comment is written; behind a "@", people, groups and courses are found. */
export function MentionsTextBox({ initial, isMentionsDisabledForTask, onChangeText }: Props) {
  const { primaryTextColor } = useThemeColors();
  // The initializer runs at the first render only, so another `initial` later on would not replace
  // what has been written.
  const [start] = useState(() => readStoredText(initial ?? ''));
  // Fixed at the first render too: a switch that changes while somebody writes has no effect on
  // this box.
  const [isMentionsDisabled] = useState(() => isMentionsDisabledForTask || !areMentionsOpen());
  const { suggestions, isLoading, search } = useMentionSearch();
  const { writing, type, moveCaret, add } = useMentionTracker({
    initial: start,
    isMentionsDisabled,
    onSearch: search,
    onSend: onChangeText,
  });
  // Compared with undefined, so that an empty word would still count as a search.
  const isSearching = soughtWord(writing) !== undefined;
  // Loading is left out on purpose of height: as long as there are suggestions, the input stays
  // small while the spinner takes the list's place.
  const isListShown = isSearching && suggestions.length > 0;

  return (
    <View style={styles.box}>
      <MentionableTextInput
        writing={writing}
        isListShown={isListShown}
        onChangeText={type}
        onMoveCaret={moveCaret}
      />
      {isSearching && isLoading && (
        <ActivityIndicator size={30} color={primaryTextColor} style={styles.wait} />
      )}
      {isListShown && !isLoading && (
        <MentionSuggestionList suggestions={suggestions} onChoose={add} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginVertical: 8 },
  wait: { height: 30, marginTop: 8 },
});
