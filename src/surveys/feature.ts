/*
 * Ties the survey screens and the two finish dialogs to the names under which the app opens them;
 * the dialog keys match the kinds added to ModalData.
 */
import type { Feature } from '@/core/feature';
import SurveyFinishModal from './finish/SurveyFinishModal';
import SurveySubmittedModal from './finish/SurveySubmittedModal';
import Survey from './form/Survey';
import SurveyDetail from './intro/SurveyDetail';
import SurveyList from './list/SurveyList';
import SurveyActivityParticipation from './participation/SurveyActivityParticipation';

export const feature: Feature = {
  dialogs: { surveyFinish: SurveyFinishModal, surveySubmitted: SurveySubmittedModal },
  screens: { SurveyList, SurveyDetail, Survey, SurveyActivityParticipation },
};
