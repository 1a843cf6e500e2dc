import type { Locator, Page } from 'playwright-core';

/** What a measurement has found, each value with its name. */
export type Findings = Record<string, string>;

const median = (values: number[]) =>
  values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

/**
 * Median milliseconds of each way, as it reports them. They take turns, so that a busy moment of
 * the machine meets all; the first round only warms up.
 */
export async function compare(
  ways: Record<string, () => Promise<number>>,
  rounds = 11,
): Promise<Findings> {
  const times = Object.keys(ways).map((): number[] => []);
  for (let round = 0; round <= rounds; round++)
    for (const [index, way] of Object.values(ways).entries()) {
      const time = await way();
      if (round > 0) times[index]!.push(time);
    }
  return Object.fromEntries(
    Object.keys(ways).map((name, index) => [name, `${median(times[index]!).toFixed(0)} ms`]),
  );
}

/** From now on each opening of a page reports when a frame first shows the text. */
export async function reportText(page: Page, text: string) {
  await page.addInitScript((wanted) => {
    const look = () => {
      if (document.body?.innerText.includes(wanted))
        requestAnimationFrame(() => console.log(`shown ${performance.now()}`));
      else requestAnimationFrame(look);
    };
    look();
  }, text);
}

/** Milliseconds from the opening of a page to the frame that shows the text of `reportText`. */
export async function timeToText(page: Page, open: () => Promise<unknown>): Promise<number> {
  // The page reports by itself: to ask it would put a script into the start that is measured.
  const report = page.waitForEvent('console', (line) => line.text().startsWith('shown '));
  await open();
  return Number((await report).text().slice('shown '.length));
}

/** Milliseconds from a press until a frame shows what it leads to. */
export async function timeFrom(trigger: Locator, isShown: () => boolean): Promise<number> {
  const start = await trigger.evaluate((element: HTMLElement) => {
    const now = performance.now();
    element.click();
    return now;
  });
  const end = await trigger.page().waitForFunction(`(${isShown})() && performance.now()`);
  return Number(await end.jsonValue()) - start;
}

/** Scrolls what lies under the middle of the screen until `isDone`, and times the frames. */
export async function framesWhileScrolling(
  page: Page,
  isDone: () => boolean | Promise<boolean>,
): Promise<Findings> {
  await page.mouse.move(195, 600);
  const frames = await page.evaluateHandle(() => {
    const times: number[] = [];
    let last = performance.now();
    const note = (now: number) => {
      times.push(now - last);
      last = now;
      requestAnimationFrame(note);
    };
    requestAnimationFrame(note);
    return times;
  });
  while (!(await isDone())) await page.mouse.wheel(0, 120);
  const times = (await frames.jsonValue()).sort((a, b) => b - a);
  const tell = (time = 0): string => `${time.toFixed(0)} ms`;
  return {
    'the longest frame': tell(times[0]),
    'the tenth longest': tell(times[9]),
    'half of them took at most': tell(median([...times])),
  };
}
