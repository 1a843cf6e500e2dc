import { backendVersionIsOld } from '@/core/rules/switches';
import { store } from '@/core/store';
import { setBottomMenuItems, setOtherMenuItems } from '@/core/store/bottomAndOtherMenuItems';
import { answer } from './answers';
import { dataOf, version2 } from './calls';
import { routeAddQueryParamater } from './query';
import type { MenuLogItem } from './records';
import {
  award,
  courseStats,
  currentUser,
  leaderboard,
  menuLogItem,
  profile,
} from './records/profile';
import { restApi } from './rest';
import { anything, list, needed, readAs, record, within, type RecordOf } from './schema';

const userReply = record({ user: needed(within(currentUser)), badges: list(anything) });

/** A user with the badges that they have earned. */
export const getAwards = (userID: number) =>
  restApi.get((backendVersionIsOld() ? '/users/' : '/users/UserID/') + encodeURIComponent(userID));

export async function getUser(userID: number): Promise<RecordOf<typeof userReply>> {
  try {
    return (await readAs(userReply, getAwards(userID))).data;
  } catch {
    throw false;
  }
}

/** The profile of a user, with the statistics that the home screen and the profile show. */
export const getProfileInfo2 = (userID: number) =>
  dataOf(
    readAs(
      profile,
      restApi.get(`/users/${encodeURIComponent(userID)}?include=userAttributes`, version2),
    ),
  );

const allStats = record({
  CourseStats: within(courseStats),
  YearlyCourseStats: within(courseStats),
});

export const getCourseStats = (userID: number) =>
  dataOf(
    readAs(
      allStats,
      restApi.get(routeAddQueryParamater('/users/coursestats', { id: userID }), version2),
    ),
  );

/** Takes the id of the uploaded picture. */
export const updateProfilePic = (fileId: number | string) =>
  dataOf(readAs(answer, restApi.put(backendVersionIsOld() ? '/users' : '/users/PutPhoto', fileId)));

export const getLeaderboards = () =>
  dataOf(readAs(record({ objectives: list(leaderboard) }), restApi.get('/objectives')));

const bottomRoutes = ['MainScreen', 'Education', 'Search', 'SurveyBottom', 'SocialGroup', 'Other'];

/** The ids by which the server's logs know the menus; they are asked for once. */
export async function getMenuItems(): Promise<void> {
  const { bottomMenuItems, otherMenuItems } = store.getState().bottomAndOtherMenuItems;
  if (bottomMenuItems.length > 0 && otherMenuItems.length > 0) return;
  const { data } = await readAs(
    list(menuLogItem),
    restApi.get('users/GetMenuObjectIDForLogEvent', version2),
  );
  const isBottom = ({ Route }: MenuLogItem) => bottomRoutes.includes(Route);
  store.dispatch(setBottomMenuItems(data.filter(isBottom)));
  store.dispatch(setOtherMenuItems(data.filter((item) => !isBottom(item))));
}

/** Awards that were earned and not yet shown; the server hands each out once. */
export const getCongratzAwardNotification = () =>
  readAs(list(award), restApi.get('gamification/calculate/'));
