/*
 * Judges a walk at its end by setting the finishes the server got against the answers noted in the
 * room. Both sides are brought to plain texts, one a question, so options and typed answers
 * compare alike.
 */
import { readAnswers } from '../../devserver/exams/grade';
import { questionsOf } from '../../devserver/exams/paper';
import { paper, seconds, type Room } from './room';

/** A finish as the learner would read it: one text a question, empty where nothing was given. */
function readFinish({ unit }: Room, answers: string): string[] {
  // Typed text comes first; otherwise the option's code is turned into its text. An unanswered
  // question gives ''.
  const given = readAnswers(answers);
  return questionsOf(unit).map(({ record: { questionCode, options } }) => {
    const [code, text] = given.get(questionCode)?.[0] ?? [];
    return text ?? options.find(({ optionCode }) => optionCode === code)?.optionText ?? '';
  });
}

/** What the servers hold against what the learner saw; empty when all is well. */
export function compare(room: Room): string[] {
  const { attempts, given } = room;
  return attempts.flatMap((attempt, number) => {
    const name = `attempt ${number + 1}`;
    if (attempt.finishes.length === 0) return [`${name} was never finished`];
    const own = given.filter((one) => one.attempt === number);
    const last = readFinish(room, attempt.answers!);
    const wrong = paper.flatMap(({ text }, question) => {
      // A question may be answered several times in an attempt; the last answer counts.
      const wanted = own.findLast((one) => one.question === question);
      const held = last[question]!;
      if (held === (wanted?.value ?? '')) return [];
      return [`${name} holds "${held}" for "${text}" and not "${wanted?.value ?? ''}"`];
    });
    // Looks at every finish, not just the last: a text never given in this attempt must have come
    // from another.
    const foreign = attempt.finishes.flatMap(({ answers }) =>
      readFinish(room, answers).filter((held) => held && !own.some(({ value }) => value === held)),
    );
    if (foreign.length) wrong.push(`${name} was finished with "${foreign.join('", "')}"`);
    const { examTime } = attempt.finishes.at(-1)!;
    // Both moments are in milliseconds. If 40 s passed in a longer exam, up to 45 s may be
    // reported.
    const passed = (attempt.finishes.at(-1)!.at - attempt.began) / 1000;
    if (examTime > Math.min(passed, seconds + 1) + 5 && !room.isTimeUnsure)
      wrong.push(`${name} took ${examTime} s of ${passed.toFixed()} s`);
    return wrong;
  });
}
