import { language, replaceWith, replaceWithMultiple } from '@/core/language';
import { fullName, withCommas } from '@/core/text';
import type { SurveyQuestion, SurveySession } from '../records';
import { isUnnamed } from './groupNames';

function runsOf(questions: readonly SurveyQuestion[]): SurveyQuestion[][] {
  const runs: SurveyQuestion[][] = [];
  for (const question of questions) {
    const run = runs.at(-1);
    if (run && run[0]!.questionGrup === question.questionGrup) run.push(question);
    else runs.push([question]);
  }
  return runs;
}

/**
 * Groups that are answered for every session stand there once for each; without `sessions` once.
 * Grouped questions come before the others of the same order.
 */
export function repeatForSessions(
  questions: readonly SurveyQuestion[],
  sessions: readonly SurveySession[] | undefined,
): SurveyQuestion[] {
  const [plain, repeated, ungrouped]: SurveyQuestion[][] = [[], [], []];
  for (const run of runsOf(questions)) {
    const { questionGrup, groupType, groupRepetitionStatus } = run[0]!;
    if (questionGrup === -1 || groupType === 0) ungrouped!.push(...run);
    else if (groupRepetitionStatus !== 1 || !sessions) plain!.push(...run);
    else
      for (const { sessionCode } of sessions)
        repeated!.push(...run.map((question) => ({ ...question, sessionID: sessionCode })));
  }
  return [...plain!, ...repeated!, ...ungrouped!];
}

const facilityOf = (session: SurveySession) => session.halls[0]?.facilityName ?? '';

function sessionText(question: SurveyQuestion, session: SurveySession): string {
  const { sessionID, sessionInfo, groupRepetitionStatus } = question;
  if (sessionInfo === 1) {
    const names = session.instructorList.map(({ personalInfo }) => fullName(personalInfo));
    const values = [sessionID, withCommas(names)];
    return replaceWithMultiple(language.answeringSurveySessionForInstructor, values);
  }
  if (sessionInfo === 0) {
    const values = [sessionID, facilityOf(session)];
    return replaceWithMultiple(language.answeringSurveySessionForLocation, values);
  }
  return groupRepetitionStatus === 1 && sessionInfo === -1
    ? replaceWith(language.answeringSurveySessionFor, sessionID)
    : '';
}

function withTitle(question: SurveyQuestion, sessions: readonly SurveySession[]): SurveyQuestion {
  const { groupName, sessionID } = question;
  const session = sessions.find(({ sessionCode }) => sessionCode === sessionID);
  if (!session || sessionID === -1 || sessionID === 0)
    return { ...question, groupNameTitle: isUnnamed(groupName) ? '' : groupName };
  return {
    ...question,
    sessionFacilityName: facilityOf(session),
    groupNameTitle: `${groupName} (${sessionText(question, session)})`.trim(),
  };
}

/** Brings together what is answered for one session, under a title that says so. */
export function groupBySession(
  questions: readonly SurveyQuestion[],
  sessions: readonly SurveySession[],
): SurveyQuestion[] {
  const byTitle = new Map<string | undefined, SurveyQuestion[]>();
  for (const question of questions.map((each) => withTitle(each, sessions))) {
    const title = question.groupNameTitle;
    byTitle.set(title, [...(byTitle.get(title) ?? []), question]);
  }
  return [...byTitle.values()]
    .flat()
    .map((question, place) => ({ ...question, questionOrder: place + 1 }));
}
