import { recordsOf } from '@/net/recordsOf';
import type { SurveyOption, SurveyQuestion, SurveyRecord, SurveyRow } from '../records';
import { groupBySession, repeatForSessions } from './sessions';
import { readText } from './readText';
import { nameGroups } from './groupNames';

const byOrder = (a: SurveyQuestion, b: SurveyQuestion) => a.questionOrder - b.questionOrder;

/** The server's rows as the questions of the form, in the order in which they are asked. */
export function convertQuestions(
  record: Pick<SurveyRecord, 'questions' | 'activityUnit'>,
): SurveyQuestion[] {
  const sessions = recordsOf(record.activityUnit?.sessions);
  const sorted = questionsOf(record.questions).sort(byOrder);
  const repeated = repeatForSessions(sorted, record.activityUnit ? sessions : undefined);
  const named = nameGroups(repeated.sort(byOrder));
  return sessions.length > 0
    ? groupBySession(named, sessions)
    : named.map((question) => ({ ...question, groupNameTitle: question.groupName }));
}

function questionsOf(rows: SurveyRecord['questions']): SurveyQuestion[] {
  const byCode = new Map<number, SurveyRow[]>();
  for (const row of recordsOf(rows, ({ id }) => id !== undefined && id !== null))
    byCode.set(row.id, [...(byCode.get(row.id) ?? []), row]);
  return [...byCode.values()].map(questionOf);
}

function questionOf(rows: SurveyRow[]): SurveyQuestion {
  const row = rows[0]!;
  const { text: questionText, isHtml: questionTextContainsHtml } = readText(row.questionText);
  const grid = readText(row.gridMetinMetni);
  const groupRepetitionStatus = row.groupRepetitionStatus ?? 0;
  const sessionInfo = row.sessionInfo ?? -1;
  return {
    questionNo: row.id,
    questionType: row.type,
    isCompulsory: Boolean(row.isCompulsory),
    answers: optionsOf(rows),
    questionText,
    questionTextContainsHtml,
    gridMetinMetni: row.gridMetinMetni ?? '',
    gridMetinTitle: grid.text,
    gridMetinTitleContainsHtml: grid.isHtml,
    questionOrder: Number(row.surveyQuestionOrder) || 0,
    questionGrup: row.groupCode ?? -1,
    groupType: row.groupType,
    groupName: row.groupName ?? '',
    groupRepetitionStatus,
    sessionInfo,
    sessionID: groupRepetitionStatus === 0 ? -1 : sessionInfo,
    sessionFacilityName: '',
  };
}

function optionsOf(rows: SurveyRow[]): SurveyOption[] {
  const options = rows
    .map((row) => {
      const { text, isHtml } = readText(row.optionText);
      return { ...row, optionText: text, answerTextContainsHtml: isHtml };
    })
    .sort((a, b) => a.optionOrder - b.optionOrder);
  const last = options.findIndex(({ optionOrder }) => optionOrder === -1);
  return last < 0
    ? options
    : [...options.slice(0, last), ...options.slice(last + 1), options[last]!];
}
