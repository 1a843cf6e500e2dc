import { MainScreenListType, whereASimilarEducationalSuggestionsIsMade } from '@/core/enumerations';
import type { Page } from '@/core/ui/usePages';
import {
  getContinueWhereYouLeftOff,
  getDailySessionsOfUser,
  getLearningPaths,
  getLinkList,
  getObjectListItemsForSeeAllSmallCards,
  getPinnedLists,
  getShowcaseAnnouncements,
  getSpecialSuggestions,
  getUnpinnedLists,
} from '@/net/homeLists';
import type { ObjectListRecord } from '@/net/records';
import { isOn, type Section } from './sections/sectionRules';

const {
  showcaseAnnouncements,
  pinnedLists,
  continueWhereYouLeftOff,
  specialForYou,
  unpinnedLists,
  linksList,
  upcomingSessions,
  learningPaths,
} = MainScreenListType;

/** A section that there is only one of needs no id of the server's. */
const section = (type: number, data: unknown[], title = '', id = type): Section[] =>
  data.length > 0 ? [{ type, id, data, title }] : [];
const sectionsOfLists = (type: number, lists: readonly ObjectListRecord[]): Section[] =>
  lists.flatMap(({ id, objectItems, title }) => section(type, objectItems, title, id));

/** What a request brought; undefined when it failed. */
type Loaded = Promise<Section[] | undefined>;

const loaders: Record<number, () => Loaded> = {
  async [showcaseAnnouncements]() {
    const reply = await getShowcaseAnnouncements();
    return reply.isSuccess ? section(showcaseAnnouncements, reply.data) : undefined;
  },
  async [upcomingSessions]() {
    const reply = await getDailySessionsOfUser();
    if (!reply.isSuccess) return undefined;
    return section(upcomingSessions, reply.data);
  },
  async [pinnedLists]() {
    const reply = await getPinnedLists();
    return reply.isSuccess ? sectionsOfLists(pinnedLists, reply.data) : undefined;
  },
  async [learningPaths]() {
    const reply = await getLearningPaths(0, 12);
    if (!reply.isSuccess) return undefined;
    return section(learningPaths, reply.data);
  },
  async [continueWhereYouLeftOff]() {
    const reply = await getContinueWhereYouLeftOff();
    if (!reply.isSuccess) return undefined;
    return section(continueWhereYouLeftOff, reply.data);
  },
  async [specialForYou]() {
    const page = await whereASimilarEducationalSuggestionsIsMade(5);
    const reply = await getSpecialSuggestions(page, 0, 12);
    if (!reply.isSuccess) return undefined;
    return section(specialForYou, reply.data, '', reply.id);
  },
  async [linksList]() {
    const reply = await getLinkList();
    return reply.isSuccess ? section(linksList, reply.data) : undefined;
  },
};

const load = async (type: number): Loaded => (isOn(type) ? loaders[type]!() : undefined);

/** Where the next page of unpinned lists begins, and what comes after the last. */
interface Rest {
  skip: number;
  links: Section[];
}

const take = 10;

interface ListsPage {
  /** Missing when the request failed: the same page is then the next one again. */
  lists?: Section[];
  failure?: unknown;
  next?: number;
}

async function loadLists(skip: number): Promise<ListsPage> {
  const reply = await getUnpinnedLists(skip, take);
  if (!reply.isSuccess) return { failure: reply.error, next: skip };
  const next = skip + take < take * reply.numberOfPages ? skip + take : undefined;
  const lists = sectionsOfLists(unpinnedLists, reply.data);
  // A page that shows nothing would be the last that the user scrolls to.
  return lists.length === 0 && next !== undefined ? loadLists(next) : { lists, next };
}

/** The links follow the last list; they don't wait for lists that couldn't be loaded. */
function pageOf({ lists, next }: ListsPage, links: Section[]) {
  const isEnd = next === undefined;
  return {
    items: [...(lists ?? []), ...(isEnd || !lists ? links : [])],
    next: isEnd ? undefined : { skip: next, links },
  };
}

const firstSections = [
  showcaseAnnouncements,
  upcomingSessions,
  pinnedLists,
  learningPaths,
  continueWhereYouLeftOff,
  specialForYou,
];

/** The whole home screen up to the first unpinned lists, then page by page the others. */
export async function loadHome(from?: Rest): Promise<Page<Section, Rest>> {
  if (from) return pageOf(await loadLists(from.skip), from.links);
  const [unpinned, links, ...first] = await Promise.all([
    loadLists(0),
    load(linksList),
    ...firstSections.map(load),
  ]);
  // Without any answer, each request has failed for the same reason.
  if (![unpinned.lists, links, ...first].some(Boolean)) throw unpinned.failure;
  const { items, next } = pageOf(unpinned, links ?? []);
  return { items: [...first.flatMap((loaded) => loaded ?? []), ...items], next };
}

/** The items of a section as they are now; undefined when they couldn't be loaded. */
export async function loadItems({ type, id }: Section): Promise<unknown[] | undefined> {
  if (type === pinnedLists || type === unpinnedLists) {
    const isPinned = type === pinnedLists;
    const reply = await getObjectListItemsForSeeAllSmallCards(id, 0, 12, isPinned);
    return reply.isSuccess ? reply.data : undefined;
  }
  const loaded = await load(type);
  return loaded && (loaded[0]?.data ?? []);
}
