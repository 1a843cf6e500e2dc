import { ownUserID, sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { setUserInfo } from '@/core/store/userInfo';
import { appendJPGToUrlIfAbsent, getEncryptedPhotoURL } from '@/core/text';
import type { CurrentUserRecord, ProfileRecord } from '@/net/records';
import { getCourseStats, getProfileInfo2 } from '@/net/users';

const userID = () => ownUserID(store.getState())!;

async function keepUser({ user }: ProfileRecord, owner?: string): Promise<CurrentUserRecord> {
  if (!user) throw new Error('The profile has no user.');
  const address = await getEncryptedPhotoURL(user);
  const PhotoURL = address && appendJPGToUrlIfAbsent(address);
  // What the sign-in learned of their rights isn't in this reply.
  const known = store.getState().userInfo.user;
  const whole = { ...known, ...user, PhotoURL };
  if (owner === sessionOwner()) store.dispatch(setUserInfo({ user: whole, badges: [] }));
  return whole;
}

export async function reloadUser(): Promise<CurrentUserRecord> {
  const owner = sessionOwner();
  return keepUser(await getProfileInfo2(userID()), owner);
}

export async function loadStatistics() {
  const owner = sessionOwner();
  const profile = await getProfileInfo2(userID());
  const { CourseStats: allTimes, YearlyCourseStats: thisYear } = await getCourseStats(userID());
  if (!allTimes || !thisYear) throw new Error('The statistics are missing.');
  await keepUser(profile, owner);
  return { allTimes, thisYear };
}
