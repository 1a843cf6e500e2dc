import { OptionRow } from './OptionRow';
import type { SurveyQuestionProps } from './props';
import { Ring } from '@/core/ui/Ring';

const RingOptions = ({
  question,
  answer,
  onChoose,
  isWhole = false,
}: SurveyQuestionProps & { isWhole?: boolean }) =>
  question.answers.map((option) => {
    const isChosen = answer.selectedOptions.includes(option.optionCode);
    const mark = <Ring isChosen={isChosen} />;
    return (
      <OptionRow
        key={option.optionCode}
        option={option}
        isChosen={isChosen}
        mark={mark}
        isWhole={isWhole}
        onChoose={onChoose}
      />
    );
  });

export const SurveyTrueFalseQuestion = (props: SurveyQuestionProps) => <RingOptions {...props} />;

/** One row of a grid: it is answered by itself. */
export const SurveyGridQuestion = (props: SurveyQuestionProps) => (
  <RingOptions {...props} isWhole />
);
