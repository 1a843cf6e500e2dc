import { useLanguage } from '@/core/language';
import { DropDown } from '@/core/ui/form/DropDown';
import { labelOf } from './OptionRow';
import type { SurveyQuestionProps } from './props';

export function SurveyDropdownQuestion({ question, answer, onChoose }: SurveyQuestionProps) {
  const { pleaseSelect } = useLanguage();
  return (
    <DropDown
      onPage
      canTakeBack
      label={question.questionTextContainsHtml ? pleaseSelect : question.questionText}
      placeholder={`${pleaseSelect}...`}
      choices={question.answers.map((option) => ({
        value: option.optionCode,
        label: labelOf(option),
      }))}
      value={answer.selectedOptions[0]}
      onChoose={onChoose}
    />
  );
}
