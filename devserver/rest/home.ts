/*
 * Provides the home screen with banners, lists of objects, links and the classes still to come. An
 * object list holds references, which itemFor turns into items for the person who asks; those that
 * give nothing drop out before any search or paging. Old and new servers have different addresses
 * for a single list, so answerList takes a function that reads the id and the rest is shared. The
 * pictures are served by the router itself, outside the user routes.
 */
import type { ObjectListItem, UpcomingSessionEntry } from '../../src/net/records';
import { bannerFile, bannersOf } from '../company/banners';
import { unitsIn, type Activity } from '../company/courses/model';
import { linkFile, linksOf } from '../company/links';
import type { ObjectList } from '../company/objectLists';
import { isOver } from '../learning/clock';
import { enrolmentOf } from '../learning/enrolments';
import { itemFor } from '../learning/objects';
import { file, json, text } from '../replies';
import type { Area } from '../router';
import { matches, pageOf } from './lists';
import { isOldServer, onNewServers, onOldServers, refusal, userRoutes, type Call } from './routes';

/** How many of its items a list brings along. */
const itemsInLists = 20;

/**
 * The last argument numbers the item by list and place: the second reference of list 3 gets 3 *
 * 1000 + 1 = 3001. The numbers of two lists can't meet while each has at most 1000 references.
 */
const itemsOf = (call: Call, { id, content }: ObjectList): ObjectListItem[] =>
  content.flatMap((reference, place) => itemFor(call, reference, id * 1000 + place) ?? []);

const listsOf = ({ world, company }: Call) => world.objectLists.get(company.code) ?? [];

function answerLists(call: Call) {
  // Without `pinned` in the query this is false, so the request gets the lists that aren't pinned.
  const wanted = call.request.query.get('pinned') === 'true';
  const found = listsOf(call).filter(({ pinned }) => pinned === wanted);
  const take = Number(call.request.query.get('take') ?? 10);
  const objectLists = pageOf(call, found).map((list) => ({
    ...{ id: list.id, title: list.title, pinned: list.pinned },
    objectItems: itemsOf(call, list).slice(0, itemsInLists),
  }));
  // Pages are counted over all the lists found: 25 of them with a take of 10 make 3 pages.
  return json({ objectLists, meta: { numberOfPages: Math.ceil(found.length / take) } });
}

const answerList = (readID: (call: Call) => string | null | undefined) => (call: Call) => {
  // The id is compared as text. A request without one reads null or undefined, matches no list and
  // gets the 404.
  const list = listsOf(call).find(({ id }) => String(id) === readID(call));
  if (!list) return refusal('No such list.', 404);
  const { id, title, pinned } = list;
  // Searches all items of the list and pages afterwards; the cut to itemsInLists applies only
  // where several lists are sent.
  const found = itemsOf(call, list).filter((item) => matches(call, item.title));
  return json({ objectList: { id, title, pinned, objectItems: pageOf(call, found) } });
};
const inPath = ({ request }: Call) => request.params.id;

function answerLinks(call: Call) {
  // Each link becomes a list of its own with a single entry, so the client can read links like
  // other object lists.
  const links = linksOf(call.company).map(({ id, title }) => ({
    ...{ id, title, pinned: false },
    objectItems: [itemFor(call, ['LINK', id], id)],
  }));
  return json({ objectLists: pageOf(call, links) });
}

/** The classes that somebody is registered for and that are not over. */
function sessionsIn(call: Call, activity: Activity) {
  const { world, person } = call;
  if (enrolmentOf(world, person, activity).state !== 'registered') return [];
  // Units without sessions add nothing. Those with sessions must have a course, since its fields
  // are read without a check.
  return unitsIn(activity.content).flatMap(({ record: { unitID, unitType, course, sessions } }) =>
    (sessions ?? [])
      .filter(({ endsOn }) => !isOver(world, endsOn))
      .map(
        ({ sessionNo, startsOn, endsOn }) =>
          ({
            ActivityID: activity.record.id,
            UnitID: unitID,
            UnitObjectID: course!.objectID!,
            UnitName: course!.title,
            ImageFileName: course!.largeImageFileName,
            SessionNumber: sessionNo,
            IsVirtualClass: unitType === -7,
            StartDate: startsOn,
            EndDate: endsOn,
          }) satisfies UpcomingSessionEntry,
      ),
  );
}

/** What the home screen is made of, but for activities and suggestions. */
export const home: Area = (router) => {
  const { get } = userRoutes(router);

  // The address is put in front only of a redirectUrl that has text; an empty or missing one is
  // passed on as it is.
  get('announcements/GetMainPageAnnouncementsForMobile', ({ company, address }) =>
    json(
      bannersOf(company).map(({ redirectUrl, ...banner }) => ({
        ...banner,
        redirectUrl: redirectUrl && address + redirectUrl,
      })),
    ),
  );

  const answerOldList = answerList(({ request }) => request.query.get('id'));
  // An old server asks for a single list at the same address, with its id in the query. Without an
  // id, or on a new server, the answer is the lists.
  get('objectlists', (call) =>
    isOldServer(call) && call.request.query.has('id') ? answerOldList(call) : answerLists(call),
  );
  get('objectlists/links', answerLinks);
  get('objectlists/:id', onOldServers(answerList(inPath)));
  get('objectlists/GetListObjects/:id', onNewServers(answerList(inPath)));
  // The sessions of all activities are joined first and then sorted, earliest first. They are
  // compared as text, which follows time only while the dates share a sortable format such as ISO.
  get('objectlists/GetDailySessionsOfUser', (call) =>
    json(
      (call.world.activities.get(call.company.code) ?? [])
        .flatMap((activity) => sessionsIn(call, activity))
        .sort((one, other) => one.StartDate.localeCompare(other.StartDate)),
    ),
  );

  const pictures = { banners: bannerFile, links: linkFile };
  // Makes one route for each folder, with its own way to find a picture. The name arrives without
  // its ".webp".
  for (const [folder, find] of Object.entries(pictures))
    router.get(`/:company/images/${folder}/:name.webp`, ({ params }) => {
      const picture = find(params.name);
      return picture ? file(picture) : text('No such picture.', 404);
    });
};
