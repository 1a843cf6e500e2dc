/*
 * Leads from a section to the screen with its whole list. The table decides the way: a type with a
 * name there opens the shared list screen, any other the Education tab. Learning paths are also
 * logged before the screen changes.
 */
import { LogPagesEnumaration, MainScreenListType, SpecialListLogEnum } from '@/core/enumerations';
import { NavigationService, type ParamsOf } from '@/core/navigation';
import { sendClickUserLog } from '@/net/usageLogs';
import type { Section } from './sectionRules';

const { pinnedLists, unpinnedLists, learningPaths, specialForYou, linksList } = MainScreenListType;

/** The names that the screen of whole lists knows them by. */
const listNames: Partial<Record<number, ParamsOf<'ObjectListAllItems'>['listType']>> = {
  [pinnedLists]: 'objectList',
  [unpinnedLists]: 'objectList',
  [learningPaths]: 'learningPaths',
  [specialForYou]: 'specialForYou',
  [linksList]: 'linkList',
};

/** Opens the whole of the list that a section shows the beginning of. */
export function openAll({ type, id, title }: Section): void {
  const listType = listNames[type];
  // Courses to continue take this way, for example.
  if (!listType) return void NavigationService.navigate('Home', { screen: 'Education' });
  if (type === learningPaths)
    sendClickUserLog({
      SpecialList: SpecialListLogEnum.Ogrenme_Yollarim,
      ObjectID: -3,
      Page: LogPagesEnumaration.AnaSayfa,
    });
  // Pinned and unpinned lists share one name, so `isPinnedList` tells them apart, and only they
  // need an id to say which list is meant.
  void NavigationService.navigate('ObjectListAllItems', {
    screenTitle: title,
    listType,
    listId: listType === 'objectList' ? id : undefined,
    isPinnedList: type === pinnedLists,
    listTypeNumber: type,
    fromMainScreen: true,
  });
}
