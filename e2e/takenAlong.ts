import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { seen } from './phone';
import { button } from './signIn';

/** Everything that the app keeps as files. */
export const storedFiles = (page: Page) =>
  page.evaluate(async () => {
    const names: string[] = [];
    const read = async (folder: FileSystemDirectoryHandle, path: string): Promise<void> => {
      for await (const [name, entry] of folder.entries()) {
        if (entry.kind === 'directory')
          await read(entry as FileSystemDirectoryHandle, `${path}${name}/`);
        else names.push(path + name);
      }
    };
    await read(await navigator.storage.getDirectory(), '');
    return names;
  });

/** From the menu of the activity's unit, counted from 1. */
export async function download(page: Page, unit: number) {
  await page
    .getByRole('button', { name: `${english.other}: ` })
    .nth(unit - 1)
    .tap();
  await button(page, english.download).tap();
}

export async function openDownloaded(page: Page) {
  await page.getByTestId('Education').tap();
  await page.getByRole('tab', { name: english.downloads }).tap();
  await page.getByRole('button', { name: / MB$/ }).tap();
}

/** Loads the unit to the device and finds it in the downloads when there is no network. */
export async function takeAlong(page: Page, unit: number) {
  await download(page, unit);
  await seen(page.getByText(english.downloadingFinishedContent));
  await button(page, english.downloadModalClose).tap();
  const files = await storedFiles(page);
  await page.reload();
  await seen(page.getByRole('tablist'));
  await page.context().setOffline(true);
  await openDownloaded(page);
  return files;
}
