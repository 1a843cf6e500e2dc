import assert from 'node:assert/strict';
import { describe, test } from 'node:test';
import { findActivity } from '../devserver/learning/enrolments';
import { eventually as inTime } from '../e2e/eventually';
import { english } from '../src/l10n/english';
import { window, withLayout } from './layout';
import { signIn } from './signIn';
import { withPhone } from './withPhone';

type Layout = Awaited<ReturnType<typeof withLayout>>;

const rounding = 1;

const eventually = (check: () => void) => inTime(check, 30_000);

const aboveKeyboard = ({ place }: Layout, keyboard: number, ...names: string[]) =>
  eventually(() => {
    for (const name of names) {
      const { bottom, height, seen } = place(name);
      assert.ok(bottom <= window.height - keyboard, `"${name}" ends at ${bottom}.`);
      assert.ok(
        height > 0 && seen >= height - rounding,
        `Of "${name}" ${seen} of ${height} are seen.`,
      );
    }
  });

const password = () =>
  withPhone('ios', async (phone) => {
    const { screen } = phone;
    const layout = await withLayout(phone);
    await screen.press(english.login.toUpperCase());
    await screen.type(english.companyCodePlaceholder, 'northwind');
    await screen.press(english.continue);
    await screen.type(english.username, 'tomas.lindqvist');
    await screen.type(english.password, 'wrong');
    await layout.showKeyboard(english.password, 260);
    await aboveKeyboard(layout, 260, english.username, english.password, english.login);

    await screen.press(english.login);
    await screen.sees(english.wrongLogin);
    await aboveKeyboard(layout, 260, english.wrongLogin, english.password, english.login);
  });

const comment = () =>
  withPhone('ios', async (phone, { world }) => {
    const { screen } = phone;
    const person = world.findPerson('tomas.lindqvist');
    const company = world.companyOf(person);
    // Video links.
    company.customizations[261] = '1';
    const text = 'A long story. '.repeat(22).trim();
    const activity = findActivity(world, company, 1004)!.record;
    const { companyCode, userID: author } = person;
    const written = { companyCode, author, about: activity.objectID!, text, isHtml: false };
    world.comments.splice(0, Infinity, { ...world.comments[0]!, ...written });
    await signIn(screen, person);
    const layout = await withLayout(phone);
    await screen.press('Education');
    await screen.press(activity.title);
    await screen.press(english.other.toUpperCase());
    await screen.press(english.askQuestionAndShare);

    await screen.sees(text);
    const folded = layout.place(text);
    assert.ok(folded.seen > 0 && folded.seen < folded.height, 'All is laid out, a part is seen.');
    await screen.press(english.showMore);
    assert.equal(layout.place(text).seen, folded.height);

    await screen.press(`${english.writeComment}...`);
    await screen.press(english.add);
    await screen.press(english.addVideoLink);
    const link = 'https://youtu.be/M7lc1UVf-VE';
    await screen.sees(link);
    // With a bar above the keys.
    await layout.showKeyboard(link, 304);
    await aboveKeyboard(layout, 304, link, english.addThatVideo);
  });

const message = () =>
  withPhone('ios', async (phone, { world }) => {
    const { screen } = phone;
    const person = world.findPerson('tomas.lindqvist');
    await signIn(screen, person);
    const layout = await withLayout(phone);
    await screen.press('Education');
    await screen.press(findActivity(world, world.companyOf(person), 1003)!.record.title);
    await screen.press(english.allSessions);
    await screen.press('Hakan Tunç');
    await screen.press(english.sendMessageToInstructor);
    await screen.sees(english.messagePlaceholder);
    await layout.showKeyboard(english.messagePlaceholder, 260);
    await aboveKeyboard(layout, 260, english.messagePlaceholder);
  });

const boarding = () =>
  withPhone('android', async (phone) => {
    const { place } = await withLayout(phone);
    await phone.screen.sees(english.boardingText1);
    await eventually(() => {
      const dots = place(english.boardingHeader1);
      assert.ok(place(english.boardingText1).bottom <= dots.bottom - dots.height);
    });
  });

describe("a small phone, laid out by the phones' engine", { concurrency: 3 }, () => {
  const options = { timeout: 300_000 };
  test('the keyboard leaves the password and its button in sight', options, password);
  test("a long comment unfolds, and a dialog's field stays in sight", options, comment);
  test('a message, however long, is written above the keyboard', options, message);
  test("above Android's buttons the dots stay below the boarding text", options, boarding);
});
