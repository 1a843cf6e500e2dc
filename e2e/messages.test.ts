import assert from 'node:assert/strict';
import { pushesOfEveryType } from '../devserver/company/news';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { opens } from './screens';
import { addReader, button, enterApp, open, signIn } from './signIn';

/** By push type; the others stay on the list. */
const targets: Record<number, string> = {
  ...Object.fromEntries([0, 1, 3, 4, 6, 10, 12, 15].map((type) => [type, 'ActivityDetail'])),
  ...{ 7: 'SocialgroupContent', 8: 'SocialgroupContent', 16: 'SocialgroupContent' },
  ...{ 9: 'Shared', 11: 'SurveyDetail', 13: 'SurveyList', 17: 'CommentsMain', 18: 'CommentsMain' },
};

flow('each notification opens its target and is read', {}, async ({ page, server }) => {
  const person = addReader(server);
  const pushes = pushesOfEveryType().map((push) =>
    server.world.notify({ ...push, groupName: `Type ${push.pushType}.`, userID: person.userID }),
  );
  await signIn(page, person);
  for (const push of pushes) {
    await open(page, 'Notifications', {});
    const row = page.getByRole('button').filter({ hasText: push.groupName });
    await row.scrollIntoViewIfNeeded();
    await seen(row);
    await row.tap();
    await opens(page, targets[push.pushType] ?? 'Notifications', push);
    await eventually(() => assert.ok(push.isSeen, `${push.groupName} is not reported`));
    await open(page, 'Home', { screen: 'MainScreen' });
    await opens(page, 'MainScreen', 'the way back');
  }
});

flow('what must be read holds the user until all of it is confirmed', {}, async (app) => {
  const { page, server } = app;
  const person = addReader(server);
  const { compulsoryAnnouncements } = server.world;
  compulsoryAnnouncements.forEach(({ userIDs }) => userIDs.push(person.userID));
  await enterApp(page, person);
  for (const { name, mustApprove } of compulsoryAnnouncements) {
    await seen(page.getByText(name));
    await page.keyboard.press('Escape');
    await page.goBack();
    await seen(page.getByText(name));
    await button(page, mustApprove ? english.iReadAndConfirmed : english.ok).tap();
  }
  await opens(page, 'MainScreen', 'the last one');
});

flow('an announcement stays confirmed, one put off comes again', {}, async ({ page, server }) => {
  const person = addReader(server);
  const chain = server.world.announcements.filter(({ activityID }) => activityID !== null);
  chain.forEach(({ userIDs }) => userIDs?.push(person.userID));
  await signIn(page, person);
  const [first, second, third] = chain.map(({ title }) => page.getByText(title));
  const openActivity = () => open(page, 'ActivityDetail', { activityId: 1001, headerShown: true });
  await openActivity();
  await seen(first!);
  await button(page, english.cancel).tap();
  await seen(second!);
  await button(page, english.ok).tap();
  await seen(third!);
  await button(page, english.cancel).tap();
  await opens(page, 'ActivityDetail', 'the last one');

  await open(page, 'Announcements', {});
  await page.getByText('Yeni vardiya düzeni').tap();
  await button(page, english.iReadAndConfirmed).tap();
  await seen(page.getByTestId('approved'));
  await page.reload();
  await opens(page, 'MainScreen', 'a new start');
  await open(page, 'Announcements', {});
  await seen(page.getByTestId('approved'));
  await openActivity();
  await seen(first!);
  await button(page, english.cancel).tap();
  await seen(third!);
});
