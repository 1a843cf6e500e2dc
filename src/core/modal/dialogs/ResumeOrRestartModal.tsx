import { useLanguage } from '../../language';
import { runThenHide } from '../runThenHide';
import { DialogButton } from '../DialogButton';
import { DialogCard, DialogText } from '../DialogCard';
import type { DataOf } from '../kinds';

declare module '@/core/modal/kinds' {
  interface ModalData {
    resumeOrRestart: { continueFunc: () => void; resetFunc: () => void };
  }
}

/** The screen that the first two buttons open puts its own dialog in this one's place. */
export function ResumeOrRestartModal({ data }: { data: DataOf<'resumeOrRestart'> }) {
  const { alreadyStarted, continueWhereIStay, startOver, cancel } = useLanguage();
  return (
    <DialogCard
      buttons={
        <>
          <DialogButton label={continueWhereIStay} onPress={data.continueFunc} />
          <DialogButton label={startOver} look="outlined" onPress={data.resetFunc} />
          <DialogButton label={cancel} look="plain" onPress={() => runThenHide()} />
        </>
      }
    >
      <DialogText>{alreadyStarted}</DialogText>
    </DialogCard>
  );
}
