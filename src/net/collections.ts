import { backendVersionIsOld } from '@/core/rules/switches';
import { shortVersion2 } from './calls';
import { routeAddQueryParamater } from './query';
import { collectionRecord, objectListItem } from './records/home';
import { listedUnit } from './records/unit';
import { restApi } from './rest';
import { always, number, page, readAs, record, within } from './schema';

const allTypes = -2;

const listReply = record({ objectList: always(record({ objectItems: page(objectListItem) })) });

/** A page of a list's items as the list's own screen shows them. */
export function getSuggestionDetailList(
  listId: number,
  keyword = '',
  take = 10,
  skip = 0,
  type = allTypes,
) {
  const query = { type, skip, take, keyword };
  const route = backendVersionIsOld()
    ? routeAddQueryParamater('ObjectLists', { id: listId, ...query })
    : routeAddQueryParamater(`ObjectLists/GetListObjects/${encodeURIComponent(listId)}`, query);
  return readAs(listReply, restApi.get(route, { headers: { 'Mobile-App': '2' } }));
}

export const getCollectionDetail = (collectionId: number) =>
  readAs(
    record({ collection: within(collectionRecord) }),
    restApi.get(routeAddQueryParamater('Collections', { id: collectionId })),
  );

const unitsReply = record({
  collectionUnits: page(listedUnit),
  meta: always(record({ total: number })),
});

export const getCollectionDetaiUnilList = (
  collectionID: number,
  keyword: string,
  skip: number,
  take: number,
) =>
  readAs(
    unitsReply,
    restApi.get(
      routeAddQueryParamater('collectionUnits', { collectionID, skip, take, keyword }),
      shortVersion2,
    ),
  );
