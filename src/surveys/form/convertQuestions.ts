/*
 * Rows arrive one per option and leave as one question per id with its options inside. The
 * questions are sorted, repeated for the sessions of the activity, sorted again and given group
 * names. With sessions they are finally grouped by session; without, the group name itself becomes
 * the title.
 */
import type { SurveyOption, SurveyQuestion, SurveyRecord, SurveyRow } from '../records';
import { groupBySession, repeatForSessions } from './repeatForSessions';
import { readText } from './readText';
import { nameGroups } from './groupNames';

const byOrder = (a: SurveyQuestion, b: SurveyQuestion) => a.questionOrder - b.questionOrder;

/** The server's rows as the questions of the form, in the order in which they are asked. */
export function convertQuestions({
  questions,
  activityUnit,
}: Pick<SurveyRecord, 'questions' | 'activityUnit'>): SurveyQuestion[] {
  const sessions = activityUnit?.sessions;
  // The sort works in place, on the fresh array from questionsOf and not on the record.
  const sorted = questionsOf(questions).sort(byOrder);
  const repeated = repeatForSessions(sorted, sessions);
  // Sorting again puts the copies in asking order before the groups are named.
  const named = nameGroups(repeated.sort(byOrder));
  return sessions?.length
    ? groupBySession(named, sessions)
    : named.map((question) => ({ ...question, groupNameTitle: question.groupName }));
}

function questionsOf(rows: SurveyRecord['questions']): SurveyQuestion[] {
  const byCode = new Map<number, SurveyRow[]>();
  // Rows of one question needn't be adjacent: ids 2, 1, 1, 2 give two questions, each with two
  // options.
  for (const row of rows) byCode.set(row.id, [...(byCode.get(row.id) ?? []), row]);
  return [...byCode.values()].map(questionOf);
}

function questionOf(rows: SurveyRow[]): SurveyQuestion {
  // Texts, type and group are taken from the first row; the others contribute just their options.
  const row = rows[0]!;
  const { text: questionText, isHtml: questionTextContainsHtml } = readText(row.questionText);
  const grid = readText(row.gridMetinMetni);
  const { groupRepetitionStatus, sessionInfo } = row;
  return {
    questionNo: row.id,
    questionType: row.type,
    isCompulsory: row.isCompulsory,
    answers: optionsOf(rows),
    questionText,
    questionTextContainsHtml,
    gridMetinMetni: row.gridMetinMetni,
    gridMetinTitle: grid.text,
    gridMetinTitleContainsHtml: grid.isHtml,
    questionOrder: row.surveyQuestionOrder,
    questionGrup: row.groupCode,
    groupType: row.groupType,
    groupName: row.groupName,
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
  // Order -1 means last, though sorting puts it first: orders 1, -1, 3 become -1, 1, 3 and then 1,
  // 3, -1.
  const last = options.findIndex(({ optionOrder }) => optionOrder === -1);
  return last < 0
    ? options
    : [...options.slice(0, last), ...options.slice(last + 1), options[last]!];
}
