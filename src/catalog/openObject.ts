import { Keyboard } from 'react-native';
import { unitType, whereASimilarEducationalSuggestionsIsMade } from '@/core/enumerations';
import { language } from '@/core/language';
import { handleLinkAndNavigate } from '@/core/links/handleLinkAndNavigate';
import { openOutside } from '@/core/links/openOutside';
import { openSocialgroup } from '@/core/links/openSocialgroup';
import { hide, hideCongrats, modals, show } from '@/core/modal';
import { NavigationService, type ParamsOf, type RouteName } from '@/core/navigation';
import { ask } from '@/core/session/ask';
import { isCatalogModeOpen } from '@/core/rules/switches';
import { handleSoapAPIBaseUrl } from '@/core/session/webBase';
import { store } from '@/core/store';
import { atMost } from '@/core/text';
import { getPendingApprovals } from '@/net/activities';
import type { ActivityRecord, ObjectListItem, UnitRecord } from '@/net/records';
import { getSocialgroupDetail } from '@/net/socialgroups';
import { followToSuggestionClick } from '@/net/suggestions';
import { getUnit } from '@/net/units';
import { canResume, isPendingApproval, targetOf, type Routing, type Target } from './routing';

function move<R extends RouteName>(name: R, params: ParamsOf<R>): void {
  const { modalType, showCongrats } = store.getState().modal;
  // A card can stand in the congratulation.
  if (modalType === modals.activityCongrats) store.dispatch(hide());
  if (showCongrats) store.dispatch(hideCongrats());
  void NavigationService.navigate(name, params);
}

/** How long a card waits for the server to note the click. */
const timeout = 1000;

async function reportClick({ recommendationCode }: ObjectListItem, place?: number): Promise<void> {
  if (!place) return;
  const recPage = await whereASimilarEducationalSuggestionsIsMade(place);
  const recommendID = recommendationCode ?? null;
  const report = followToSuggestionClick({ platform: 'MOBILE_APP', recPage, recommendID });
  // A lost report must not keep the user from what they want to see.
  await atMost(
    timeout,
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
  const answer = await ask(async () => {
    const reply = routing.checksApproval && (await getPendingApprovals().catch(() => undefined));
    if (reply && isPendingApproval(reply.data?.activities, activityId)) return 'waits';
    await reportClick(item, routing.suggestionPlace);
    return 'opens';
  });
  if (answer === 'waits')
    store.dispatch(
      show(modals.info, { header: language.info, text: language.waitConfirmFromAdminister }),
    );
  if (answer !== 'opens') return;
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
  const opens = ({ unitType: type }: UnitRecord) => type !== unitType.task || routing.opensTasks;
  const load = async () => {
    const reply = await getUnit(item.referenceID, more.recommendationID).catch(() => undefined);
    const unit = reply?.activityList?.unit;
    const isTask = unit?.unitType === unitType.task;
    if (!unit || (routing.explainsFailedUnit && !isTask && !unit.course)) return undefined;
    if (opens(unit)) await reportClick(item, routing.suggestionPlace);
    return unit;
  };
  const text = routing.explainsFailedUnit ? language.unexpectedError : undefined;
  const unit = await ask(load, {
    onMissing: () => void store.dispatch(show(modals.error, { text })),
  });
  if (unit && opens(unit)) move('UnitDetail', { unit, ...more });
}

async function openGroup(item: ObjectListItem, { checksGroup }: Routing): Promise<void> {
  if (checksGroup) return openSocialgroup(item.referenceID);
  const reply = await ask(() => getSocialgroupDetail(item.referenceID).catch(() => undefined), {
    onMissing: () => void store.dispatch(show(modals.error, { text: language.unexpectedError })),
  });
  if (!reply) return;
  move('SocialgroupContent', {
    socialgroupId: item.referenceID,
    title: item.title,
    showThreeDotIcon: reply.data?.UserStatus === 1,
  });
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
  store.dispatch(
    show(modals.resumeOrRestart, { resetFunc: answer(), continueFunc: answer(false) }),
  );
}

/** Opens one of the user's own activities, which the card holds whole. */
export function openOwnActivity(activity: ActivityRecord): void {
  move('ActivityDetail', { activity, headerShown: true, title: activity.title });
}
