import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

/** The route in front. */
export const screenIn = (page: Page) =>
  page.evaluate(() => window.app.NavigationService.getActiveScreen());

/** Waits until `what` has led to its screen. */
export async function opens(page: Page, screen: string, what: unknown) {
  const end = Date.now() + 30_000;
  let shown: string | undefined;
  while ((shown = await screenIn(page)) !== screen) {
    assert.ok(Date.now() < end, `${JSON.stringify(what)} opens ${shown}, not ${screen}`);
    await page.waitForTimeout(25);
  }
}
