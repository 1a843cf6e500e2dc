import { language } from '@/core/language';
import { MenuDialog, modals, runThenHide, show, type DataOf } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import type { ActivityRecord } from '@/net/records';
import { unenrol } from '../registration/unenrol';
import { canUserRecommendActivity, showAssignCourseToMyTeamButton } from './activityRights';
import { openCertificate } from './openCertificate';

declare module '@/core/modal/kinds' {
  interface ModalData {
    activityActions: {
      /** The whole record, or of its certificate alone. */
      activity: Partial<ActivityRecord>;
      objectID?: number;
      userHasFavorited: boolean;
      /** Makes it a favourite or takes that back, and then closes the dialog. */
      func: () => void;
      setDetachVideoCannotBePlayedWhenTheRecordingIsDeleted?: () => void;
    };
  }
}

type Data = DataOf<'activityActions'>;
type Action = [isOffered: unknown, label: string, run: () => unknown];

/** What can be done with an activity. Only the whole record has an id and more than two of them. */
function actionsFor(data: Data): Action[] {
  const { objectID, userHasFavorited, func } = data;
  const activity = data.activity as ActivityRecord;
  const { canUserCancel, canUserDelete, accomodationDetails } = activity;
  const { assignCourseToMyTeam: title, recommendThisActivity: navigationHeaderTitle } = language;
  const recommend = { forRecommend: true, forActivity: true, objectID, courseID: objectID };
  return [
    [
      showAssignCourseToMyTeamButton(activity),
      title,
      () => NavigationService.navigate('AssignTrainingToTheTeam', { title, activity }),
    ],
    [
      activity.isRegistered !== false,
      userHasFavorited ? language.deleteFavorite : language.addFavorite,
      func,
    ],
    [activity.certificate, language.seeCertificate, () => openCertificate(activity)],
    [
      canUserCancel,
      language.cancelRequest,
      () => store.dispatch(show(modals.cancelRequest, { activityId: activity.id })),
    ],
    [canUserDelete, language.deleteActivity, () => confirmUnenrolment(data)],
    [
      accomodationDetails,
      language.seeAccommodationDetails,
      () => store.dispatch(show(modals.accommodationDetails, { accomodationDetails })),
    ],
    [
      canUserRecommendActivity(activity),
      language.recommend,
      () => NavigationService.navigate('Recommend', { navigationHeaderTitle, ...recommend }),
    ],
  ];
}

function confirmUnenrolment(data: Data): void {
  const func = () => void unenrol(data);
  const { sureToDeleteRecord: text, delete: buttonText } = language;
  store.dispatch(show(modals.confirm, { text, buttonText, func }));
}

/** The three-dots menu of an activity. */
export default function ActivityActionsModal({ data }: { data: Data }) {
  const actions = actionsFor(data).filter(([isOffered]) => isOffered);
  return (
    <MenuDialog
      entries={actions.map(([, label, run]) => ({
        label,
        // The favourite closes it when it is done: it stays open when the server refuses.
        onPress: run === data.func ? run : () => runThenHide(() => void run()),
      }))}
    />
  );
}
