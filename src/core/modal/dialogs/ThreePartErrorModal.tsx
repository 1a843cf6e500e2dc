import { useLanguage } from '../../language';
import { PartedText } from '../../ui/PartedText';
import { runThenHide } from '../runThenHide';
import { DialogButton } from '../DialogButton';
import { DialogCard, DialogHeader, DialogText } from '../DialogCard';
import type { DataOf } from '../kinds';

interface ThreePartData {
  text: { part1: string; part2: string; part3: string };
}

declare module '@/core/modal/kinds' {
  interface ModalData {
    threePartError: ThreePartData;
    oneTimePasswordError: ThreePartData;
  }
}

export function ThreePartErrorModal({ data }: { data: DataOf<'threePartError'> }) {
  const { error, ok } = useLanguage();
  return (
    <DialogCard share={0.38} buttons={<DialogButton label={ok} onPress={() => runThenHide()} />}>
      <DialogHeader>{error}</DialogHeader>
      <DialogText>
        <PartedText text={data.text} />
      </DialogText>
    </DialogCard>
  );
}
