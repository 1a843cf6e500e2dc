import { useState, type ComponentType } from 'react';
import type { ExamQuestionProps } from '../records';
import { LeaveBlank } from './LeaveBlank';
import { OptionRow } from './OptionRow';
import { QuestionPage } from './QuestionPage';
import { useSettled } from './useSettled';

/** What stands before an option; its position counts from 0. */
export type ChoiceMark = ComponentType<{ position: number; isChosen: boolean }>;

interface Props extends ExamQuestionProps {
  Mark: ChoiceMark;
  /** Any number of options can be chosen. */
  takesMany?: boolean;
}

export function ChoiceQuestion(props: Props) {
  const { question, answer, onAnswer, onSettled, addLog, isCopyPasteAllowed } = props;
  const { blankQuestion, Mark, takesMany = false } = props;
  const [isLeftBlank, setLeftBlank] = useState(false);
  const chosen = answer.chosen ?? [];
  useSettled(isLeftBlank || chosen.length > 0, onSettled);

  const choose = (next: number[]) => {
    onAnswer({ chosen: next });
    addLog(chosen.join(','), next.join(','));
  };
  const press = (code: number) => {
    if (chosen.includes(code)) choose(chosen.filter((other) => other !== code));
    else choose(takesMany ? [...chosen, code] : [code]);
  };
  const toggleLeftBlank = () => {
    setLeftBlank(!isLeftBlank);
    choose([]);
  };

  return (
    <QuestionPage html={question.questionText} isCopyPasteAllowed={isCopyPasteAllowed}>
      {question.options.map(({ optionCode, optionText }, position) => {
        const isChosen = chosen.includes(optionCode);
        return (
          <OptionRow
            key={optionCode}
            accessibilityRole={takesMany ? 'checkbox' : 'radio'}
            aria-checked={isChosen}
            disabled={isLeftBlank}
            mark={<Mark position={position} isChosen={isChosen} />}
            html={optionText}
            isCopyPasteAllowed={isCopyPasteAllowed}
            onPress={() => press(optionCode)}
          />
        );
      })}
      <LeaveBlank isOffered={blankQuestion} isTicked={isLeftBlank} onPress={toggleLeftBlank} />
    </QuestionPage>
  );
}
