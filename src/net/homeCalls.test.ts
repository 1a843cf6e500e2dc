/*
 * Checks which requests the home, suggestion, search and profile calls send, and what they make of
 * the replies. The tables pair a call with the request it should cause, and testRequests goes
 * through them together. The later tests fill `bodies`, from which the replaced network answers by
 * address, then call the functions and compare the results. `bodies` is shared, so it is set back
 * before each test.
 */
import { noteRequests, testRequests, chooseServer, type RequestCase } from '@/testing/restRequests';
import * as collections from './collections';
import * as home from './homeLists';
import * as recommendations from './recommendations';
import * as search from './search';
import * as suggestions from './suggestions';
import * as users from './users';

/** The bodies by a part of their address; anything else fails. */
let bodies: Record<string, unknown> = {};

/**
 * The first entry whose key occurs in the address wins, so the order of the keys matters where two
 * of them fit. A body of null is still an answer, sent as the JSON text null; only undefined makes
 * the request fail.
 */
const arrived = noteRequests((address) => {
  const [, body] = Object.entries(bodies).find(([part]) => address.includes(part)) ?? [];
  return body === undefined ? undefined : JSON.stringify(body);
});

beforeEach(() => {
  // The empty key occurs in every address, so by default each request is answered with an empty
  // object.
  bodies = { '': {} };
});

const itemsOf = home.getObjectListItemsForSeeAllSmallCards;
/**
 * Where a row has two requests, the first is for a new server and the second for an old one. The
 * test without a network walks this table too, so a call listed here must answer a failure and not
 * reject. The rows for itemsOf show that an absent `pinned` and an empty keyword are left out of
 * the address, while `false` is sent and R&D becomes R%26D.
 */
const homeCalls: RequestCase[] = [
  [home.getShowcaseAnnouncements, 'GET v2.0 announcements/GetMainPageAnnouncementsForMobile'],
  [home.getPinnedLists, 'GET v2.0 objectlists?skip=0&take=5&pinned=true'],
  [home.getContinueWhereYouLeftOff, 'GET v2.0 activities?listType=6&skip=0&take=9'],
  [
    () => home.getSpecialSuggestions('HOME_PAGE'),
    'GET recommends/GetRecommendedObjects?skip=0&take=12&platform=MOBILE_APP&recPage=HOME_PAGE',
  ],
  [() => home.getUnpinnedLists(10), 'GET v2.0 objectlists?skip=10&take=10&pinned=false'],
  [home.getLinkList, 'GET v2.0 objectlists/links?skip=0&take=12'],
  [
    () => itemsOf(7),
    'GET ObjectLists/GetListObjects/7?objectId=7&skip=0&take=12',
    'GET objectlists/7?objectId=7&skip=0&take=12',
  ],
  [
    () => itemsOf(7, 12, 12, false, 'R&D'),
    'GET ObjectLists/GetListObjects/7?objectId=7&skip=12&take=12&pinned=false&keyword=R%26D',
    'GET objectlists/7?objectId=7&skip=12&take=12&pinned=false&keyword=R%26D',
  ],
  [home.getDailySessionsOfUser, 'GET v2.0 objectlists/GetDailySessionsOfUser'],
  [home.getLearningPaths, 'GET v2.0 learningpath/list?skip=0&take=12'],
  [() => home.getLearningPath(7), 'GET v2.0 learningpath/7'],
];

/**
 * A request is written as its method, the version if the call asks for one, the address, and the
 * body as JSON if there is one: recommendationView sends ["A","B"], followToSuggestionClick sends
 * null. In the first row of getSuggestionsOther a limit of 0 and an empty search are left out, but
 * an offset of 0 still goes out as skip=0.
 */
