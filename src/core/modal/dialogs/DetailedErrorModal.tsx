import { useLanguage } from '../../language';
import { Colors, useWindow } from '../../ui';
import { runThenHide } from '../runThenHide';
import { DialogButton } from '../DialogButton';
import { DialogCard, DialogHeader, DialogText } from '../DialogCard';
import type { DataOf } from '../kinds';

declare module '@/core/modal/kinds' {
  interface ModalData {
    detailedError: { text?: string; message?: string; func?: () => void };
  }
}

export function DetailedErrorModal({ data }: { data: DataOf<'detailedError'> }) {
  const { error, ok } = useLanguage();
  // In a low window the text needs some room beside the header and the button.
  const maxHeight = Math.max(useWindow().height * 0.45, 280);
  return (
    <DialogCard
      share={0.3}
      style={{ maxHeight }}
      buttons={<DialogButton label={ok} onPress={() => runThenHide(data.func)} />}
    >
      <DialogHeader>{error}</DialogHeader>
      {!!data.text && <DialogText>{data.text}</DialogText>}
      {!!data.message && (
        <DialogText style={{ color: Colors.errorTextColor }}>{data.message}</DialogText>
      )}
    </DialogCard>
  );
}
