/*
 * Builds the result of a finished exam from the answers kept with its attempt, or from made-up
 * ones that fit the score where there are none. resultOf judges each question, marks its options
 * with what was answered, then groups the questions by criterion and adds up counts and points.
 * Question and option codes tie all of this together, so both sources of answers must use the
 * numbering of questionsOf.
 */
import {
  examResultQuestionTypes as types,
  examSuccessStatus as outcome,
} from '../../src/core/enumerations/questions';
import type { ExamResultOption, ExamResultQuestion, UnitResult } from '../../src/net/records';
import type { Sent } from '../../src/net/schema';
import type { Activity, Unit } from '../company/courses/model';
import { enrolmentOf } from '../learning/enrolments';
import { unitFor } from '../learning/units';
import type { Call } from '../rest/routes';
import { attemptOf } from './attempts';
import { isEmpty, isRight, readAnswers, type Given } from './grade';
import { questionsOf, type Asked } from './paper';

/** What each question is worth. */
const worth = 10;

/** Answers come back as they arrived: what has no room in four digits by its number. */
const asArrived = (text: string) =>
  text.replace(/[\u{2710}-\u{10ffff}]/gu, (character) => `&#${character.codePointAt(0)};`);

function optionsOf({ record, question }: Asked, given: Given): ExamResultOption[] {
  const { options } = record;
  const last = options.length - 1;
  return options.map(({ optionCode, blankCode, optionText }, place) => {
    const option: ExamResultOption = { id: optionCode, title: optionText };
    // Blanks are answered under their blankCode, other options under their own code.
    const answer = given.find(([code]) => code === (blankCode ?? optionCode));
    switch (question.kind) {
      case 'matching':
        // The first half of the options is the left side and carries the matches. Of six, places 0
        // to 2 go on, with place 1 matched to place 4; the others are returned bare.
        if (place > last / 2) return option;
        return {
          ...option,
          matchWithOption: options[last - place]!.optionCode,
          ...(answer && { input: { matchWithOption: Number(answer[1]) } }),
        };
      case 'gapFilling':
      case 'classic':
        // An empty text counts as no answer, so the option then has no input.
        return answer?.[1] ? { ...option, input: { userAnswer: asArrived(answer[1]) } } : option;
      default:
        return {
          ...option,
          isCorrect: question.right.includes(place),
          ...(answer && { input: { isChecked: true } }),
        };
    }
  });
}

/** In a result each blank names its option. */
const titleOf = ({ record: { questionText, options } }: Asked) =>
  options.reduce((text, { optionCode }) => text.replace('#[]', `#[${optionCode}]`), questionText);

/** Open answers are judged by a person, with points. */
function judge(asked: Asked, given: Given) {
  // Must come first: isRight is false for an empty answer too, which would then show as wrong.
  if (isEmpty(given)) return { status: outcome.empty };
  // Any open answer that isn't empty gets the same 7 of 10 points.
  if (asked.question.kind === 'classic') return { status: 3, score: { score: 7, outOf: worth } };
  return { status: isRight(asked, given) ? outcome.correct : outcome.wrong };
}

/** For an exam that was finished before the servers started: the first ones right, the rest wrong. */
function answersBefore(asked: Asked[], score: number): Map<number, Given> {
  // A score of 70 with eight questions gives 5.6, so the first six become right.
  const rightOnes = Math.round((score / 100) * asked.length);
  return new Map<number, Given>(
    asked.map(({ record: { questionCode, options }, question }, place) => {
      const isKnown = place < rightOnes;
      // at() takes negative places: -1 is the last option, which the matching case uses to count
      // from the end.
      const code = (at: number) => options.at(at)!.optionCode;
      const blank = (at: number) => options[at]!.blankCode!;
      switch (question.kind) {
        case 'matching':
          // A right answer joins each left option to its mirror place. A wrong one joins all of
          // them to the last option, which fits the first pair alone, so it takes at least two
          // pairs to be wrong.
          return [
            questionCode,
            question.pairs.map((_, left) => [code(left), String(code(isKnown ? -1 - left : -1))]),
          ];
        case 'gapFilling':
          return [
            questionCode,
            question.right.map((text, at) => [blank(at), isKnown ? text : '?']),
          ];
        case 'classic':
          // Since any text would pass as right, an open question beyond the right ones is left
          // without an answer.
          return [questionCode, isKnown ? [[blank(0), 'With a coffee\nand a tour.']] : []];
        default: {
          // The first option that isn't right is enough to spoil a choice, also where several are
          // right.
          const wrong = options.findIndex((_, at) => !question.right.includes(at));
          return [questionCode, (isKnown ? question.right : [wrong]).map((at) => [code(at)])];
        }
      }
    }),
  );
}

/** A finished exam as its result pages show it; nothing before that. */
export function resultOf(call: Call, activity: Activity, unit: Unit): Sent<UnitResult> | undefined {
  const reached = enrolmentOf(call.world, call.person, activity).progress.get(unit.record.id);
  // A missing progress record ends here too, so the code below can rely on one.
  if (reached?.completionStatus !== 1) return undefined;
  const { answers } = attemptOf(call, activity, unit) ?? {};
  const asked = questionsOf(unit);
  const score = reached.score ?? 0;
  // Compared with undefined on purpose: an exam handed in without answers still has a string, and
  // its questions then show as empty instead of getting made-up answers.
  const given = answers === undefined ? answersBefore(asked, score) : readAnswers(answers);

  const judged = asked.map((one, place) => {
    const answer = given.get(one.record.questionCode) ?? [];
    const question: ExamResultQuestion = {
      id: one.record.questionCode,
      order: place + 1,
      type: types[one.question.kind],
      title: titleOf(one),
      options: optionsOf(one, answer),
      ...judge(one, answer),
    };
    return { question, subject: one.question.criterion ?? 'General' };
  });

  // A Set keeps the order of first appearance, which fixes the place used in each criterion's id.
  // Unit record 52 gives 520, 521 and so on, so ids of neighbouring units stay apart up to ten
  // subjects.
  const subjects = [...new Set(judged.map(({ subject }) => subject))];
  const questionCriteria = subjects.map((subject, place) => {
    const own = judged.filter((one) => one.subject === subject).map(({ question }) => question);
    const count = (status: number) => own.filter((one) => one.status === status).length;
    // Points given by judge go first; otherwise a correct question earns its full worth and all
    // others zero.
    const points = own.map(
      (one) => one.score?.score ?? (one.status === outcome.correct ? worth : 0),
    );
    return {
      ...{ id: unit.record.id * 10 + place, departmentName: 'Academy' },
      ...{ courseName: activity.record.title, subject, targetAudience: 'Everybody' },
      numOfTotal: own.length,
      numOfCorrect: count(outcome.correct),
      numOfWrong: count(outcome.wrong),
      numOfEmpty: count(outcome.empty),
      criterionScore: own.length * worth,
      userScore: points.reduce((sum, one) => sum + one, 0),
    };
  });
  // The extremes stretch to take in this person's score: 98 gives a maximum of 98, and 20 a
  // minimum of 20.
  return {
    unit: {
      ...unitFor(call, activity, unit),
      ...{ totalMaxPoint: Math.max(96, score), totalMinPoint: Math.min(31, score) },
      averagePoint: 68.25,
    },
    exams: [{ ...unit.record.exam, criteria: questionCriteria.map(({ id }) => id) }],
    questionCriteria,
    questions: judged.map(({ question }) => ({ ...question })),
  };
}
