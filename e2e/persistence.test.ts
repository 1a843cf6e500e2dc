import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, signIn, tabs } from './signIn';

interface State {
  settings: { theme: number };
  activityAnnouncement: unknown;
}
interface Hooks {
  app: { store: { dispatch(action: object): void; getState(): State } };
}

const started = (page: Page) => seen(page.getByRole('heading', { name: english.boardingHeader1 }));
const stateOf = (page: Page) =>
  page.evaluate(() => {
    const { settings, activityAnnouncement } = (
      globalThis as unknown as Hooks
    ).app.store.getState();
    return { theme: settings.theme, size: JSON.stringify(activityAnnouncement).length };
  });

flow(
  'what changes just before the page closes is kept, also when it is much',
  {},
  async ({ page }) => {
    await started(page);
    await Promise.all([
      page.waitForEvent('load'),
      page.evaluate(() => {
        const { dispatch } = (globalThis as unknown as Hooks).app.store;
        const text = 'Ü'.repeat(1000);
        const data = Array.from({ length: 5000 }, (_, id) => ({ id, text }));
        dispatch({ type: 'SETACTIVITYANNOUNCEMENTS', data });
        dispatch({ type: 'CHANGETHEME', data: 1 });
        location.reload();
      }),
    ]);
    await started(page);
    const { theme, size } = await stateOf(page);
    assert.equal(theme, 1);
    assert.ok(size > 5_000_000);
  },
);

flow('what changes while a write runs is kept, and what that held', {}, async ({ page }) => {
  await started(page);
  await Promise.all([
    page.waitForEvent('load'),
    page.evaluate(() => {
      const { dispatch } = (globalThis as unknown as Hooks).app.store;
      const { put } = IDBObjectStore.prototype;
      IDBObjectStore.prototype.put = function (...record) {
        IDBObjectStore.prototype.put = put;
        queueMicrotask(() => {
          dispatch({ type: 'CHANGETHEME', data: 1 });
          location.reload();
        });
        return put.apply(this, record);
      };
      const data = Array.from({ length: 2000 }, (_, id) => ({ id, text: 'Ü'.repeat(1000) }));
      dispatch({ type: 'SETACTIVITYANNOUNCEMENTS', data });
    }),
  ]);
  await started(page);
  const { theme, size } = await stateOf(page);
  assert.equal(theme, 1);
  assert.ok(size > 2_000_000);
});

flow(
  'damaged settings and addresses leave nobody without a way on',
  {},
  async ({ page, server }) => {
    const reload = async (action: object) => {
      await page.evaluate(async (change) => {
        (globalThis as unknown as Hooks).app.store.dispatch(change);
      }, action);
      await page.reload();
    };
    await signIn(page, addReader(server));
    await reload({ type: 'CHANGELANGUAGE', data: null });
    await seen(tabs(page));
    await seen(page.getByRole('heading', { name: english.mainPage, exact: true }));
    await reload({ type: 'REMOVESERVICEURLS' });
    await started(page);
  },
);

flow('a browser that refuses to store anything still shows the app', {}, async ({ page }) => {
  await page.addInitScript(() => {
    const get = () => {
      throw new DOMException('Refused', 'SecurityError');
    };
    for (const name of ['localStorage', 'indexedDB'])
      Object.defineProperty(globalThis, name, { get });
  });
  await page.reload();
  await started(page);
});
