import assert from 'node:assert/strict';
import { sessionCode } from '../devserver/sessionCodes';
import { english } from '../src/l10n/english';
import { flow, seen, type App } from './app';
import { filmOf } from './film';
import { browserOptions } from './phone';
import { addReader, button, open, signIn } from './signIn';

const [firstAid, classroom] = [1003, 2003001];
const meeting = {
  ActivityID: firstAid,
  UnitID: classroom,
  SessionID: 2,
  ActivityName: 'First Aid',
};
browserOptions.push(...filmOf(sessionCode(meeting)));

/** A participant at the home screen, and the check-ins that arrive from them. */
async function enter({ page, server }: App) {
  const person = addReader(server);
  await signIn(page, person);
  return {
    checkIns: () =>
      server
        .arrived('/*/sessions')
        .filter(({ method }) => method === 'PUT')
        .map(({ query }) => query),
  };
}

const checkIn = { activityID: String(firstAid), unitID: String(classroom), sessionNo: '2' };
const geolocation = { latitude: 36.8, longitude: 34.625 };

flow(
  'who is at the door checks in by a button, with the place',
  { geolocation, permissions: ['geolocation'] },
  async (app) => {
    const { page } = app;
    const { checkIns } = await enter(app);
    await open(page, 'ActivityDetail', { activityId: firstAid });
    await button(page, english.cameToPlace).tap();
    await button(page, english.cameToPlace).waitFor({ state: 'detached' });
    assert.deepEqual(checkIns(), [{ ...checkIn, locationInfo: '36.8,34.625' }]);
    await button(page, english.allSessions).tap();
    const attended = page.getByRole('button', { name: english.attendedSession });
    await seen(attended.nth(1));
  },
);

flow(
  'who keeps their place to themselves checks in all the same',
  { permissions: [] },
  async (app) => {
    const { page } = app;
    const { checkIns } = await enter(app);
    await open(page, 'ActivityDetail', { activityId: firstAid });
    await button(page, english.allSessions).tap();
    await button(page, english.cameToPlace).last().tap();
    await seen(page.getByRole('button', { name: english.attendedSession }).nth(1));
    assert.deepEqual(checkIns(), [{ ...checkIn, locationInfo: ' , ' }]);
  },
);

flow(
  'the code at the door checks in, leads to the class and says so',
  { geolocation, permissions: ['camera', 'geolocation'] },
  async (app) => {
    const { page } = app;
    const { checkIns } = await enter(app);
    const strangers: string[] = [];
    page.on('request', (request) => {
      if (!/^(http:\/\/127\.0\.0\.1|blob:|data:)/.test(request.url()))
        strangers.push(request.url());
    });
    await page.getByTestId('Other').tap();
    await button(page, english.scanTheQrCode).tap();
    await seen(page.getByText(english.participationNotificationSuccessfully));
    assert.deepEqual(checkIns(), [{ ...checkIn, locationInfo: '36.8,34.625', fromQrCode: 'true' }]);
    assert.deepEqual(strangers, []);
    await button(page, english.backToTraining).tap();
    await seen(button(page, english.allSessions));
    // The camera is off, and the way back doesn't lead to it.
    assert.equal(await page.locator('video').count(), 0);
    await button(page, english.back).last().tap();
    await seen(button(page, english.scanTheQrCode));
  },
);
