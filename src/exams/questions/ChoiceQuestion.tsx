/*
 * Draws a question whose options are picked by tapping, one or several depending on takesMany. The
 * chosen codes come in with answer and go out through onAnswer; only the tick for leaving blank is
 * local state. The question is settled once an option is chosen or the tick is set.
 */
import { useMemo, useState, type ComponentType } from 'react';
import type { ExamQuestionProps } from '../records';
import { LeaveBlank } from './LeaveBlank';
import { OptionList } from './OptionList';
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
  // OptionList works from the identity of this array, so a new one in each render would make it
  // read the options again.
  const texts = useMemo(() => question.options.map((option) => option.optionText), [question]);
  const chosen = answer.chosen ?? [];
  useSettled(isLeftBlank || chosen.length > 0, onSettled);

  const choose = (next: number[]) => {
    onAnswer({ chosen: next });
    // chosen is still the list from before the press: with [3] chosen and 5 added, the log gets
    // "3" and "3,5".
    addLog(chosen.join(','), next.join(','));
  };
  // A second press takes the option away, also where only one can be chosen: [5] becomes [].
  const press = (code: number) => {
    if (chosen.includes(code)) choose(chosen.filter((other) => other !== code));
    else choose(takesMany ? [...chosen, code] : [code]);
  };
  const toggleLeftBlank = () => {
    setLeftBlank(!isLeftBlank);
    // The marks are disabled while the tick is set, so a choice left standing could not be taken
    // back.
    choose([]);
  };

  return (
    <QuestionPage html={question.questionText} isCopyPasteAllowed={isCopyPasteAllowed}>
      <OptionList
        texts={texts}
        isCopyPasteAllowed={isCopyPasteAllowed}
        markOf={(position) => {
          const { optionCode } = question.options[position]!;
          const isChosen = chosen.includes(optionCode);
          return {
            accessibilityRole: takesMany ? 'checkbox' : 'radio',
            'aria-checked': isChosen,
            disabled: isLeftBlank,
            onPress: () => press(optionCode),
            children: <Mark position={position} isChosen={isChosen} />,
          };
        }}
      />
      <LeaveBlank isOffered={blankQuestion} isTicked={isLeftBlank} onPress={toggleLeftBlank} />
    </QuestionPage>
  );
}
