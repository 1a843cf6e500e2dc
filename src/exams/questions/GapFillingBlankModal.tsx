/*
 * A dialog in which the text of one blank is typed. The text is local state until the add or
 * change button passes it to func; each keystroke is also reported through onTyping, so the opener
 * can hold a draft. Cancelling closes the dialog without calling func.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import {
  DialogButton,
  DialogCard,
  DialogHeader,
  DialogText,
  runThenHide,
  useHeldDialog,
  type DataOf,
} from '@/core/modal';
import { Colors } from '@/core/ui';
import { FormButton } from '@/core/ui/form/FormButton';
import { AnswerInput } from './AnswerInput';

declare module '@/core/modal/kinds' {
  interface ModalData {
    gapFillingBlank: {
      /**
       * Gets the trimmed text; an empty one means that the blank was emptied.
       */
      func: (text: string, index: number) => void;
      /** Hears of the text while it is typed; of none when the dialog has closed. */
      onTyping?: (text?: string) => void;
      /** The present answer. */
      blank?: string;
      /** Which blank, from 0. */
      index: number;
      isCopyPasteAllowed?: boolean;
    };
  }
}

/** Takes the text of one blank. One that had a text can be emptied. */
export default function GapFillingBlankModal({ data }: { data: DataOf<'gapFillingBlank'> }) {
  const { func, onTyping, blank = '', index, isCopyPasteAllowed } = data;
  const { yourAnswer, answerBlankQuestion, add, change, cancel } = useLanguage();
  const [answer, setAnswer] = useState(blank);
  // Compared untrimmed, so even an added space counts as a change.
  useHeldDialog(answer !== blank);
  // Runs at unmount, however the dialog was closed, and calls the onTyping of the latest render
  // without a text, which ends the draft.
  const endTyping = useEffectEvent(() => onTyping?.());
  useEffect(() => () => endTyping(), []);
  // The field keeps the text as typed, since trimming it would swallow the space between two
  // words; only the report is trimmed.
  const type = (text: string) => {
    setAnswer(text);
    onTyping?.(text.trim());
  };
  // With "Rome" in the blank, an emptied field can be confirmed; with nothing in it before, two
  // spaces leave the button disabled.
  const hadText = blank.trim() !== '';
  return (
    <DialogCard
      buttons={
        <>
          <FormButton
            label={hadText ? change : add}
            disabled={!hadText && !answer.trim()}
            onPress={() => runThenHide(() => func(answer.trim(), index))}
          />
          <DialogButton label={cancel} look="plain" onPress={() => runThenHide()} />
        </>
      }
    >
      <DialogHeader>{yourAnswer}</DialogHeader>
      <DialogText>{answerBlankQuestion}</DialogText>
      <AnswerInput
        value={answer}
        onChangeText={type}
        isCopyPasteAllowed={isCopyPasteAllowed}
        focusesItself
        aria-label={yourAnswer}
        style={styles.input}
      />
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  input: { minHeight: 90, borderColor: Colors.inputBorderColor, color: Colors.loginTextColor },
});
