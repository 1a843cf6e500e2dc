import type { Page } from 'playwright-core';
import type { DevServer } from '../devserver';
import type { Person } from '../devserver/company/people';
import { english } from '../src/l10n/english';
import { seen } from './app';

/** Somebody who reads English and has had the award that everybody gets at first. */
export function addReader({ world }: DevServer, fields: Partial<Person> = {}): Person {
  const person = world.addPerson({ userLanguageCode: 1, ...fields });
  world.awards.set(person.userID, new Set(['arrival']));
  return person;
}

/** Goes from the boarding pages to the sign-in panel. */
export async function openPanel(page: Page) {
  await page.getByRole('button', { name: english.login.toUpperCase(), exact: true }).tap();
}

export async function enterCompany(page: Page, code: string) {
  await page.getByPlaceholder(english.companyCodePlaceholder).fill(code);
  await page.getByRole('button', { name: english.continue, exact: true }).tap();
}

export async function enterPassword(page: Page, userCode: string, password: string) {
  await page.getByPlaceholder(english.username, { exact: true }).fill(userCode);
  await page.getByPlaceholder(english.password, { exact: true }).fill(password);
  await page.getByRole('button', { name: english.login, exact: true }).tap();
}

export const tabs = (page: Page) => page.getByRole('tablist');

/** The whole way from the first page to the tabs, for somebody who reads English. */
export async function signIn(page: Page, { companyCode, userCode, password }: Person) {
  await openPanel(page);
  await enterCompany(page, companyCode);
  await enterPassword(page, userCode, password);
  await page.getByRole('button', { name: english.continue, exact: true }).tap();
  await seen(tabs(page));
}

export async function signOut(page: Page) {
  await page.getByTestId('Other').tap();
  await page.getByRole('button', { name: english.logout, exact: true }).tap();
  await page.getByRole('button', { name: english.yes, exact: true }).tap();
  await seen(page.getByRole('heading', { name: english.boardingHeader1 }));
}
