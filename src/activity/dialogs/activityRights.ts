/*
 * Decides whether an activity may be recommended or assigned to a team. Both answers join a
 * general switch with the activity's own flag, and are worked out at the call without subscribing
 * to the store.
 */
import dayjs from 'dayjs';
import { areRecommendationsOpen, isAssigningOpen } from '@/core/rules/switches';
import { store } from '@/core/store';
import type { ActivityRecord } from '@/net/records';

/**
 * Fields may be absent: without the flag the answer is no, and without an end the activity doesn't
 * count as over.
 */
type Activity = Partial<ActivityRecord>;

export const canUserRecommendActivity = ({ canRecommendActivity }: Activity): boolean =>
  areRecommendationsOpen() && Boolean(canRecommendActivity);

/** An end that is written as no date counts as past here. */
export const showAssignCourseToMyTeamButton = ({
  canRecommendActivity,
  endDate,
}: Activity): boolean =>
  isAssigningOpen() &&
  Boolean(store.getState().userInfo.user.isManager) &&
  Boolean(canRecommendActivity) &&
  !(endDate && dayjs(endDate).isBefore(dayjs()));
