import type { LanguageKey } from '@/core/language';
import type { LanguageCatalog } from '@/l10n';
import type { NotificationSettingItem } from '@/net/notifications';

/** By the kind's number. */
export const kindLabels: readonly LanguageKey[] = [
  'activityAssignment',
  'informEventManuel',
  'sendManuelNotification',
  'eventReminding',
  'inClassTrainingSessionReminding',
  'remindingRavokeAccess',
  'inClassSessionChange',
  'socialGroupGraffitiComment',
  'socialGroupNewGraffiti',
  'socialGroupReminding',
  'remindingEvaluationSurveys',
  'beginningInfoSurvey',
  'remindingInfoSurvey',
  'behaviouralSurvey',
  'behaviouralSurvey',
  'remindingBehaviouralSurvey',
  'mentionsInSocialGroups',
  'mentionsInActivityComments',
  'mentionsInContentComments',
];

type GroupName = keyof LanguageCatalog['notificaitonsGroup'];

export const notificationsGroupsMap: readonly { name: GroupName; types: readonly number[] }[] = [
  { name: 'general', types: [0, 1, 2, 3] },
  { name: 'class', types: [4, 5, 6] },
  { name: 'group', types: [7, 8, 9, 16, 17, 18] },
  { name: 'content', types: [10, 11, 12, 13, 14, 15] },
];

const behaviourSurvey = 13;
const otherBehaviourSurvey = 14;

/** A group's rows, in the server's order. */
export const rowsOf = (
  items: readonly NotificationSettingItem[],
  types: readonly number[],
): NotificationSettingItem[] =>
  items.filter(({ messageType }, index) => {
    if (!types.includes(messageType)) return false;
    // The two kinds of behaviour surveys have one name: the other gets no row after this one.
    const before = items.slice(0, index);
    return (
      messageType !== otherBehaviourSurvey ||
      !before.some((item) => item.messageType === behaviourSurvey)
    );
  });
