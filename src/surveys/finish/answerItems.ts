import { surveyQuestionTypes } from '@/core/enumerations';
import type { AnsweredSurveyQuestion } from '../records';

const isAnswered = ({ selectedOptions, userComment }: AnsweredSurveyQuestion) =>
  selectedOptions.length > 0 || userComment !== '';

const isSent = (question: AnsweredSurveyQuestion) =>
  question.isCompulsory ? !question.isPassive : isAnswered(question);

/** What the server gets of the questions; it expects the fields in this order. */
export const answerItems = (questions: readonly AnsweredSurveyQuestion[]) =>
  questions.filter(isSent).map((question) => ({
    questionNo: question.questionNo,
    questionType: question.questionType,
    isRequired: question.isCompulsory,
    selectedOptions: question.selectedOptions,
    userComment: question.userComment,
    questionGrup: question.questionGrup,
    sessionID: question.sessionID,
    questionOrder: question.questionOrder,
    // Written beside the options, as an answer of the user's own.
    opOther: question.questionType !== surveyQuestionTypes.classic && question.userComment !== '',
  }));
