import { backendVersionIsOld } from '@/core/session/switches';
import { wholeUnits } from './activityRecords';
import { readReply, shortVersion2 } from './calls';
import { wholeItems } from './homeRecords';
import { routeAddQueryParamater } from './query';
import type { CollectionRecord, ObjectListRecord, UnitRecord } from './records';
import { countOf } from './recordsOf';
import { restApi } from './rest';

const allTypes = -2;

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
  return readReply(
    restApi.get<{ objectList?: ObjectListRecord | null }>(route, {
      headers: { 'Mobile-App': '2' },
    }),
    (body) => {
      const items = body?.objectList?.objectItems;
      return {
        objectList: { ...body?.objectList, objectItems: wholeItems(items) },
        received: countOf(items),
      };
    },
  );
}

export const getCollectionDetail = (collectionId: number) =>
  restApi.get<{ collection?: CollectionRecord | null }>(
    routeAddQueryParamater('Collections', { id: collectionId }),
  );

export const getCollectionDetaiUnilList = (
  collectionID: number,
  keyword: string,
  skip: number,
  take: number,
) =>
  readReply(
    restApi.get<{ collectionUnits?: UnitRecord[] | null; meta?: { total?: number } | null }>(
      routeAddQueryParamater('collectionUnits', { collectionID, skip, take, keyword }),
      shortVersion2,
    ),
    (body) => ({
      collectionUnits: wholeUnits(body?.collectionUnits),
      received: countOf(body?.collectionUnits),
      meta: body?.meta,
    }),
  );
