import { useEffect, useEffectEvent, useState } from 'react';
import { useLanguage } from '@/core/language';
import { dialog, type DataOf } from '@/core/modal';
import { DialogButton } from '@/core/modal/DialogButton';
import { DialogCard, DialogHeader, DialogText } from '@/core/modal/DialogCard';

declare module '@/core/modal/kinds' {
  interface ModalData {
    inactivityWarning: {
      header: string;
      /** The seconds that are left stand after it. */
      text: string;
      buttonText?: string;
      /** Closes the dialog, too. */
      func?: () => void;
      /** Runs when the time is over. */
      goBackPage: () => void;
    };
  }
}

/** Somebody who doesn't answer within a minute isn't there. */
export default dialog(InactivityWarningModal, {
  onDismiss: (data, by) => by === 'backdrop' && data.func?.(),
});

function InactivityWarningModal({ data }: { data: DataOf<'inactivityWarning'> }) {
  const { ok } = useLanguage();
  const [count, setCount] = useState(60);
  const [isAnswered, setAnswered] = useState(false);
  const isCounting = !isAnswered && count > 0;
  useEffect(() => {
    if (!isCounting) return;
    const timer = setInterval(() => setCount((before) => Math.max(0, before - 1)), 1000);
    return () => clearInterval(timer);
  }, [isCounting]);

  const end = useEffectEvent(() => data.goBackPage());
  useEffect(() => {
    if (count === 0) end();
  }, [count]);

  const answer = () => {
    setAnswered(true);
    data.func?.();
  };
  return (
    <DialogCard buttons={<DialogButton label={data.buttonText || ok} onPress={answer} />}>
      <DialogHeader>{data.header}</DialogHeader>
      <DialogText numberOfLines={15}>
        {data.text} {count}
      </DialogText>
    </DialogCard>
  );
}
