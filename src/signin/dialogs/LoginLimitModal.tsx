import { useLanguage } from '@/core/language';
import { DialogText, runThenHide, type DataOf } from '@/core/modal';
import { logout } from '@/core/session/logout';
import { PartedText } from '@/core/ui/PartedText';
import { Notice } from './Notice';

declare module '@/core/modal/kinds' {
  interface ModalData {
    loginLimit: { func: () => void };
  }
}

export default function LoginLimitModal({ data }: { data: DataOf<'loginLimit'> }) {
  const texts = useLanguage();
  const leave = () => {
    void logout();
    runThenHide(data.func);
  };
  return (
    <Notice header={texts.error} button={texts.ok} onPress={leave} share={0.38}>
      <DialogText>
        <PartedText text={texts.tooManyWrongLoginMessage} />
      </DialogText>
      <DialogText>{texts.consultManager}</DialogText>
    </Notice>
  );
}
