import type { BrowserContext, Page } from 'playwright-core';
import type { Person } from '../../devserver/company/people';
import type { Unit } from '../../devserver/company/courses/model';
import { english } from '../../src/l10n/english';
import { tapAt } from '../phone';

/** What leads into an exam from anywhere; what lies in front comes first. */
const waysIn = [
  english.returnToExam,
  english.confirmAndContinue,
  english.startNow,
  english.start1,
  english.examContinue,
  english.login.toUpperCase(),
];

interface Button {
  name: string;
  x: number;
  y: number;
  /** What the button's dialog or page says. */
  around: string;
}

/** The buttons that can be pressed now: on the screen, with nothing in front. */
const buttonsOn = (page: Page): Promise<Button[]> =>
  page.evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('[role=button], button')].flatMap((element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      const middle = { x: x + width / 2, y: y + height / 2 };
      const front = document.elementFromPoint(middle.x, middle.y);
      if (!front || !element.contains(front)) return [];
      const name = (element.ariaLabel ?? element.textContent).trim();
      const around = element.parentElement?.parentElement?.innerText ?? '';
      return [{ name, ...middle, around }];
    }),
  );

/** Somebody who takes an exam on a page, whatever comes in between. */
export class Learner {
  readonly #person: Person;
  readonly #unit: Unit;
  /** What dialogs said before they were closed. */
  readonly told: string[] = [];
  page: Page;

  constructor(page: Page, person: Person, unit: Unit) {
    this.page = page;
    this.#person = person;
    this.#unit = unit;
  }

  get #context(): BrowserContext {
    return this.page.context();
  }

  /** Presses the first of the buttons that is there. */
  async press(...names: string[]): Promise<string | undefined> {
    const buttons = await buttonsOn(this.page);
    for (const name of names) {
      const button = buttons.findLast((one) => one.name === name);
      if (!button) continue;
      if (name === english.ok) this.told.push(button.around.replace(/\s+/g, ' '));
      await tapAt(this.page, button.x, button.y);
      return name;
    }
    return undefined;
  }

  async isInExam(): Promise<boolean> {
    const names = (await buttonsOn(this.page)).map(({ name }) => name);
    const isCovered = names.includes(english.returnToExam) || names.includes(english.ok);
    return (
      names.includes(english.finishExam) &&
      !isCovered &&
      (await this.page.getByRole('timer').isVisible())
    );
  }

  /** Into the exam, from wherever the page stands; false when nothing leads there now. */
  async enter({ again = false, timeout = 12_000 } = {}): Promise<boolean> {
    let asked = 0;
    for (const end = Date.now() + timeout; Date.now() < end; await this.page.waitForTimeout(120)) {
      if (await this.isInExam()) return true;
      if ((await this.press(english.ok, english.retry)) || (await this.#signIn())) continue;
      if (await this.press(...waysIn, ...(again ? [english.takeAgain] : []))) {
        await this.page.waitForTimeout(250);
        continue;
      }
      if (Date.now() < asked + 3000) continue;
      asked = Date.now();
      await this.#openActivity();
    }
    return false;
  }

  /** In one step: an exam that opens by itself in between would come to lie beneath. */
  async #openActivity(): Promise<void> {
    const { activity: activityId, unitID: SelectedUnitId } = this.#unit.record;
    await this.page.evaluate(
      (params) => {
        const { NavigationService } = window.app;
        if (NavigationService.getActiveScreen() !== 'Exam')
          void NavigationService.navigate('ActivityDetail', params);
      },
      { activityId, SelectedUnitId },
    );
  }

  /** One step of the way in, when the page asks for it. */
  async #signIn(): Promise<boolean> {
    const { companyCode, userCode, password } = this.#person;
    const company = this.page.getByPlaceholder(english.companyCodePlaceholder);
    const user = this.page.getByPlaceholder(english.username, { exact: true });
    const fill = { timeout: 1000 };
    if (await user.isVisible()) {
      await user.fill(userCode, fill);
      await this.page.getByPlaceholder(english.password, { exact: true }).fill(password, fill);
      await this.press(english.login);
    } else if (await company.isVisible()) {
      await company.fill(companyCode, fill);
      await this.press(english.continue);
    } else return false;
    await this.page.waitForTimeout(400);
    return true;
  }

  /** Shows a question; `mark` is a text that only it has. */
  async #turnTo(index: number): Promise<void> {
    for (let turns = 0; turns < 4; turns++) {
      const title = await this.page
        .getByText(/^Question \d+ \/ \d+$/)
        .last()
        .innerText(patient);
      const shown = Number(title.split(' ')[1]) - 1;
      if (shown === index) return;
      await this.press(shown < index ? english.forward : english.back);
      await this.page.waitForTimeout(60);
    }
  }

  /** Answers and tells what then stands there. */
  async answer(index: number, value: string): Promise<string> {
    await this.#turnTo(index);
    const field = this.page.getByPlaceholder(english.enterYourAnswer);
    if (await field.isVisible()) {
      await field.fill(value, patient);
      return field.inputValue(patient);
    }
    const option = this.page.getByRole('radio', { name: value, exact: true });
    // On a busy machine a tap can arrive although its time is up.
    const failure = await option.tap(patient).then(() => undefined, String);
    if (await option.isChecked(patient)) return value;
    if (failure) throw new Error(failure);
    return '';
  }

  /** Seconds. */
  async timeShown(): Promise<number> {
    const text = await this.page.getByRole('timer').innerText(patient);
    return text.split(':').reduce((sum, part) => sum * 60 + Number(part), 0);
  }

  async askToFinish(): Promise<boolean> {
    await this.press(english.finishExam);
    await this.page.waitForTimeout(250);
    return (await buttonsOn(this.page)).some(({ name }) => name === english.returnToExam);
  }

  async reopen(): Promise<void> {
    const url = new URL('/', this.page.url()).href;
    const context = this.#context;
    await this.page.close();
    this.page = await context.newPage();
    await this.page.goto(url);
  }
}

/** Long enough for a busy machine: a touch that is given up may still arrive, and then nobody saw it. */
const patient = { timeout: 10_000 };
