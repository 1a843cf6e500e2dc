import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, open, signIn } from './signIn';

flow('somebody finds themselves among thousands, and sees who leads', {}, async (app) => {
  const { page, server } = app;
  const person = addReader(server, { userName: 'Defne', userSurname: 'Uzun' });
  await signIn(page, person);
  await open(page, 'Leaderboards', {});
  await seen(page.getByText('Yılın Öğrenenleri'));
  await page.getByRole('tab', { name: 'Güvenlik Elçileri' }).tap();
  await seen(page.getByText('Defne Uzun').first());
  await page.getByRole('tab', { name: 'Yılın Öğrenenleri' }).tap();
  await page
    .getByRole('button', { name: /Ayşe Yılmaz/ })
    .first()
    .tap();
  await seen(page.getByRole('button', { name: english.follow, exact: true }));
  await seen(page.getByText(`4200 ${english.point}`));
});
