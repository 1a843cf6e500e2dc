import { useCallback, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '@/core/language';
import { fontFamily, sized, Text, Touchable, useThemeColors } from '@/core/ui';
import { PagedForm } from './PagedForm';
import { QuestionView } from './QuestionView';
import { useShown, type SurveyForm } from './SurveyForm';

interface Props {
  form: SurveyForm;
  isNumbered: boolean;
}

/** A page for each question. */
export function QuestionPages({ form, isNumbered }: Props) {
  const { question, back: backText, forward: forwardText } = useLanguage();
  const { questionSeperator: borderColor } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const isShown = useShown(form);
  const scroll = useRef<ScrollView>(null);
  // As soon as the place for the answer is drawn.
  const showEnd = useCallback(() => void setTimeout(() => scroll.current?.scrollToEnd()), []);
  return (
    <PagedForm isShown={isShown}>
      {({ place, back, forward }) => (
        <>
          <ScrollView
            key={place}
            ref={scroll}
            style={styles.page}
            keyboardShouldPersistTaps="handled"
            automaticallyAdjustKeyboardInsets
          >
            <QuestionView
              {...{ form, place }}
              hasTitle={Boolean(
                form.questions[place]!.groupNameTitle || form.questions[place]!.groupName,
              )}
              hasGridText={form.questions[place]!.gridMetinMetni !== ''}
              number={isNumbered ? `${question} ${place + 1}/${form.questions.length}` : undefined}
              onFreeAnswer={showEnd}
            />
          </ScrollView>
          <View style={[styles.bar, { borderColor, paddingBottom: bottom + 10 }]}>
            <MoveButton label={backText} onPress={back} />
            {forward && <MoveButton label={forwardText} onPress={forward} />}
          </View>
        </>
      )}
    </PagedForm>
  );
}

function MoveButton({ label, onPress }: { label: string; onPress?: () => void }) {
  const { primaryTextColor: color } = useThemeColors();
  return (
    <Touchable
      disabled={!onPress}
      style={[styles.button, { borderColor: color }, !onPress && styles.dimmed]}
      onPress={onPress}
    >
      <Text style={[styles.text, { color }]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    paddingTop: 10,
  },
  button: {
    alignItems: 'center',
    borderRadius: 10,
    borderWidth: 1,
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: 46,
    minWidth: 110,
    paddingHorizontal: 16,
  },
  dimmed: { opacity: 0.4 },
  text: { fontFamily: fontFamily.semiBold, fontSize: sized(16), textAlign: 'center' },
});
