/*
 * Tells of a failed connection and offers to try again.
 */
import { useLanguage } from '@/core/language';
import { DialogText, type DataOf } from '@/core/modal';
import { Notice } from './Notice';

declare module '@/core/modal/kinds' {
  interface ModalData {
    /** Opens the loading dialog, which takes this one's place. */
    connectionError: { func: () => void };
  }
}

/**
 * Passing onPress replaces Notice's default of closing the card, so func itself has to bring the
 * next dialog.
 */
export function ConnectionErrorModal({ data }: { data: DataOf<'connectionError'> }) {
  const texts = useLanguage();
  return (
    <Notice header={texts.error} button={texts.retry} onPress={data.func} share={0.38}>
      <DialogText>{texts.internetError}</DialogText>
    </Notice>
  );
}
