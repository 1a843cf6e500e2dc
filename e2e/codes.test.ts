import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { DevServer } from '../devserver';
import type { SentCode } from '../devserver/codes';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { addReader, button, enterCompany, enterPassword, openPanel, signOut, tabs } from './signIn';

const press = (page: Page, name: string) => button(page, name).tap();

/** A dialog is read and closed. */
async function confirm(page: Page, text: string, close: string = english.ok) {
  const message = page.getByRole('dialog').getByText(text);
  await seen(message);
  await press(page, close);
  await message.waitFor({ state: 'hidden' });
}

async function enterCode(page: Page, field: string, check: string, code: string) {
  await page.getByPlaceholder(field, { exact: true }).fill(code);
  await press(page, check);
}

const lastCode = ({ world }: DevServer): SentCode => world.logs.codes.at(-1)!;

/** Time goes by on the phone and at the servers. */
async function pass(page: Page, server: DevServer, seconds: number) {
  server.setClock(new Date(Date.now() + server.world.clockAhead + seconds * 1000));
  await page.clock.fastForward(seconds * 1000);
}

/** The hidden page has fetched so many tokens, and has gone with the last. */
async function hasTokens(page: Page, server: DevServer, count: number) {
  await eventually(() => assert.equal(server.arrived('/recaptcha/token').length, count));
  await page.locator('iframe').waitFor({ state: 'detached' });
}

async function arrive(page: Page) {
  await press(page, english.continue);
  await seen(tabs(page));
}

flow(
  'a second code is asked for after the password, and nobody comes in without it',
  { expectedErrors: [/ERR_FAILED/] },
  async ({ page, server }) => {
    const person = addReader(server, { hasTwoFactorValidation: 1 });
    const enter = (code: string) => enterCode(page, english.validationCode, english.validate, code);
    await page.clock.install();
    await openPanel(page);
    await enterCompany(page, person.companyCode);
    await enterPassword(page, person.userCode, person.password);
    await confirm(page, english.verificationCodeMessage2);

    await enter('000000');
    await confirm(page, english.errorValidationCode2);
    const late = lastCode(server).code;
    await pass(page, server, 185);
    await confirm(page, english.notInTime);

    await enterPassword(page, person.userCode, person.password);
    await confirm(page, english.verificationCodeMessage2);
    await enter(late);
    await confirm(page, english.errorValidationCode2);
    const check = '**/ValidateTwoFactorValidationCode*';
    await page.route(check, (request) => request.abort());
    await enter(lastCode(server).code);
    await seen(page.getByText(english.internetError));
    assert.equal(await tabs(page).count(), 0);
    await page.unroute(check);
    await press(page, english.retry);
    await arrive(page);
  },
);

flow(
  'a one-time password signs in; after three wrong ones a new one is sent, when its time has come',
  { expectedErrors: [/ERR_FAILED/] },
  async ({ page, server }) => {
    // This company wants a new reCAPTCHA token with every request.
    const person = addReader(server, { companyCode: 'northwind-docks' });
    const enter = (code: string) => enterCode(page, english.oneTimePass, english.enter, code);
    await page.clock.install();
    await openPanel(page);
    await enterCompany(page, person.companyCode);
    await press(page, english.ssoText);
    await page.getByPlaceholder(`${english.username} / ${english.email}`).fill(person.userCode);
    await hasTokens(page, server, 1);
    await press(page, english.ssoButtonText);
    await confirm(page, english.verificationCodeMessage2);
    await seen(page.getByRole('timer', { name: /^2:5/ }));

    for (const guess of ['one', 'two']) {
      await enter(guess);
      await confirm(page, english.wrongSSO.part2.trim());
    }
    await enter('three');
    await seen(page.getByText(`3 ${english.minute}, 0 ${english.second}`));
    assert.equal(await button(page, english.ssoButtonText).isDisabled(), true);
    await pass(page, server, 185);
    await hasTokens(page, server, 3);
    await press(page, english.ssoButtonText);
    await confirm(page, english.verificationCodeMessage2);

    await enter('one');
    await confirm(page, english.wrongSSO.part2.trim());
    assert.equal(server.world.logs.codes.length, 2);
    await enter(lastCode(server).code);
    await arrive(page);
  },
);

