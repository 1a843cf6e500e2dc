import { useLanguage } from '../../language';
import { runThenHide } from '../runThenHide';
import { DialogButton } from '../DialogButton';
import { DialogCard, DialogHeader } from '../DialogCard';

/** Stands in for a dialog whose feature has not been built yet. */
export function UpcomingModal() {
  const { downloadModalClose, info } = useLanguage();
  return (
    <DialogCard buttons={<DialogButton label={downloadModalClose} onPress={() => runThenHide()} />}>
      <DialogHeader>{info}</DialogHeader>
    </DialogCard>
  );
}
