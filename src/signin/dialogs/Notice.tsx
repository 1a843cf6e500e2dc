import type { ReactNode } from 'react';
import { DialogButton, DialogCard, DialogHeader, runThenHide } from '@/core/modal';

interface Props {
  header: string;
  button: string;
  onPress?: () => void;
  /** The least part of the screen's height that the card takes. */
  share?: number;
  children: ReactNode;
}

/** A card with a header, some text and one button, which closes it unless told otherwise. */
export function Notice({ header, button, onPress = runThenHide, share, children }: Props) {
  return (
    <DialogCard share={share} buttons={<DialogButton label={button} onPress={() => onPress()} />}>
      <DialogHeader>{header}</DialogHeader>
      {children}
    </DialogCard>
  );
}
