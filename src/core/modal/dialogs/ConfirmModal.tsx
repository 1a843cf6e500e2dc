import { useLanguage } from '../../language';
import { runThenHide } from '../runThenHide';
import { DialogButton } from '../DialogButton';
import { DialogCard, DialogHeader, DialogText } from '../DialogCard';
import type { DataOf } from '../kinds';

declare module '@/core/modal/kinds' {
  interface ModalData {
    confirm: {
      header?: string;
      text?: string;
      textStyle?: object;
      buttonText?: string;
      func?: () => void;
    };
  }
}

export function ConfirmModal({ data }: { data: DataOf<'confirm'> }) {
  const { warning, ok, cancel } = useLanguage();
  return (
    <DialogCard
      buttons={
        <>
          <DialogButton label={data.buttonText || ok} onPress={() => runThenHide(data.func)} />
          <DialogButton label={cancel} look="plain" onPress={() => runThenHide()} />
        </>
      }
    >
      <DialogHeader>{data.header || warning}</DialogHeader>
      <DialogText numberOfLines={15} style={data.textStyle}>
        {data.text}
      </DialogText>
    </DialogCard>
  );
}
