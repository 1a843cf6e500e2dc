import { useLanguage } from '../../language';
import { fontFamily } from '../../ui';
import { runThenHide } from '../runThenHide';
import { DialogButton } from '../DialogButton';
import { DialogCard, DialogHeader, DialogText } from '../DialogCard';
import type { DataOf } from '../kinds';

declare module '@/core/modal/kinds' {
  interface ModalData {
    result: { header?: string; text?: string; buttonText?: string; func?: () => void };
  }
}

export function ResultModal({ data }: { data: DataOf<'result'> }) {
  const { ok } = useLanguage();
  return (
    <DialogCard
      buttons={
        <DialogButton label={data.buttonText || ok} onPress={() => runThenHide(data.func)} />
      }
    >
      {!!data.header && <DialogHeader>{data.header}</DialogHeader>}
      <DialogText numberOfLines={15} style={{ fontFamily: fontFamily.regular }}>
        {data.text}
      </DialogText>
    </DialogCard>
  );
}
