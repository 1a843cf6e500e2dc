import { useCallback, useEffect, useRef, useState } from 'react';
import { standsIn, type MentionedText } from './mentionItem';
import { addMention, soughtWord, type, type Suggestion, type Writing } from './tracker';

interface Options {
  initial: MentionedText;
  isMentionsDisabled: boolean;
  /** Told of each change of the word that is looked for. */
  onSearch: (keyword: string) => void;
  onSend: (writing: MentionedText) => void;
}

/** Keeps what is written and its mentions in step. */
export function useMentionTracker(options: Options) {
  const { initial, isMentionsDisabled, onSearch, onSend } = options;
  const [writing, setWriting] = useState<Writing>({ ...initial, caret: initial.text.length });
  // An input can tell of two changes before the first is drawn.
  const latest = useRef(writing);
  const change = useCallback((next: Writing) => {
    latest.current = next;
    setWriting(next);
  }, []);

  /** Texts as they were before a mention was deleted: whoever undoes that has the mention again. */
  const past = useRef<Writing[]>([]);

  const { text, items } = writing;
  useEffect(() => onSend({ text, items }), [text, items, onSend]);

  return {
    writing,
    type: useCallback(
      (changed: string, caret?: number, isUndone = false) => {
        const before = latest.current;
        if (isMentionsDisabled) {
          const items = before.items.filter((item) => standsIn(changed, item));
          return change({ text: changed, items, caret: caret ?? changed.length });
        }
        const known = isUndone && past.current.find((one) => one.text === changed);
        const next = known
          ? { ...known, caret: caret ?? known.caret }
          : type(before, changed, caret);
        if (next.items.length < before.items.length) past.current.push(before);
        change(next);
        const word = soughtWord(next);
        if (word !== undefined && next !== before) onSearch(word);
      },
      [change, isMentionsDisabled, onSearch],
    ),
    moveCaret: useCallback(
      (caret: number) => {
        if (caret !== latest.current.caret) change({ ...latest.current, caret });
      },
      [change],
    ),
    add: useCallback(
      (suggestion: Suggestion) => change(addMention(latest.current, suggestion)),
      [change],
    ),
  };
}
