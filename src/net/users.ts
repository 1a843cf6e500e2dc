import { backendVersionIsOld } from '@/core/session/switches';
import { store } from '@/core/store';
import { setBottomMenuItems, setOtherMenuItems } from '@/core/store/bottomAndOtherMenuItems';
import { dataOf, version2 } from './calls';
import { routeAddQueryParamater } from './query';
import type {
  CourseStats,
  CurrentUserRecord,
  Leaderboard,
  MenuLogItem,
  ServerRecord,
} from './records';
import { recordsOf } from './recordsOf';
import { restApi } from './rest';

interface UserReply {
  user: CurrentUserRecord;
  badges?: ServerRecord[];
}

/** A user with the badges that they have earned. */
export const getAwards = (userID: number) =>
  restApi.get<UserReply>(
    (backendVersionIsOld() ? '/users/' : '/users/UserID/') + encodeURIComponent(userID),
  );

export async function getUser(userID: number): Promise<UserReply> {
  try {
    return (await getAwards(userID)).data;
  } catch {
    throw false;
  }
}

export interface ProfileRecord {
  user?: CurrentUserRecord;
  userAttributes?: unknown;
  courseStats?: unknown;
  yearlyCourseStats?: unknown;
  isAdmin: boolean;
  formCode?: unknown;
  isManager: boolean;
}

/** The profile of a user, with the statistics that the home screen and the profile show. */
export const getProfileInfo2 = (userID: number) =>
  dataOf(
    restApi.get<ProfileRecord>(
      `/users/${encodeURIComponent(userID)}?include=userAttributes`,
      version2,
    ),
  );

export const getCourseStats = (userID: number) =>
  dataOf(
    restApi.get<{ CourseStats?: CourseStats | null; YearlyCourseStats?: CourseStats | null }>(
      routeAddQueryParamater('/users/coursestats', { id: userID }),
      version2,
    ),
  );

/** Takes the id of the uploaded picture. */
export const updateProfilePic = (fileId: number | string) =>
  dataOf(
    restApi.put<{ isSuccess: boolean }>(
      backendVersionIsOld() ? '/users' : '/users/PutPhoto',
      fileId,
    ),
  );

export const getLeaderboards = () =>
  restApi.get<{ objectives?: Leaderboard[] | null }>('/objectives');

const bottomRoutes = ['MainScreen', 'Education', 'Search', 'SurveyBottom', 'SocialGroup', 'Other'];

/** The ids by which the server's logs know the menus; they are asked for once. */
export async function getMenuItems() {
  const { bottomMenuItems, otherMenuItems } = store.getState().bottomAndOtherMenuItems;
  if (bottomMenuItems.length > 0 && otherMenuItems.length > 0) return undefined;
  try {
    const { data } = await restApi.get<MenuLogItem[] | null>(
      'users/GetMenuObjectIDForLogEvent',
      version2,
    );
    const isBottom = ({ Route }: MenuLogItem) => bottomRoutes.includes(Route);
    const all = recordsOf(data);
    const items = {
      bottomMenuItems: all.filter(isBottom),
      otherMenuItems: all.filter((item) => !isBottom(item)),
    };
    store.dispatch(setBottomMenuItems(items.bottomMenuItems));
    store.dispatch(setOtherMenuItems(items.otherMenuItems));
    return items;
  } catch {
    return undefined;
  }
}

/** Awards that were earned and not yet shown; the server hands each out once. */
export const getCongratzAwardNotification = () =>
  restApi.get<ServerRecord[]>('gamification/calculate/');
