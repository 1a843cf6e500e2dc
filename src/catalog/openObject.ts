import { Keyboard } from 'react-native';
import { unitType, whereASimilarEducationalSuggestionsIsMade } from '@/core/enumerations';
import { language } from '@/core/language';
import { handleLinkAndNavigate } from '@/core/links/handleLinkAndNavigate';
import { openOutside } from '@/core/links/openOutside';
import { openSocialgroup } from '@/core/links/openSocialgroup';
import { hide, hideCongrats, show, type ModalKind } from '@/core/modal';
import { NavigationService, type ParamsOf, type RouteName } from '@/core/navigation';
import { isCatalogModeOpen } from '@/core/session/switches';
import { handleSoapAPIBaseUrl } from '@/core/session/webBase';
import { store } from '@/core/store';
import { atMost } from '@/core/text';
import { getPendingApprovals } from '@/net/activities';
import type { ActivityRecord, ObjectListItem } from '@/net/records';
import { getSocialgroupDetail } from '@/net/socialgroups';
import { followToSuggestionClick } from '@/net/suggestions';
import { getUnit } from '@/net/units';
import { canResume, isPendingApproval, targetOf, type Routing, type Target } from './routing';

/** The loading dialog, and the congratulation in which a card can stand. */
const leftBehind: readonly (ModalKind | null)[] = [1, 27];

function move<R extends RouteName>(name: R, params: ParamsOf<R>): void {
  const { modalType, showCongrats } = store.getState().modal;
  if (leftBehind.includes(modalType)) store.dispatch(hide());
  if (showCongrats) store.dispatch(hideCongrats());
  void NavigationService.navigate(name, params);
}

/** How long a card waits for the server to note the click. */
const patience = 1000;

async function reportClick({ recommendationCode }: ObjectListItem, place?: number): Promise<void> {
  if (!place) return;
  const recPage = await whereASimilarEducationalSuggestionsIsMade(place);
  const recommendID = recommendationCode ?? null;
  const report = followToSuggestionClick({ platform: 'MOBILE_APP', recPage, recommendID });
  // A lost report must not keep the user from what they want to see.
  await atMost(
    patience,
    report.then(
      () => undefined,
      () => undefined,
    ),
  );
}

const recommendation = ({ recommendationCode }: ObjectListItem, routing: Routing) =>
  routing.passesRecommendation ? { recommendationID: recommendationCode } : {};

async function openActivity(item: ObjectListItem, routing: Routing, reset?: false): Promise<void> {
  const { referenceID: activityId, isRegistered, title } = item;
  store.dispatch(show(1));
  if (routing.checksApproval) {
    const reply = await getPendingApprovals().catch(() => undefined);
    if (isPendingApproval(reply?.data?.activities, activityId)) {
      const text = language.waitConfirmFromAdminister;
      store.dispatch(show(15, { header: language.info, text }));
      return;
    }
  }
  await reportClick(item, routing.suggestionPlace);
  move('ActivityDetail', {
    activityId,
    fromSuggested: !isRegistered,
    headerShown: true,
    title,
    reset,
    ...recommendation(item, routing),
  });
}

async function openUnit(item: ObjectListItem, routing: Routing): Promise<void> {
  const more = recommendation(item, routing);
  store.dispatch(show(1));
  const reply = await getUnit(item.referenceID, more.recommendationID).catch(() => undefined);
  const unit = reply?.activityList?.unit;
  const isTask = unit?.unitType === unitType.task;
  if (!unit || (routing.explainsFailedUnit && !isTask && !unit.course)) {
    const text = routing.explainsFailedUnit ? language.unexpectedError : undefined;
    store.dispatch(show(2, { text }));
    return;
  }
  if (isTask && !routing.opensTasks) return void store.dispatch(hide());
  await reportClick(item, routing.suggestionPlace);
  move('UnitDetail', { unit, ...more });
}

async function openGroup(item: ObjectListItem, { checksGroup }: Routing): Promise<void> {
  if (checksGroup) return openSocialgroup(item.referenceID);
  store.dispatch(show(1));
  try {
    const { data: group } = await getSocialgroupDetail(item.referenceID);
    move('SocialgroupContent', {
      socialgroupId: item.referenceID,
      title: item.title,
      showThreeDotIcon: group?.UserStatus === 1,
    });
  } catch {
    store.dispatch(show(2, { text: language.unexpectedError }));
  }
}

type Opener = (item: ObjectListItem, routing: Routing, reset?: false) => unknown;

const openers: Record<Target, Opener> = {
  ACTIVITY: openActivity,
  COLLECTION: (item, routing) =>
    move('CollectionDetail', { collectionData: item, ...recommendation(item, routing) }),
  COURSE_UNIT: openUnit,
  LEARNING_PATH: ({ referenceID: id }) => move('LearningPathDetail', { id }),
  LINK: ({ url }, { opensLinksOutside }) =>
    opensLinksOutside ? void openOutside(url ?? '') : handleLinkAndNavigate(url),
  OBJECT_LIST: ({ referenceID: id, title: screenTitle }, { listParams }) =>
    move('ListDetail', { screenTitle, id, listId: id, ...listParams }),
  PORTAL_CONTENT: ({ url }) => void openOutside(handleSoapAPIBaseUrl() + (url ?? '')),
  SOCIAL_GROUP: openGroup,
  SSO_LINK: ({ ssoLink }) => void openOutside(ssoLink ?? ''),
};

/** Opens what an item stands for. All cards come here; `routing` says what is special to each. */
export function openObject(item: ObjectListItem, routing: Routing): void {
  const target = targetOf(item, routing);
  const open = (reset?: false) => {
    Keyboard.dismiss();
    routing.onOpen?.();
    if (target) void openers[target](item, routing, reset);
  };
  const isAsked =
    routing.asksToResume &&
    target &&
    target !== 'LEARNING_PATH' &&
    isCatalogModeOpen() &&
    canResume(item);
  if (!isAsked) return open();
  const answer = (reset?: false) => () => {
    store.dispatch(hide());
    open(reset);
  };
  store.dispatch(show(57, { resetFunc: answer(), continueFunc: answer(false) }));
}

/** Opens one of the user's own activities, which the card holds whole. */
export function openOwnActivity(activity: ActivityRecord): void {
  move('ActivityDetail', { activity, headerShown: true, title: activity.title });
}
