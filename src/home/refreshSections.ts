import { MainScreenListType } from '@/core/enumerations';
import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { setIdOfTheContentThatNeedsToBeUpdated, setLists } from '@/core/store/objectLists';
import { loadItems } from './loadSections';
import type { PressedItemInfo } from './pressedItem';
import { holdsContent, isSame, type Section } from './sections/sectionRules';

const sectionsNow = () => store.getState().objectLists.lists;

/** Loads the items of some sections anew; one that fails stays as it is. */
async function reload(sections: readonly Section[], keepsTime: boolean): Promise<void> {
  const owner = sessionOwner();
  const replies = await Promise.all(
    sections.map(async (section) => ({ section, data: await loadItems(section) })),
  );
  const fresh = replies.filter(({ data }) => data !== undefined);
  // The user may have left meanwhile.
  if (fresh.length === 0 || owner !== sessionOwner()) return;
  // Into what is shown now: it may have grown since the request.
  const lists = sectionsNow().map((shown) => {
    const data = fresh.find(({ section }) => isSame(section, shown))?.data;
    return data ? { ...shown, data } : shown;
  });
  store.dispatch(setLists(lists, keepsTime));
}

/** For one that couldn't be shown. */
export const reloadSection = (section: Section) => reload([section], true);

/** The cards that tell how far the user is. */
export const refreshProgress = () =>
  reload(
    sectionsNow().filter(({ type }) => type === MainScreenListType.continueWhereYouLeftOff),
    true,
  );

/** What a press may have changed: its own section, and others that show the same content. */
export async function refreshPressed(info: PressedItemInfo): Promise<void> {
  const { listType: type, listId: id, contentId } = info;
  const isPressed = (section: Section) => isSame(section, { type, id });
  const alike =
    contentId === undefined
      ? []
      : sectionsNow().filter(
          (section) => !isPressed(section) && holdsContent(section, [contentId]),
        );
  await Promise.all([
    reload(sectionsNow().filter(isPressed), false),
    alike.length > 0 && reload(alike, true),
  ]);
}

/** Other screens mark what they have shown; marks that no section knows stay for the next load. */
export async function refreshContent(ids: readonly number[]): Promise<void> {
  const sections = sectionsNow().filter((section) => holdsContent(section, ids));
  if (sections.length === 0) return;
  store.dispatch(setIdOfTheContentThatNeedsToBeUpdated(null));
  await reload(sections, true);
}
