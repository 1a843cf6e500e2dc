import type { AnnouncementRecord } from '@/net/records';
import { sliceReducer } from './slice';

export interface ActivityAnnouncementState {
  announcements: AnnouncementRecord[];
}

export const setActivityAnnouncements = (data: AnnouncementRecord[]) =>
  ({ type: 'SETACTIVITYANNOUNCEMENTS', data }) as const;
export const deleteActivityAnnouncement = (id: number | string) =>
  ({ type: 'DELETEACTIVITYANNOUNCEMENT', id }) as const;

type Actions = ReturnType<typeof setActivityAnnouncements | typeof deleteActivityAnnouncement>;

export const activityAnnouncement = sliceReducer<ActivityAnnouncementState, Actions>(
  { announcements: [] },
  {
    SETACTIVITYANNOUNCEMENTS: (state, { data }) => ({ ...state, announcements: data }),
    DELETEACTIVITYANNOUNCEMENT: (state, { id }) => {
      // Ids out of links and messages are texts.
      const index = state.announcements.findIndex((entry) => String(entry.id) === String(id));
      if (index < 0) return state;
      return { ...state, announcements: state.announcements.filter((_, place) => place !== index) };
    },
  },
);
