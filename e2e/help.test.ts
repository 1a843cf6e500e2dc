import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { button, enterCompany, openPanel } from './signIn';

const message =
  'Şifremi unuttum — ığüşöç İ\n密码 пароль كلمة السر 👩🏽‍🚀\n<b>&amp; ]]> %41 + "=" \'?\'</b>';

async function openForm(page: Page) {
  await button(page, english.help).tap();
  await button(page, english.contactUs).tap();
}

async function fillForm(page: Page, companyName?: string) {
  await page.getByPlaceholder(english.fullName).fill('Ömer Şahin & 王芳');
  await page.getByPlaceholder(english.yourCompanyMail).fill('omer@example.com');
  if (companyName) await page.getByPlaceholder(english.yourCompanyName).fill(companyName);
  await page.getByPlaceholder(english.yourMessage).fill(message);
  await page.getByRole('checkbox').tap();
}

flow(
  'who knows no company code writes to the maker, as typed, also after a failure',
  { expectedErrors: [/503/] },
  async ({ page, server }) => {
    await openForm(page);
    await fillForm(page, '«Çınar» Ltd.');
    await page.keyboard.press('Escape');
    await button(page, english.backToForm).tap();
    server.disturb({ path: '/*', containing: '<SendHelpMail', status: 503, times: 1 });
    await button(page, english.send).tap();
    await seen(page.getByText(english.errorContactUsSendMail));
    await button(page, english.ok).tap();
    // Each try needs a token of its own.
    await eventually(() => assert.equal(server.arrived('/recaptcha/token').length, 2));
    await button(page, english.send).tap();
    await seen(page.getByText(english.contactUsFormSuccessResponse));
    assert.deepEqual(server.world.helpMails, [
      {
        NameSurname: 'Ömer Şahin & 王芳',
        Text: message,
        Mail: 'omer@example.com',
        CompanyName: '«Çınar» Ltd.',
      },
    ]);
    await seen(button(page, english.login.toUpperCase()));
  },
);

flow(
  'at a known company help leads on, and its platform gets the message',
  {},
  async ({ page, server }) => {
    await openPanel(page);
    await enterCompany(page, 'anadolucam');
    await seen(page.getByPlaceholder(english.password, { exact: true }));
    await openForm(page);
    await fillForm(page);
    await button(page, english.send).tap();
    await seen(page.getByText(english.contactUsFormSuccessResponse));
    assert.equal(server.world.helpMails[0]?.companyCode, 'anadolucam');
    assert.equal(server.world.helpMails[0]?.Text, message);
    await page.keyboard.press('Escape');

    await button(page, english.help).tap();
    await button(page, english.helpModalUserCredentialsProcessButton).tap();
    await page.getByRole('link', { name: english.forgetPassword }).tap();
    await seen(page.getByRole('heading', { name: english.createNewPassword }));
  },
);

flow('a new version is offered, and demanded when the maker says so', {}, async (app) => {
  const { page, server } = app;
  const { published } = server.world;
  const update = page.getByText(english.downloadToClick);
  const opened = () => page.evaluate(() => window.device.opened);

  published.version = '1.0.1';
  await page.reload();
  await seen(update);
  await page.keyboard.press('Escape');
  await update.waitFor({ state: 'detached' });

  published.remoteConfig.force_to_update = 'true';
  await page.reload();
  await seen(update);
  await page.keyboard.press('Escape');
  await page.context().route('https://play.google.com/**', (route) => route.abort());
  await button(page, english.ok).tap();
  await seen(update);
  assert.match((await opened())[0] ?? '', /^https:\/\/play\.google\.com\/.*=com\.example\./);

  published.version = '1.0.0';
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await update.waitFor({ state: 'detached' });
});

flow(
  'the teaser plays before anybody signs in',
  { edition: { name: 'zivovezizi', showBrowseButton: '1' } },
  async ({ page }) => {
    await button(page, english.browse.toUpperCase()).tap();
    const video = page.frameLocator('iframe[srcdoc]').locator('#customVideo');
    await video.evaluate(
      (element: HTMLVideoElement) =>
        element.currentTime > 0 ||
        new Promise((resolve) => element.addEventListener('timeupdate', resolve, { once: true })),
    );
    await page.goBack();
    await seen(button(page, english.login.toUpperCase()));
  },
);

flow(
  'an edition without a teaser says so and stays at the door',
  { edition: { showBrowseButton: '1' } },
  async ({ page }) => {
    await button(page, english.browse.toUpperCase()).tap();
    await seen(page.getByText(english.unexpectedError));
    await button(page, english.ok).tap();
    await seen(button(page, english.login.toUpperCase()));
  },
);
