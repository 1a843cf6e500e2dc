import { useEffect } from 'react';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useLeave } from '@/core/navigation/useLeave';
import { isActivityBetween } from '@/core/rules';
import { perform } from '@/core/session/ask';
import { store, useAppSelector } from '@/core/store';
import { setAnnouncements } from '@/core/store/settings';
import { actuatedNormalize } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { readAndConfirmAnnouncement } from '@/net/notifications';
import { gaSendView } from '@/net/usageLogs';
import type { AnnouncementRecord } from '@/net/records';
import { bringTo } from '@/net/repeats';
import { NewsTabs } from '../NewsTabs';
import { useStoredList } from '../useStoredList';
import { AnnouncementComponent } from './AnnouncementComponent';
import { loadAnnouncements } from './loadAnnouncements';

const listed = (id: number) =>
  store.getState().settings.announcements.find((entry) => entry.id === id);

/** The list is back before the server has answered. */
async function confirm({ id }: AnnouncementRecord): Promise<void> {
  void NavigationService.navigate('Announcements');
  const confirmOnce = () =>
    bringTo(
      () => readAndConfirmAnnouncement(id),
      async () => {
        await loadAnnouncements(() => true);
        return Boolean(listed(id)?.approved);
      },
    );
  const isDone = await perform(confirmOnce, undefined, { isQuiet: true });
  if (!isDone) return;
  const { announcements } = store.getState().settings;
  store.dispatch(
    setAnnouncements(
      announcements.map((entry) => (entry.id === id ? { ...entry, approved: true } : entry)),
    ),
  );
}

const open = (item: AnnouncementRecord) =>
  void NavigationService.navigate('Announcement', {
    item,
    willBeBackIcon: true,
    readAndConfirmAnnouncement: () => void confirm(item),
  });

export default function Announcements() {
  const language = useLanguage();
  const { isHere } = useLeave();
  const stored = useAppSelector(({ settings }) => settings.announcements);
  const list = useStoredList(stored, () => loadAnnouncements(isHere));
  const { refresh } = list;
  useHeader({ title: language.announcements, titleSize: actuatedNormalize(26) });
  useEffect(() => {
    gaSendView('Announcements');
    void refresh();
  }, [refresh]);

  const emptyText = language.noNewAnnouncement;
  return (
    <NewsTabs<AnnouncementRecord>
      list={list}
      tabs={[
        {
          name: language.active,
          has: ({ startDate, endDate }) => isActivityBetween(startDate, endDate),
          emptyText,
        },
        { name: language.all1, has: () => true, emptyText },
        { name: language.confirmed, has: ({ approved }) => Boolean(approved), emptyText },
      ]}
      icon={require('@assets/images/flagIcon.png')}
      idOf={({ id }) => id}
      renderItem={(item) => <AnnouncementComponent item={item} onTouchAnnouncement={open} />}
    />
  );
}
