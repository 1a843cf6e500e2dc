import { useLayoutEffect, useRef, type CSSProperties } from 'react';
import type { MarkedInputProps } from './markedInput';

export type { MarkedInputProps, MarkedPiece } from './markedInput';

/** What takes the user one step further in the field's history. */
const steps: Partial<Record<string, string>> = { historyUndo: 'undo', historyRedo: 'redo' };

/** Like somebody who types: so the browser can undo it, too. */
function put(field: HTMLTextAreaElement, text: string, caret: number): void {
  const behind = text.slice(caret);
  const end = field.value.endsWith(behind) ? field.value.length - behind.length : undefined;
  let start = 0;
  while (start < Math.min(caret, end ?? 0) && field.value[start] === text[start]) start++;
  const added = text.slice(start, end === undefined ? undefined : caret);
  field.focus({ preventScroll: true });
  field.setSelectionRange(start, end ?? field.value.length);
  const isDone = added
    ? document.execCommand?.('insertText', false, added)
    : document.execCommand?.('delete');
  if (!isDone || field.value !== text) field.value = text;
  field.setSelectionRange(caret, caret);
}

/**
 * A browser's field has one colour for all its letters. Here they are transparent, and the coloured
 * text lies beneath, broken into the same lines.
 */
export function MarkedInput(props: MarkedInputProps) {
  const { pieces, caret, onChangeText, onMoveCaret, placeholder, look } = props;
  const field = useRef<HTMLTextAreaElement>(null);
  const text = pieces.map((piece) => piece.text).join('');
  const wanted = useRef({ text, caret });
  /** An input method loses what it has begun when its text is changed. */
  const isComposing = useRef(false);
  /** What the last key has made of the text. */
  const typed = useRef<string>(undefined);
  /** Texts that stood only until more had gone than the key took: nobody goes back to them. */
  const halfway = useRef(new Set<string>());
  const settle = () => {
    const { current } = wanted;
    if (!field.current || isComposing.current) return;
    const { value } = field.current;
    if (value !== current.text) {
      if (value === typed.current) halfway.current.add(value);
      put(field.current, current.text, current.caret);
    }
    typed.current = undefined;
  };
  useLayoutEffect(() => {
    wanted.current = { text, caret };
    settle();
  }, [text, caret]);

  const letters: CSSProperties = {
    ...shared,
    fontFamily: look.font,
    fontSize: look.size,
    lineHeight: `${look.lineHeight}px`,
  };
  return (
    <div style={{ position: 'relative' }}>
      <div aria-hidden style={{ ...letters, color: look.color }}>
        {text === '' && <span style={{ color: look.placeholderColor }}>{placeholder}</span>}
        {pieces.map((piece, index) => (
          <span key={index} style={piece.isMarked ? markOf(look.markColor) : undefined}>
            {piece.text}
          </span>
        ))}
        {/* A last line without letters has no height. */}
        {'\u200b'}
      </div>
      <textarea
        ref={field}
        aria-label={placeholder}
        autoCorrect="off"
        spellCheck={false}
        defaultValue={text}
        onChange={({ target, nativeEvent }) => {
          const { inputType = '' } = nativeEvent as InputEvent;
          const goesOn = halfway.current.has(target.value) && steps[inputType];
          // It tells of the next step itself.
          if (goesOn && document.execCommand(goesOn)) return;
          typed.current = target.value;
          onChangeText(target.value, target.selectionEnd, inputType in steps);
        }}
        onSelect={({ currentTarget }) => onMoveCaret(currentTarget.selectionEnd)}
        onCompositionStart={() => {
          isComposing.current = true;
        }}
        onCompositionEnd={() => {
          isComposing.current = false;
          settle();
        }}
        style={{ ...letters, ...above, caretColor: look.color }}
      />
    </div>
  );
}

const shared: CSSProperties = {
  border: 0,
  boxSizing: 'border-box',
  letterSpacing: 'normal',
  margin: 0,
  overflowWrap: 'break-word',
  padding: '12px 10px',
  textAlign: 'start',
  unicodeBidi: 'plaintext',
  whiteSpace: 'pre-wrap',
};

const above: CSSProperties = {
  background: 'transparent',
  color: 'transparent',
  height: '100%',
  inset: 0,
  outline: 'none',
  overflow: 'hidden',
  position: 'absolute',
  resize: 'none',
  width: '100%',
};

/** Stronger letters that are no wider. */
const markOf = (color: string): CSSProperties => ({
  color,
  WebkitTextStroke: `0.4px ${color}`,
});
