import { useLanguage } from '../../language';
import { store } from '../../store';
import { hide } from '../../store/modal';
import { fontFamily, Text } from '../../ui';
import { DialogButton } from '../DialogButton';
import { DialogCard, DialogHeader, DialogText } from '../DialogCard';
import type { DataOf } from '../kinds';

export function ErrorModal({ data }: { data: DataOf<2> }) {
  const { error, ok } = useLanguage();
  const close = () => {
    store.dispatch(hide());
    data.func?.();
  };
  return (
    <DialogCard buttons={<DialogButton label={ok} onPress={close} />}>
      <DialogHeader>{error}</DialogHeader>
      <DialogText>
        {data.text}
        <Text style={{ fontFamily: fontFamily.bold }}>{data.text1}</Text>
        {data.text2}
      </DialogText>
    </DialogCard>
  );
}
