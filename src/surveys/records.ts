import type { SurveyDetailParams } from '@/core/session/compulsorySurvey';
import type { ConnectionRule } from '@/core/rules/surveyQuestions';
import type { ActivityRecord } from '@/net/records';
import type { ParticipationSurveyAnswer } from './participation/records';

export interface SurveyInfo {
  surveyName?: string | null;
  activityPhotoUrl?: string | null;
  /** Left only by finishing it. */
  isCompulsory?: boolean;
  /** 0 one list, 1 a page for each group of questions, 2 a page for each question. */
  takingShape?: number;
  /** 0 hides the numbers of the questions. */
  showQuestionNumber?: number | null;
  /** -1 participation, 0 information, 1 and 2 evaluation, 3 and 4 behaviour. */
  surveyType?: number;
  /** HTML, shown when the answers have been sent. */
  lastArticle?: string | null;
  activity?: string | null;
  endDate?: string | null;
  education?: string | null;
  numberOfQuestions?: number | null;
  surveyCoverLetter?: string | null;
  surveyDescription?: string | null;
}

export interface SurveyHead {
  surveyID: number;
  activityID: number;
  unitID: number;
  operationType?: number;
  info: SurveyInfo;
}

/** The server sends one row for each option of a question. */
export interface SurveyRow {
  /** Of the question. */
  id: number;
  /** May arrive as text. */
  type: number | string;
  isCompulsory?: boolean;
  questionText?: string | null;
  surveyQuestionOrder: number;
  /** The text above the rows of a grid, the same in each; empty outside of grids. */
  gridMetinMetni?: string | null;
  /** -1 outside of groups. */
  groupCode: number;
  groupType?: number;
  groupName?: string | null;
  /** 1: the group is answered for every session. */
  groupRepetitionStatus?: number;
  /** Names the session of a repeated group by 1 its instructors, 0 its place, -1 its number. */
  sessionInfo?: number;
  optionCode: number;
  /** Empty where the user writes an answer of their own. */
  optionText?: string | null;
  /** -1 stands last. */
  optionOrder: number;
  /** What an end of a scale means. */
  optionExplanation?: string | null;
}

export interface SurveySession {
  sessionCode: number;
  startDate?: string | null;
  endDate?: string | null;
  halls?: { hallName?: string | null; facilityName?: string | null }[] | null;
  instructorList?: { personalInfo?: { name?: string; surname?: string } | null }[] | null;
}

/** A survey as the server sends it, with the answers that it has stored. */
export interface SurveyRecord {
  survey: SurveyHead;
  questions?: SurveyRow[] | null;
  activityUnit?: { sessions?: SurveySession[] | null } | null;
  /** The server's own spelling. */
  userOptionAnswers?: { id: number; opitonCode: number }[] | null;
  userCommentAnswers?: { id: number; comment?: string | null }[] | null;
  connectedQuestions?: ConnectionRule[] | null;
}

export interface SurveyOption extends Omit<SurveyRow, 'optionText'> {
  optionText: string;
  answerTextContainsHtml: boolean;
}

/** A question of the form; one of a repeated group stands there once for each session. */
export interface SurveyQuestion {
  questionNo: number;
  questionType: number | string;
  isCompulsory: boolean;
  answers: SurveyOption[];
  questionText: string;
  questionTextContainsHtml: boolean;
  gridMetinMetni: string;
  /** Only on the question that shows it. */
  gridMetinTitle?: string;
  gridMetinTitleContainsHtml?: boolean;
  questionOrder: number;
  questionGrup: number;
  groupType?: number;
  groupName: string;
  /** Stands above the question. */
  groupNameTitle?: string;
  groupRepetitionStatus: number;
  sessionInfo: number;
  sessionID: number;
  sessionFacilityName: string;
}

export interface SurveyAnswer {
  /** In the order in which they were chosen. */
  selectedOptions: number[];
  userComment: string;
}

/** Each question as it stood when the form was finished. */
export interface AnsweredSurveyQuestion extends SurveyQuestion, SurveyAnswer {
  /** Hidden, because of what was answered elsewhere. */
  isPassive: boolean;
}

/** Where a survey was opened, and what follows it: handed on from screen to screen. */
export interface SurveyOrigin extends Pick<
  SurveyDetailParams,
  'fromSurveyList' | 'fromPush' | 'fromNotificationsScreen'
> {
  fireAnnouncement?: (() => unknown) | null;
  /** The activity whose completion led to the survey. */
  completedActivityData?: ActivityRecord | null;
  /** Leaving without an answer postpones the survey; a compulsory one has none. */
  hideSurveyData?: SurveyDetailParams['hideSurveyData'] | null;
}

export interface SurveyParams extends SurveyRecord, SurveyOrigin {
  surveyType?: number;
  operationType?: number;
  /** Whose survey a manager answers. */
  ownerOfTheSurveyAnsweredByTheManager?: number | null;
}

/** What the server gets beside the answers. */
export interface PostedSurvey {
  surveyID: number;
  operationType?: number;
  userID?: number;
  activityID?: number;
  unitID?: number;
}

/** The screen of the form that is finished. */
export interface FormScreen {
  /** It holds nothing any more. */
  letGo: () => void;
  /** From under what has opened above it, with the page in front of the survey. */
  takeAway: () => void;
}

export interface FinishSurveyData extends SurveyOrigin {
  form?: FormScreen;
  header: string;
  text: string;
  /** Answered questions; a form without questions has no number. */
  numberOfQuestions?: number;
  /** Unanswered questions. */
  notAnsweredFunc: number;
  /** Of a participation survey its whole answer; it has no `questions`. */
  survey: PostedSurvey | ParticipationSurveyAnswer;
  questions?: AnsweredSurveyQuestion[];
  surveyType?: number;
  lastArticle?: string | null;
  isCompulsory?: boolean;
  activityID: number;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    Survey: SurveyParams;
  }
}

declare module '@/core/modal/kinds' {
  interface ModalData {
    surveyFinish: FinishSurveyData;
    surveySubmitted: { surveyData: FinishSurveyData };
  }
}
