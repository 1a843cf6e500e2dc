import { getObjectListItemsForSeeAllSmallCards } from '@/net/homeLists';
import { language } from '../language';
import { NavigationService, type ParamsOf } from '../navigation';
import { areLearningPathsOpen, isSocialGroupsClosed } from '../rules/switches';
import { ask } from '../session/ask';
import { handleSearchNavigationWithFilterQueryString } from './catalogFilters';
import { openActivity } from './openActivity';
import { openSocialgroup } from './openSocialgroup';
import { openUnitOfCourse } from './openUnitOfCourse';

/** An address of the customer's portal, by its path below the portal's own. */
interface PortalTarget {
  matches: RegExp;
  /** Takes what the expression's group caught. */
  open: (found: string, path: string) => unknown;
}

/** Opens what the number stands for; an address without one opens nothing. */
const byNumber = (open: (id: number) => unknown) => (found: string) => {
  const id = Number.parseInt(found, 10);
  if (id) void open(id);
};

const openTab = (screen: string) => void NavigationService.navigate('Home', { screen });

const openList = (
  params: Pick<
    ParamsOf<'ObjectListAllItems'>,
    'screenTitle' | 'listId' | 'listType' | 'listTypeNumber'
  >,
) =>
  void NavigationService.navigate('ObjectListAllItems', {
    isPinnedList: false,
    fromMainScreen: false,
    ...params,
  });

async function openObjectList(listId: number): Promise<void> {
  const list = await ask(async () => {
    const reply = await getObjectListItemsForSeeAllSmallCards(listId);
    if (!reply.isSuccess) throw reply.error;
    return reply;
  });
  if (list)
    openList({
      screenTitle: list.title,
      listId: list.id,
      listType: 'objectList',
      listTypeNumber: 4,
    });
}

function openLearningPaths(): void {
  if (!areLearningPathsOpen()) return;
  openList({
    screenTitle: language.myLearningPaths,
    listId: null,
    listType: 'learningPaths',
    listTypeNumber: 7,
  });
}

/** The first that matches is opened. */
export const portalTargets: readonly PortalTarget[] = [
  { matches: /(?:[?&]activity=|^activity\/)([^&/]*)/, open: byNumber(openActivity) },
  { matches: /[?&]course=([^&]*)/, open: byNumber((id) => openUnitOfCourse(id)) },
  {
    matches: /^polls/,
    open: () =>
      isSocialGroupsClosed() ? openTab('Shared') : void NavigationService.navigate('SurveyList'),
  },
  { matches: /^social-groups\/group\/(.*)/, open: byNumber((id) => openSocialgroup(id)) },
  {
    matches: /^social-groups/,
    open: () =>
      isSocialGroupsClosed()
        ? void NavigationService.navigate('SocialgroupList')
        : openTab('Shared'),
  },
  { matches: /^courses/, open: () => openTab('Education') },
  { matches: /^catalog.*objectId=(\d+)/, open: byNumber(openObjectList) },
  {
    matches: /^catalog/,
    open: (_, path) => handleSearchNavigationWithFilterQueryString(path.split('?')[1]),
  },
  { matches: /^$/, open: () => openTab('MainScreen') },
  { matches: /^learning-path$/, open: openLearningPaths },
  {
    matches: /^learning-path-detail(?:\/([^/]*))?/,
    open: byNumber((id) => NavigationService.navigate('LearningPathDetail', { id })),
  },
];
