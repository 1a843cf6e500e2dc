import { routeAddQueryParamater } from './query';
import type { SocialgroupDetail } from './records';
import { restApi } from './rest';

export const getSocialgroupDetail = (groupID: number) =>
  restApi.get<SocialgroupDetail | null>(routeAddQueryParamater('socialgroups/group', { groupID }));
