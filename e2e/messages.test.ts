import assert from 'node:assert/strict';
import { pushesOfEveryType } from '../devserver/company/news';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { addReader, button, signIn, tabs } from './signIn';

/** By push type; the others stay on the list. */
const targets: Record<number, string> = {
  ...Object.fromEntries([0, 1, 3, 4, 6, 10, 12, 15, 17].map((type) => [type, 'ActivityDetail'])),
  ...{ 7: 'SocialgroupContent', 8: 'SocialgroupContent', 16: 'SocialgroupContent' },
  ...{ 9: 'Shared', 11: 'SurveyDetail', 13: 'SurveyList', 18: 'UnitDetail' },
};

flow('each notification opens its target and is read', {}, async ({ page, server }) => {
  const person = addReader(server);
  const pushes = pushesOfEveryType().map((push) =>
    server.world.notify({ ...push, groupName: `Type ${push.pushType}.`, userID: person.userID }),
  );
  await signIn(page, person);
  for (const { pushType, groupName, pushUniqueID } of pushes) {
    await button(page, english.notifications).first().tap();
    const row = page.getByRole('button', { name: groupName });
    await row.scrollIntoViewIfNeeded();
    await seen(row);
    await row.tap();
    const target = targets[pushType] ?? 'Notifications';
    await page.waitForFunction(
      (name) =>
        (
          globalThis as unknown as { app: { NavigationService: { getActiveScreen(): string } } }
        ).app.NavigationService.getActiveScreen() === name ||
        name === 'UnitDetail' && false,
      target,
    );
    await eventually(() =>
      assert.ok(server.world.notifications.find((sent) => sent.pushUniqueID === pushUniqueID)?.isSeen),
    );
    await page.evaluate(() =>
      (
        globalThis as unknown as {
          app: { NavigationService: { navigate(name: string, params: object): void } };
        }
      ).app.NavigationService.navigate('Home', { screen: 'MainScreen' }),
    );
    await seen(tabs(page));
  }
});
