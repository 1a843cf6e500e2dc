import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { Colors, fontFamily, sized, Text, Touchable } from '@/core/ui';
import { CharacterCount } from '@/core/ui/form/CharacterCount';
import { MultilineField } from '@/core/ui/form/MultilineField';
import type { SurveyQuestionProps } from './props';

const longest = 4000;

export function SurveyClassicQuestion({ answer, onWrite }: SurveyQuestionProps) {
  const { clean, enterYourAnswer, sureToClean } = useLanguage();
  const text = answer.userComment;
  const confirmClean = () =>
    store.dispatch(
      show(modals.confirm, { text: sureToClean, buttonText: clean, func: () => onWrite('') }),
    );
  return (
    <>
      {text !== '' && (
        <Touchable hitSlop={10} style={styles.clean} onPress={confirmClean}>
          <Text style={styles.cleanText}>{clean}</Text>
        </Touchable>
      )}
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

const styles = StyleSheet.create({
  clean: { alignSelf: 'flex-end', paddingVertical: 6 },
  cleanText: {
    color: Colors.unitTouchableTextColor,
    fontFamily: fontFamily.semiBold,
    fontSize: sized(16),
  },
  field: { minHeight: 220 },
});
