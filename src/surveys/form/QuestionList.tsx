/*
 * Draws the questions of a form, or of one group, as a scrolling list. rowsOf makes the rows from
 * the questions and their visibility, and each row carries the place of its question in
 * form.questions, which serves as its key and leads QuestionView to the question.
 */
import { useMemo } from 'react';
import { FlatList } from 'react-native';
import { turkishToUpper, useLanguage } from '@/core/language';
import { useKeyboardInsets } from '@/platform/keyboardInsets';
import { rowsOf } from './headings';
import { QuestionView } from './QuestionView';
import { useShown, type SurveyForm } from './SurveyForm';

interface Props {
  form: SurveyForm;
  isNumbered: boolean;
  /** Only the questions of this group. */
  groupName?: string;
}

export function QuestionList({ form, isNumbered, groupName }: Props) {
  const { question: title } = useLanguage();
  const keyboardInsets = useKeyboardInsets();
  const isShown = useShown(form);
  // Rows are built anew only when the form, the visibility or the group changes.
  const rows = useMemo(
    () => rowsOf(form.questions, isShown, groupName),
    [form, isShown, groupName],
  );
  // Numbers come from questionOrder, not from the row, so they don't shift when questions are
  // hidden.
  return (
    <FlatList
      data={rows}
      keyExtractor={({ place }) => String(place)}
      initialNumToRender={6}
      maxToRenderPerBatch={4}
      keyboardShouldPersistTaps="handled"
      {...keyboardInsets}
      renderItem={({ item }) => (
        <QuestionView
          {...item}
          form={form}
          number={
            isNumbered
              ? `${turkishToUpper(title)} ${form.questions[item.place]!.questionOrder}:`
              : undefined
          }
          isInList={groupName === undefined}
        />
      )}
    />
  );
}
