/*
 * Asks whether the answers should go out, and carries out the choice. Finishing hands the dialog's
 * data to sendSurvey, which decides what is shown next; leaving unanswered is settled here in
 * leaveUnanswered. Returning to the survey only hides the dialog, and stays possible while a
 * sending is under way.
 */
import { useState } from 'react';
import { useLanguage } from '@/core/language';
import {
  DialogButton,
  DialogCard,
  DialogHeader,
  DialogRow,
  DialogText,
  hide,
  type DataOf,
} from '@/core/modal';
import { store } from '@/core/store';
import { handleSurveyBlacklist } from '@/core/store/survey';
import type { FinishSurveyData } from '../records';
import { goOnAfterSurvey, leaveSurvey } from './leaveSurvey';
import { sendSurvey } from './sendSurvey';

declare module '@/core/modal/kinds' {
  interface ModalData {
    surveyFinish: FinishSurveyData;
  }
}

const close = () => void store.dispatch(hide());

function leaveUnanswered(data: FinishSurveyData): void {
  const { fromSurveyList, hideSurveyData, isCompulsory } = data;
  close();
  // A survey that was opened from the list is not postponed when it is left, even if
  // hideSurveyData is there.
  if (!fromSurveyList && hideSurveyData) store.dispatch(handleSurveyBlacklist(hideSurveyData));
  if (isCompulsory) data.form?.giveUp();
  data.form?.letGo();
  leaveSurvey(data);
  // Nothing waits for an answer that the server doesn't take.
  if (isCompulsory) goOnAfterSurvey(data);
}

/** Asks before the answers are sent. */
export default function SurveyFinishModal({ data }: { data: DataOf<'surveyFinish'> }) {
  const language = useLanguage();
  // Disables the finish and exit buttons until sendSurvey settles. The flag lives only as long as
  // this dialog, so onceAtATime in sendSurvey has to hold back a second sending from a reopened
  // one.
  const [isSending, setSending] = useState(false);
  const finish = async () => {
    setSending(true);
    await sendSurvey(data);
    setSending(false);
  };
  // A compulsory survey gets the exit only once its form is released, which sendAndLeave does
  // after a refused sending. Without a form there is no exit for it either.
  const buttons = (
    <>
      <DialogButton
        label={language.finishSurvey}
        disabled={isSending}
        onPress={() => void finish()}
      />
      {(!data.isCompulsory || data.form?.isReleased()) && (
        <DialogButton
          look="outlined"
          label={language.exitWithoutComplete}
          disabled={isSending}
          onPress={() => leaveUnanswered(data)}
        />
      )}
      <DialogButton look="plain" label={language.returnToSurvey} onPress={close} />
    </>
  );
  return (
    <DialogCard buttons={buttons}>
      <DialogHeader>{data.header}</DialogHeader>
      <DialogText numberOfLines={15}>{data.text}</DialogText>
      {data.numberOfQuestions !== undefined && (
        <DialogRow
          icon={require('@assets/images/checkIcon.png')}
          label={language.answeredQuestion}
          value={data.numberOfQuestions}
        />
      )}
      <DialogRow
        icon={require('@assets/images/questionIcon.png')}
        label={language.emptyQuestion}
        value={data.notAnsweredFunc}
      />
    </DialogCard>
  );
}
