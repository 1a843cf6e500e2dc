/*
 * Lays out a title, a small picture, a text and the caller's buttons in one card, so that the
 * dialogs built on it look alike. It holds no state and closes nothing itself: the buttons bring
 * their own handlers, and closeFunction is only passed on to the header.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { DialogCard, DialogText, ModalHeader } from '@/core/modal';

interface Props {
  title: string;
  picture: ImageSourcePropType;
  text: string;
  buttons: ReactNode;
  /** Instead of closing the dialog. */
  closeFunction?: () => void;
}

/** A dialog that tells how something went, with a picture. */
export function PictureDialog({ title, picture, text, buttons, closeFunction }: Props) {
  // A fragment given as buttons adds no view of its own, so its buttons become direct children of
  // this View and the gap of 10 falls between them.
  return (
    <DialogCard buttons={<View style={styles.buttons}>{buttons}</View>}>
      <ModalHeader title={title} closeFunction={closeFunction} />
      <Image source={picture} resizeMode="contain" style={styles.picture} />
      <DialogText style={styles.text}>{text}</DialogText>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  buttons: { alignSelf: 'center', gap: 10, width: '87%' },
  picture: { alignSelf: 'center', height: 80, marginTop: 12, width: 80 },
  text: { textAlign: 'center' },
});
