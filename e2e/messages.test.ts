import assert from 'node:assert/strict';
import { pushesOfEveryType } from '../devserver/company/news';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { opens } from './screens';
import { addReader, open, signIn } from './signIn';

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
