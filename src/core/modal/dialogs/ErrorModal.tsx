import { useLanguage } from '../../language';
import { store } from '../../store';
import { hide } from '../../store/modal';
import { PartedText } from '../../ui/PartedText';
import { DialogButton } from '../DialogButton';
import { DialogCard, DialogHeader, DialogText } from '../DialogCard';
import type { DataOf } from '../kinds';

declare module '@/core/modal/kinds' {
  interface ModalData {
    error: { text?: string; text1?: string; text2?: string; func?: () => void };
  }
}

export function ErrorModal({ data }: { data: DataOf<'error'> }) {
  const { error, ok } = useLanguage();
  const close = () => {
    store.dispatch(hide());
    data.func?.();
  };
  return (
    <DialogCard buttons={<DialogButton label={ok} onPress={close} />}>
      <DialogHeader>{error}</DialogHeader>
      <DialogText>
        <PartedText text={{ part1: data.text, part2: data.text1, part3: data.text2 }} />
      </DialogText>
    </DialogCard>
  );
}
