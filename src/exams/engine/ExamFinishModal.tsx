/*
 * Asks whether to end the exam, or tells that its time is up, with the counts of answered and
 * empty questions. `ExamRun.askToFinish` supplies the figures and the callbacks. With
 * `timeFinished` the dialog calls `finishExam` itself once it is mounted; otherwise nothing ends
 * until the user presses the button for it.
 */
import { useEffect, useEffectEvent } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { useLanguage } from '@/core/language';
import {
  dialog,
  DialogButton,
  DialogCard,
  DialogHeader,
  DialogRow,
  DialogText,
  runThenHide,
  type DataOf,
} from '@/core/modal';
import { getTextFromSecond } from '@/core/text';

/**
 * Adds the data of `examFinish` to the shared map of dialogs, from which `DataOf` below takes its
 * type.
 */
declare module '@/core/modal/kinds' {
  interface ModalData {
    examFinish: {
      finishExam: () => void;
      /** Leaves the exam unfinished. */
      goBack: () => void;
      /** As it was when the dialog opened. */
      exam: { answered: number; empty: number; remainingTime: number };
      /** The exam ends whatever the user does. */
      timeFinished: boolean;
      /** The user may leave and go on later. */
      isLeftAndGoBack: boolean;
    };
  }
}

const check: ImageSourcePropType = require('@assets/images/checkIcon.png');
const question: ImageSourcePropType = require('@assets/images/questionIcon.png');
const clock: ImageSourcePropType = require('@assets/images/clockIcon.png');

/** Ends the exam: when the user wants it, or by itself when the time is up. */
export default dialog(ExamFinishModal, { locked: true });

/**
 * A function declaration is hoisted, which lets the export above use it; as a `const` it would not
 * be ready there.
 */
function ExamFinishModal({ data }: { data: DataOf<'examFinish'> }) {
  const language = useLanguage();
  const { finishExam, goBack, exam, timeFinished, isLeftAndGoBack } = data;
  // An effect event reads the current `data` without being a dependency, so the effect can run for
  // the mount alone and a later render does not finish the exam again.
  const finishByItself = useEffectEvent(() => {
    if (timeFinished) finishExam();
  });
  useEffect(() => finishByItself(), []);

  // When time is up, OK has no callback to run, since the finish has already begun. Otherwise the
  // user may finish, go on, or leave if the exam permits it.
  const buttons = timeFinished ? (
    <DialogButton label={language.ok} onPress={() => runThenHide()} />
  ) : (
    <>
      <DialogButton label={language.finishExam} onPress={() => runThenHide(finishExam)} />
      {isLeftAndGoBack && (
        <DialogButton
          look="outlined"
          label={language.leftAndGoBack}
          onPress={() => runThenHide(goBack)}
        />
      )}
      <DialogButton look="plain" label={language.returnToExam} onPress={() => runThenHide()} />
    </>
  );
  // The remaining time is left out once it is up; a value of zero or less shows as 0.
  return (
    <DialogCard buttons={buttons}>
      <DialogHeader>{language.endExam}</DialogHeader>
      <DialogText numberOfLines={15}>
        {timeFinished ? language.examTimeFinished : language.sureToFinishExam}
      </DialogText>
      <DialogRow icon={check} label={language.answeredQuestion} value={exam.answered} />
      <DialogRow icon={question} label={language.emptyQuestion} value={exam.empty} />
      {!timeFinished && (
        <DialogRow
          icon={clock}
          label={language.remainingTime}
          value={exam.remainingTime > 0 ? getTextFromSecond(exam.remainingTime).trim() : 0}
        />
      )}
    </DialogCard>
  );
}
