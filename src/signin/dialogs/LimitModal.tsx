import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { DialogCard, DialogHeader, DialogText } from '@/core/modal';
import { designHeight, fontFamily, Text } from '@/core/ui';
import { PartedText, type Sentence } from '@/core/ui/PartedText';

interface Props {
  share: number;
  message: Sentence;
  /** Of the wait, in seconds. */
  remaining: number;
  /** The lines around the remaining time. */
  before: string;
  after: string;
  /** Stands in their place when the wait is over. */
  whenOver?: string;
  button?: ReactNode;
}

/** Tells of too many wrong entries and how long the user has to wait. */
export function LimitModal(props: Props) {
  const { share, message, remaining, before, after, whenOver, button } = props;
  const texts = useLanguage();
  const seconds = Math.max(remaining, 0);
  return (
    <DialogCard share={share} buttons={button}>
      <DialogHeader>{texts.error}</DialogHeader>
      <DialogText>
        <PartedText text={message} />
      </DialogText>
      {whenOver !== undefined && remaining <= 0 ? (
        <DialogText>{whenOver}</DialogText>
      ) : (
        <DialogText>
          {before.trim()}
          {'\n'}
          <Text style={styles.time}>
            {Math.floor(seconds / 60)} {texts.minute}, {seconds % 60} {texts.second}
          </Text>
          {'\n'}
          {after.trim()}
        </DialogText>
      )}
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  time: { fontFamily: fontFamily.regular, fontSize: designHeight / 45, opacity: 0.4 },
});
