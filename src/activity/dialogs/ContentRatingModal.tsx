/*
 * Sends a rating as soon as a star is tapped. Four or five stars settle it: the dialog closes
 * after a short delay, with thanks if the rating arrived. Three or fewer open a comment field,
 * which is sent together with the stars by its own button. `choose` and `sendComment` both go
 * through `send`, where a reply overtaken by a newer one changes nothing. All closings share one
 * timer, and `func` from the dialog's data runs when it fires, so the caller can go on.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import {
  dialog,
  DialogButton,
  DialogCard,
  DialogHeader,
  modals,
  show,
  useHeldDialog,
  type DataOf,
} from '@/core/modal';
import { store } from '@/core/store';
import { actuatedNormalize, Colors, fontFamily, Text, TextInput, Touchable } from '@/core/ui';
import { sendEvaluation } from '@/net/surveys';

declare module '@/core/modal/kinds' {
  interface ModalData {
    contentRating: { answerID: number; func?: () => void };
  }
}

/** So long the thanks can be read. */
const closingTime = 2000;

/** Stars for a unit that has just been completed; who gives few of them can say why. */
export default dialog(ContentRatingModal, { onDismiss: (data) => data.func?.() });

function ContentRatingModal({ data }: { data: DataOf<'contentRating'> }) {
  const { evaluateContent, thanks, unexpectedError } = useLanguage();
  // 0 stands for no choice yet, so the first tap always differs from it.
  const [stars, setStars] = useState(0);
  const [comments, setComments] = useState(false);
  const [text, setText] = useState('');
  const [isThanked, setThanked] = useState(false);
  /** The comment is on its way: nothing changes any more. */
  const [isFinished, setFinished] = useState(false);
  // A written comment is something to lose until it has been thanked for.
  const close = useHeldDialog(text.trim() !== '' && !isThanked);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** Only the last answer counts. */
  const sent = useRef<object>(undefined);
  useEffect(
    () => () => {
      // A reply that arrives after unmounting then no longer matches its turn, so `send` stops
      // there.
      sent.current = undefined;
      clearTimeout(timer.current);
    },
    [],
  );

  function closeSoon(): void {
    // At most one closing is pending, or `func` could run twice.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      close();
      data.func?.();
    }, closingTime);
  }

  async function send(rating: number, comment: string, isFinal: boolean): Promise<boolean> {
    // A new object equals only itself. If 2 is tapped before the reply to 5 is there, that reply
    // finds another object and neither thanks nor closes.
    const turn = (sent.current = {});
    const reply = await sendEvaluation(data.answerID, rating, comment);
    const isSent = reply !== undefined;
    if (sent.current !== turn || !isFinal) return isSent;
    setThanked(isSent);
    // A lost rating closes the dialog too, only without thanks. With the comment field open,
    // `sendComment` sees to the closing.
    if (!comments) closeSoon();
    return isSent;
  }

  async function sendComment(): Promise<void> {
    if (isFinished) return;
    setFinished(true);
    const isSent = await send(stars, text, true);
    // Without a text there is nothing to send again, so even a failure closes the dialog.
    if (isSent || !text.trim()) return closeSoon();
    // What was written can be sent again.
    setFinished(false);
    store.dispatch(show(modals.error, { text: unexpectedError }));
  }

  function choose(rating: number): void {
    // Tapping the chosen star again sends nothing, and while a comment is on its way the stars are
    // locked.
    if (rating === stars || isFinished) return;
    // An earlier choice may have started the closing already.
    clearTimeout(timer.current);
    // 3 asks and 4 doesn't, but once asked it stays so: after 5, 2 and 4 the field is still there.
    const asksWhy = comments || rating <= 3;
    setStars(rating);
    setComments(asksWhy);
    setThanked(false);
    // A text written so far isn't sent along; it waits for its own button.
    void send(rating, '', !asksWhy);
  }

  return (
    <DialogCard buttons={null}>
      <DialogHeader style={styles.header}>{evaluateContent}</DialogHeader>
      <Stars chosen={stars} onChoose={choose} />
      {comments && !isThanked && (
        <Comment text={text} onChangeText={setText} onSend={() => void sendComment()} />
      )}
      {isThanked && (
        <Text accessibilityLiveRegion="polite" style={styles.thanks}>
          {thanks}
        </Text>
      )}
    </DialogCard>
  );
}

interface StarsProps {
  chosen: number;
  onChoose: (stars: number) => void;
}

/**
 * The stars fill up to the chosen one, but only that one is checked: with 3 chosen, 1 to 3 are
 * filled and a screen reader hears 3.
 */
function Stars({ chosen, onChoose }: StarsProps) {
  return (
    <View accessibilityRole="radiogroup" style={styles.stars}>
      {[1, 2, 3, 4, 5].map((star) => (
        <Touchable
          key={star}
          accessibilityRole="radio"
          accessibilityLabel={`${star} / 5`}
          aria-checked={star === chosen}
          onPress={() => onChoose(star)}
          style={styles.star}
        >
          <Image
            source={
              star <= chosen
                ? require('@assets/images/starFilledIcon.png')
                : require('@assets/images/starIcon.png')
            }
            tintColor={star <= chosen ? Colors.certificateButtonColor : Colors.thirdColor}
            style={styles.icon}
          />
        </Touchable>
      ))}
    </View>
  );
}

interface CommentProps {
  text: string;
  onChangeText: (text: string) => void;
  onSend: () => void;
}

function Comment({ text, onChangeText, onSend }: CommentProps) {
  const { writeDescription, send } = useLanguage();
  return (
    <View style={styles.comment}>
      <TextInput
        multiline
        // As it grows, an iPhone's card follows the written line.
        scrollEnabled={false}
        value={text}
        onChangeText={onChangeText}
        placeholder={writeDescription}
        accessibilityLabel={writeDescription}
        placeholderTextColor={Colors.thirdColor}
        style={styles.input}
      />
      <DialogButton label={send} onPress={onSend} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { fontSize: actuatedNormalize(20), textAlign: 'center' },
  stars: { flexDirection: 'row', justifyContent: 'center' },
  star: { alignItems: 'center', height: 50, justifyContent: 'center', width: 50 },
  icon: { height: 38, width: 38 },
  comment: { gap: 12, marginTop: 14 },
  input: {
    backgroundColor: Colors.textBackgroundGrey,
    borderRadius: 12,
    color: 'black',
    fontSize: actuatedNormalize(15),
    minHeight: 96,
    padding: 12,
    textAlignVertical: 'top',
  },
  thanks: {
    color: 'black',
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(22),
    marginTop: 16,
    textAlign: 'center',
  },
});