const suggestionCalls: RequestCase[] = [
  [suggestions.getSuggestionActivity, 'GET v2 activities/GetMostComplationRatedActivity'],
  [() => suggestions.recommendationView(['A', 'B']), 'PUT recommends/View ["A","B"]'],
  [
    () => suggestions.getActivitySuggestions(7, 37, 0, 2, 'CATALOG'),
    'GET recommends/GetRecommendedSimilarCourses?skip=0&take=2&referenceID=7&objectType=37&platform=MOBILE_APP&recPage=CATALOG',
  ],
  [
    () =>
      suggestions.followToSuggestionClick({
        platform: 'MOBILE_APP',
        recPage: 'HOME_PAGE',
        recommendID: 'a/b',
      }),
    'PUT v2 recommends/Click?platform=MOBILE_APP&recPage=HOME_PAGE&recommendID=a%2Fb null',
  ],
  [
    () => collections.getSuggestionDetailList(7),
    'GET app2 ObjectLists/GetListObjects/7?type=-2&skip=0&take=10&keyword=',
    'GET app2 ObjectLists?id=7&type=-2&skip=0&take=10&keyword=',
  ],
  [() => collections.getCollectionDetail(7), 'GET Collections?id=7'],
  [
    () => collections.getCollectionDetaiUnilList(7, '', 10, 10),
    'GET v2 collectionUnits?collectionID=7&skip=10&take=10&keyword=',
  ],
  [
    () => recommendations.getSuggestionsOther({ limit: 0, offset: 0, search: '', sortBy: 'x' }),
    'GET recommends/UserRecommendations?skip=0&sortBy=x',
  ],
  [
    () =>
      recommendations.getSuggestionsOther({
        ...{ sortDirection: 'ASC', sortBy: 'recommendedAt', search: 'a b', offset: 10, limit: 10 },
        ...{ activeTab: 'myRecommends', isMyRecommendations: true, recommendationSeen: true },
      }),
    'GET recommends/UserRecommendations?recommendationSeen=true&isMyRecommendations=true' +
      '&aActiveTab=myRecommends&take=10&skip=10&search=a%20b&sortBy=recommendedAt&sortDirection=ASC',
  ],
  [() => recommendations.removeRecommended(7), 'PUT recommends/status?status=3&recommendID=7'],
  [
    () => recommendations.removeRecommended(7, true),
    'PUT recommends/status?isMyRecommendations=true&status=3&recommendID=7',
  ],
  [
    () => recommendations.multipleRecommendedRemove([7, 8]),
    'PUT v2 recommends/BulkStatus?status=3&isMyRecommendations=true [7,8]',
  ],
];

/**
 * The keyword is encoded, but the filter is a ready piece of query that is appended as it stands,
 * brackets included. A null filter adds nothing. Categories are asked for with upperCategory=-1
 * when no category is given.
 */
const searchCalls: RequestCase[] = [
  [search.getAutoCompleteResults, 'GET v2.0 searchresults?skip=0&take=4&keyword='],
  [
    () => search.searchWithFilter(null, 4, 'iş güvenliği', 0, 10),
    'GET v2.0 courses/GetByCatalogFilter?keyword=i%C5%9F%20g%C3%BCvenli%C4%9Fi&skip=0&take=10&order=4',
    'GET v2.0 courses?keyword=i%C5%9F%20g%C3%BCvenli%C4%9Fi&skip=0&take=10&order=4',
  ],
  [
    () => search.searchWithFilter('&cf.Kinds[0].id=2', 4, '', 10, 10),
    'GET v2.0 courses/GetByCatalogFilter?keyword=&skip=10&take=10&order=4&cf.Kinds[0].id=2',
    'GET v2.0 courses?keyword=&skip=10&take=10&order=4&cf.Kinds[0].id=2',
  ],
  [search.getSearchFilters, 'GET v2.0 catalogFilters'],
  [() => search.getSearchFilters(3), 'GET v2.0 catalogFilters?upperCategory=3'],
  [search.getPopularSearch, 'GET v2.0 /searchResults/Popular'],
  [search.getCatalogCategories, 'GET v2.0 CatalogFilters/categories?upperCategory=-1'],
];

/**
 * The photo and the awards have different addresses on the two kinds of server; the other calls
 * use the same one on both.
 */
const profileCalls: RequestCase[] = [
  [() => users.getProfileInfo2(7), 'GET v2.0 /users/7?include=userAttributes'],
  [() => users.getCourseStats(7), 'GET v2.0 /users/coursestats?id=7'],
  [() => users.updateProfilePic(9), 'PUT /users/PutPhoto 9', 'PUT /users 9'],
  [users.getLeaderboards, 'GET /objectives'],
  [() => users.getAwards(7), 'GET /users/UserID/7', 'GET /users/7'],
  [users.getCongratzAwardNotification, 'GET gamification/calculate/'],
];

// A new table has to be spread in here as well, or its requests are not compared.
testRequests([...homeCalls, ...suggestionCalls, ...searchCalls, ...profileCalls]);

test('the home screen reads lists out of their replies', async () => {
  const objectItems = [{ id: 1, title: 'Tea' }];
  // Six entries, of which only Tea can be used: the others are no object, or lack an id or a
  // readable title. A title of one space counts as none.
  const sent = [null, {}, 'text', ...objectItems, { id: 2, title: {} }, { id: 3, title: ' ' }];
  bodies = {
    GetListObjects: { objectList: { id: 7, title: 'New', pinned: false, objectItems: sent } },
    GetRecommended: { objectList: { id: 3, objectItems: sent } },
    activities: { activityList: { activities: [null, { id: 5, title: 'Run' }] } },
    'objectlists/links': { objectLists: [null, { id: 8, objectItems: sent }, { id: 9 }] },
    'pinned=false': { objectLists: [null], meta: { numberOfPages: 3 } },
  };
  // `received` counts the six that came, not the one that was kept.
  expect(await itemsOf(7)).toMatchObject({
    ...{ isSuccess: true, data: objectItems },
    ...{ id: 7, title: 'New', received: 6 },
  });
  const replies = await Promise.all([
    home.getSpecialSuggestions('HOME_PAGE'),
    home.getContinueWhereYouLeftOff(),
    home.getLinkList(),
    home.getUnpinnedLists(),
  ]);
  // Three link lists came, but null and the list without items are dropped, so one is left and
  // `received` says 3. The single unpinned list was null, which leaves no data but keeps the page
  // count.
  expect(replies).toMatchObject([
    { isSuccess: true, data: objectItems, id: 3, received: 6 },
    { isSuccess: true, data: [{ id: 5 }] },
    { isSuccess: true, data: [{ id: 8, objectItems }], received: 3 },
    { isSuccess: true, data: [], numberOfPages: 3 },
  ]);
});

