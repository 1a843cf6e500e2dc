import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, runThenHide, type DataOf } from '@/core/modal';
import './kinds';
import { openCertificate } from './openCertificate';

/** The three-dots menu of an activity. */
export default function ActivityActionsModal({ data }: { data: DataOf<41> }) {
  const { addFavorite, deleteFavorite, seeCertificate, cancel } = useLanguage();
  const { activity, userHasFavorited, func } = data;
  return (
    <DialogCard
      buttons={
        <>
          {activity.isRegistered !== false && (
            // It stays open when the server refuses.
            <DialogButton label={userHasFavorited ? deleteFavorite : addFavorite} onPress={func} />
          )}
          {activity.certificate && (
            <DialogButton
              label={seeCertificate}
              onPress={() => runThenHide(() => openCertificate(activity))}
            />
          )}
          <DialogButton label={cancel} look="plain" onPress={() => runThenHide()} />
        </>
      }
    />
  );
}
