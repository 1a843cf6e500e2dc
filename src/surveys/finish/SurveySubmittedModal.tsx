/*
 * Thanks the user and, where the survey has one, shows its closing article. Without an article
 * there is no button: sendAndLeave hides the dialog after a second and leads back. With one,
 * sendAndLeave stops after showing the dialog, and the OK button takes over the way back and what
 * follows it.
 */
import { Image, ScrollView, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import {
  dialog,
  DialogButton,
  DialogCard,
  DialogText,
  useHeldDialog,
  type DataOf,
} from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { Colors, useWindow } from '@/core/ui';
import { htmlMargin, HtmlView } from '@/core/ui/HtmlView';
import type { FinishSurveyData } from '../records';
import { goOnAfterSurvey, leaveSurvey } from './leaveSurvey';

declare module '@/core/modal/kinds' {
  interface ModalData {
    surveySubmitted: { surveyData: FinishSurveyData };
  }
}

/** Thanks for the answers; it closes by itself unless there is something to read. */
export default dialog(SurveySubmittedModal, {
  // A dismissal, such as by the back key, goes back two screens. Without an article, sendAndLeave
  // then finds another screen in front and doesn't lead back again.
  onDismiss: () => NavigationService.doubleGoBack(),
});

function SurveySubmittedModal({ data: { surveyData } }: { data: DataOf<'surveySubmitted'> }) {
  const { ok, successEndModal } = useLanguage();
  const { lastArticle } = surveyData;
  // For a column of 345 the article gets about 345 / 1.15 * 0.85 = 255.
  const { column, height } = useWindow();
  // That of the card's text.
  const articleWidth = (column / 1.15) * 0.85;
  // What waited for the survey comes after the way back.
  const close = useHeldDialog(true);
  const leave = () => {
    close();
    leaveSurvey(surveyData, true);
    goOnAfterSurvey(surveyData);
  };
  return (
    <DialogCard buttons={lastArticle ? <DialogButton label={ok} onPress={leave} /> : null}>
      <Image
        source={require('@assets/images/surveyPicture.png')}
        resizeMode="contain"
        style={styles.picture}
      />
      <DialogText style={styles.text}>{successEndModal}</DialogText>
      {lastArticle ? (
        <ScrollView nestedScrollEnabled style={[styles.article, { maxHeight: height / 2 }]}>
          <HtmlView
            modal
            htmlText={lastArticle}
            specialWidth={articleWidth + 2 * htmlMargin}
            style={styles.html}
          />
        </ScrollView>
      ) : null}
    </DialogCard>
  );
}

/**
 * The negative start margin offsets one of the two htmlMargin widths added to articleWidth.
 * flexGrow 0 keeps the scroll view from taking more height than its content needs.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: 'center', height: 90, marginTop: 12, width: 90 },
  text: { color: Colors.primaryGreen, textAlign: 'center' },
  html: { marginStart: -htmlMargin },
  article: { flexGrow: 0 },
});