test('what nothing can be seen of or opened by is left out', async () => {
  bodies = {
    GetMainPage: [{ bannerUrl: null, body: '', redirectUrl: '/x' }, { foreword: 5 }],
    GetRecommended: {
      objectList: { objectItems: [{ title: 'Nowhere' }, { referenceID: '4', title: 2024 }] },
    },
    'learningpath/list': { LearningPaths: [{ ID: 1 }, { ID: '2', Title: 'Grow', Image: null }] },
  };
  const replies = await Promise.all([
    home.getShowcaseAnnouncements(),
    home.getSpecialSuggestions('HOME_PAGE'),
    home.getLearningPaths(),
  ]);
  // One entry of each pair remains. The first banner has only a redirect, the first suggestion
  // neither id nor referenceID, the first path no title. In those that remain, values take the
  // type of their field: foreword 5 becomes '5', referenceID '4' becomes 4.
  expect(replies).toMatchObject([
    { data: [{ foreword: '5' }] },
    { data: [{ referenceID: 4, title: '2024' }], received: 2 },
    { data: [{ ID: 2, Title: 'Grow' }], received: 2 },
  ]);
});

test('without a network the home lists say so, removals reject', async () => {
  // No key is left to match, so every request fails.
  bodies = {};
  for (const [call] of homeCalls)
    expect(await call()).toMatchObject({ isSuccess: false, error: { noInternet: true } });
  // Unlike the home lists, a removal passes its failure on, so its caller has to catch it.
  for (const removal of [
    recommendations.multipleRecommendedRemove([7]),
    recommendations.removeRecommended(7),
  ])
    await expect(removal).rejects.toMatchObject({ noInternet: true });
});

describe('in the course search of the catalogue', () => {
  const categories = [{ id: 3, title: 'Safety', Count: 2, lastCategoryLevel: true }];

  test('results have the names of the other search', async () => {
    bodies = {
      CatalogCourses: {
        CatalogCourseSearch: [{ Id: 5, Title: 'Excel', Activities: [] }],
        Meta: { total: 1 },
      },
    };
    // The second argument turns to the catalogue's course search, whose addresses begin with
    // CatalogCourse. It is set before the call because the address is chosen when the call is
    // made.
    chooseServer('new', true);
    // This filter has no leading &, unlike the one in the table above; the address gets exactly
    // one either way.
    const { data } = await search.searchWithFilter('ccf.Level[0].id=1', 4, 'x', 0, 10);
    expect(data).toMatchObject({ catalogSearch: [{ id: 5, title: 'Excel' }], meta: { total: 1 } });
    chooseServer('old', true);
    await search.searchWithFilter(null, 4, 'x', 0, 10);
    expect(arrived).toEqual([
      'GET v2.0 CatalogCourses/GetByCatalogFilter?keyword=x&skip=0&take=10&order=4&ccf.Level[0].id=1',
      'GET v2.0 CatalogCourses?keyword=x&skip=0&take=10&order=4',
    ]);
  });

  test('the categories come apart from the filters, and both are needed', async () => {
    chooseServer('new', true);
    // `categories` must stand first: the address CatalogCourseFilters/categories contains both
    // keys, and the filters would otherwise answer for the categories.
    bodies = {
      categories: { categories },
      CatalogCourseFilters: { Level: [null, { Id: 1, Title: 'New' }] },
    };
    const { data } = await search.getSearchFilters();
    expect(data).toMatchObject({ Categories: [{ count: 2 }], Level: [{ id: '1' }] });
    await search.getCatalogCategories();
    const request = 'GET v2.0 CatalogCourseFilters/categories?upperCategory=-1';
    // The categories are asked for twice: once by getSearchFilters, which joins them to the
    // filters, and once by getCatalogCategories.
    expect(arrived).toEqual(['GET v2.0 CatalogCourseFilters', request, request]);
    // The question mark lets this key match the filters but not CatalogCourseFilters/categories,
    // so only the categories fail, and the whole call rejects with them.
    bodies = { 'CatalogCourseFilters?': {} };
    await expect(search.getSearchFilters(3)).rejects.toMatchObject({ noInternet: true });
  });
});
