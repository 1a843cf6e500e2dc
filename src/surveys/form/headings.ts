import type { SurveyQuestion } from '../records';

export interface Row {
  /** The question's place in the form. */
  place: number;
  /** Stand above the question, where it is the first of its group, or of its grid, that is shown. */
  hasTitle: boolean;
  hasGridText: boolean;
}

/** The questions of one page that are shown, with what stands above them. */
export function rowsOf(
  questions: readonly SurveyQuestion[],
  isShown: readonly boolean[],
  groupName?: string,
): Row[] {
  const met = new Set<string>();
  const isFirst = (text: string) => !met.has(text) && Boolean(met.add(text));
  return questions.flatMap((question, place) => {
    if (!isShown[place]) return [];
    if (groupName !== undefined && question.groupName !== groupName) return [];
    const { groupNameTitle: title = '', gridMetinMetni: grid } = question;
    const hasTitle = title !== '' && isFirst(title);
    return [{ place, hasTitle, hasGridText: grid !== '' && isFirst(`${title}\n${grid}`) }];
  });
}
