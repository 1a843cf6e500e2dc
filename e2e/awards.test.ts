import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { enter } from './courses';
import { button, open, tabs } from './signIn';
import { playToEnd } from './videos';

flow('a finished course moves points, badges and the profile', {}, async (app) => {
  const { page } = app;
  const { record } = await enter(app, 1007, { isNewHere: true });
  await seen(page.getByRole('heading', { name: record.title }));
  await open(page, 'Awards', {});
  await seen(page.getByText(english.noBadgeText));
  await open(page, 'Profile', {});
  await seen(page.getByText(english.noCompletedCoursesYet));

  await open(page, 'ActivityDetail', { activityId: 1007 });
  await page.getByText('İlk Özet Tablom').last().tap();
  await playToEnd(page);
  await seen(page.getByRole('heading', { name: english.congratsUpper, exact: true }));
  await page.reload();
  await seen(tabs(page));

  await open(page, 'Awards', {});
  await seen(page.getByText('3 / 16'));
  await seen(page.getByText(`60 ${english.point}`));
  await button(page, 'Tamamlayan').tap();
  await seen(page.getByText('Eğitim bitir'));
  await page.goBack();
  await open(page, 'Profile', {});
  await seen(page.getByText(`${english.course}(s)`).first());
  await seen(page.getByText('100%'));
  await open(page, 'Leaderboards', {});
  await page.getByRole('tab', { name: 'Mentorlar' }).tap();
  await seen(page.getByText('60', { exact: true }).last());
});
