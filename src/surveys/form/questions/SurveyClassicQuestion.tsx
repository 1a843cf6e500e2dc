import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { CharacterCount } from '@/core/ui/form/CharacterCount';
import { ClearAnswer } from '@/core/ui/form/ClearAnswer';
import { MultilineField } from '@/core/ui/form/MultilineField';
import type { SurveyQuestionProps } from './props';

const longest = 4000;

export function SurveyClassicQuestion({ answer, onWrite }: SurveyQuestionProps) {
  const { enterYourAnswer } = useLanguage();
  const text = answer.userComment;
  return (
    <>
      {text !== '' && <ClearAnswer onClear={() => onWrite('')} />}
      <MultilineField
        onPage
        value={text}
        onChangeText={onWrite}
        placeholder={enterYourAnswer}
        longest={longest}
        counter={null}
        style={styles.field}
      />
      <CharacterCount text={text} />
    </>
  );
}

const styles = StyleSheet.create({ field: { minHeight: 220 } });
