import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLanguage } from '@/core/language';
import { MultilineField } from '@/core/ui/form/MultilineField';
import { isFreeAnswer } from '../answers';
import { OptionRow } from './OptionRow';
import type { SurveyQuestionProps } from './props';

interface Props extends SurveyQuestionProps {
  role: 'radio' | 'checkbox';
  mark: (position: number, isChosen: boolean) => ReactNode;
}

/** Options of which one can be an answer that the user writes. */
export function OptionsWithFreeAnswer(props: Props) {
  const { question, answer, onChoose, onWrite, role, mark } = props;
  const { enterYourAnswer } = useLanguage();
  return question.answers.map((option, position) => {
    const isChosen = answer.selectedOptions.includes(option.optionCode);
    const isFree = isFreeAnswer(question, option);
    return (
      <View key={option.optionCode}>
        <OptionRow
          option={option}
          isFree={isFree}
          role={role}
          isChosen={isChosen}
          onChoose={onChoose}
          mark={mark(position, isChosen)}
        />
        {isFree && isChosen && (
          <MultilineField
            onPage
            value={answer.userComment}
            onChangeText={onWrite}
            placeholder={enterYourAnswer}
          />
        )}
      </View>
    );
  });
}
