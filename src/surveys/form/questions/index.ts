import type { ComponentType } from 'react';
import { surveyQuestionTypes as types, type SurveyQuestionTypes } from '@/core/enumerations';
import type { SurveyQuestionProps } from './props';
import { SurveyGridQuestion, SurveyTrueFalseQuestion } from './RingOptions';
import { SurveyClassicQuestion } from './SurveyClassicQuestion';
import { SurveyDropdownQuestion } from './SurveyDropdownQuestion';
import { SurveyFiveScaleQuestion } from './SurveyFiveScaleQuestion';
import { SurveyMultichoiceQuestion } from './SurveyMultichoiceQuestion';
import { SurveyStandardQuestion } from './SurveyStandardQuestion';

export const surveyQuestions: Record<SurveyQuestionTypes, ComponentType<SurveyQuestionProps>> = {
  [types.standard]: SurveyStandardQuestion,
  [types.multichoice]: SurveyMultichoiceQuestion,
  [types.trueFalse]: SurveyTrueFalseQuestion,
  [types.fiveScale]: SurveyFiveScaleQuestion,
  [types.dropdown]: SurveyDropdownQuestion,
  [types.classic]: SurveyClassicQuestion,
  [types.grid]: SurveyGridQuestion,
};