flow(
  'a one-time password that was sent is typed after a restart; without the old password one can leave',
  { expectedErrors: [/403/] },
  async ({ page, server }) => {
    const person = addReader(server, { companyCode: 'northwind-docks', passwordExpired: true });
    const ask = async () => {
      await press(page, english.ssoText);
      await page.getByPlaceholder(`${english.username} / ${english.email}`).fill(person.userCode);
      await press(page, english.ssoButtonText);
    };
    await openPanel(page);
    await enterCompany(page, person.companyCode);
    await ask();
    await confirm(page, english.verificationCodeMessage2);
    await page.reload();
    await openPanel(page);
    await ask();
    await confirm(page, english.oneTimePassWasNotSend);
    await enterCode(page, english.oneTimePass, english.enter, lastCode(server).code);

    await page.getByPlaceholder(english.newPassword, { exact: true }).fill('Yelken2025');
    await press(page, english.logout);
    await press(page, english.yes);
    await openPanel(page);
    await press(page, english.forgetPassword);
    await seen(page.getByRole('heading', { name: english.createNewPassword }));
  },
);

flow('a forgotten password is answered for each user as the servers say', {}, async (app) => {
  const { page, server } = app;
  const ask = async (userInfo: string) => {
    const names = [english.username, english.email, english.phoneNumber].join(' / ');
    await page.getByPlaceholder(names).fill(userInfo);
    await press(page, english.createNewPassword);
  };
  await openPanel(page);
  await enterCompany(page, 'anadolucam');
  await press(page, english.forgetPassword);
  await ask('nobody');
  await confirm(page, english.newPasswordCreateInvalidMessage.part2.trim());
  await ask(server.world.addPerson({ forgotPassword: 10 }).userCode);
  await confirm(page, english.passwordRememberError);
  await ask(server.world.addPerson({ forgotPassword: 0 }).userCode);
  await confirm(page, english.forgotPasswordSuccsessMessage);
  await ask(server.world.addPerson({ forgotPassword: 3 }).userCode);
  await confirm(page, english.blockNewPasswordMessage);
  // That one has led back to the password.
  await press(page, english.forgetPassword);
  await ask(server.world.addPerson().userCode);
  await confirm(page, english.newPasswordLinkMessage, english.continue);
  await seen(page.getByPlaceholder(english.password, { exact: true }));
});

flow('a new password must be set before anything else, and holds', {}, async ({ page, server }) => {
  const person = addReader(server, { dontAskOldPass: true, passwordExpired: true });
  const { companyCode, userCode, password } = person;
  const save = async (one: string, two = one) => {
    const fields = page.getByPlaceholder(english.newPassword, { exact: true });
    await fields.first().fill(one);
    await fields.last().fill(two);
    await press(page, english.save);
  };
  await openPanel(page);
  await enterCompany(page, companyCode);
  await enterPassword(page, userCode, password);
  await press(page, english.continue);
  const title = page.getByRole('heading', { name: english.createNewPassword });
  await seen(title);

  await page.keyboard.press('Escape');
  await page.goBack();
  await seen(title);
  assert.equal(await button(page, english.back).filter({ visible: true }).count(), 0);

  await press(page, english.passwordCriteria);
  await confirm(page, 'En az 8 karakter olmalı');
  await save('Yeni2025!', 'yeni2025!');
  await confirm(page, english.reenterNewPassword);
  assert.equal(server.arrived('/*/UpdateUserPassword').length, 0);
  await save('yeni');
  await seen(page.getByText(english.invalidCriteria));
  await confirm(page, 'Büyük ve küçük harf içermeli');
  await save('Yeni2025!');
  await confirm(page, english.congrats, english.continue);
  await seen(tabs(page));

  await signOut(page);
  await openPanel(page);
  await enterPassword(page, userCode, password);
  await seen(page.getByText(english.wrongLogin));
  await enterPassword(page, userCode, 'Yeni2025!');
  await arrive(page);
});

flow(
  'after too many wrong passwords the right one signs in, also where a person must prove to be one',
  {},
  async ({ page, server }) => {
    const person = addReader(server, { companyCode: 'northwind-docks' });
    await openPanel(page);
    await enterCompany(page, person.companyCode);
    for (const count of [1, 2, 3]) {
      await enterPassword(page, person.userCode, `wrong ${count}`);
      if (count < 3) await seen(page.getByText(english.wrongLogin));
    }
    await confirm(page, english.consultManager);
    await press(page, english.cancel);
    await enterPassword(page, person.userCode, person.password);
    await arrive(page);
  },
);
