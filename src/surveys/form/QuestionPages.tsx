/*
 * Draws a survey one question at a time. PagedForm picks the page from the visibility of the
 * questions and hands over the moves, which the bar turns into buttons; QuestionView draws the
 * question itself. When the place for a free answer opens or closes, the page scrolls to its end.
 */
import { useCallback, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';
import { useKeyboardInsets } from '@/platform/keyboardInsets';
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
  const keyboardInsets = useKeyboardInsets();
  const isShown = useShown(form);
  // showEnd reads this after a timeout, when the page may be gone, hence the optional call. Its
  // empty dependency list keeps it the same function, so it doesn't defeat the memo of
  // QuestionView.
  const scroll = useRef<ScrollView>(null);
  // As soon as the place for the answer is drawn.
  const showEnd = useCallback(() => void setTimeout(() => scroll.current?.scrollToEnd()), []);
  // The key gives each question a scroll view of its own, so a new page starts at the top. The
  // number counts hidden questions too: place 2 in a form of 5 reads 3/5 whatever is hidden.
  return (
    <PagedForm isShown={isShown}>
      {({ place, back, forward }) => (
        <>
          <ScrollView
            key={place}
            ref={scroll}
            style={styles.page}
            keyboardShouldPersistTaps="handled"
            {...keyboardInsets}
          >
            <QuestionView
              form={form}
              place={place}
              hasTitle={Boolean(
                form.questions[place]!.groupNameTitle || form.questions[place]!.groupName,
              )}
              hasGridText={form.questions[place]!.gridMetinMetni !== ''}
              number={isNumbered ? `${question} ${place + 1}/${form.questions.length}` : undefined}
              onFreeAnswer={showEnd}
            />
          </ScrollView>
          <ButtonBar>
            <BarButton
              text={backText}
              look="outlined"
              place="start"
              disabled={!back}
              onPress={() => back?.()}
            />
            {forward && (
              <BarButton text={forwardText} look="outlined" place="end" onPress={forward} />
            )}
          </ButtonBar>
        </>
      )}
    </PagedForm>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
