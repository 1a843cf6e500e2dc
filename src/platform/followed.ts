import { digest } from './digest';
import { keyValue } from './keyValue';

/*
 * A system may hand out a tap twice, also after it has ended the app: the push may be weeks old by
 * then, and another person's.
 */
const storedAs = 'FOLLOWED';
/** More than anybody follows until they close the window for good. */
const kept = 100;

let known: Promise<string[]> | undefined;
const read = (): Promise<string[]> =>
  (known ??= keyValue
    .getItem(storedAs)
    .then((text) => JSON.parse(text ?? '[]') as string[])
    .catch(() => []));

/** Answers whether it is followed for the first time. */
export async function noteFollowed(what: string): Promise<boolean> {
  const [mark, marks] = await Promise.all([digest(what), read()]);
  if (marks.includes(mark)) return false;
  marks.push(mark);
  marks.splice(0, marks.length - kept);
  await keyValue.setItem(storedAs, JSON.stringify(marks)).catch(() => undefined);
  return true;
}
