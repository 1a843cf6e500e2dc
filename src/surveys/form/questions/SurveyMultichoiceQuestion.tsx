import { CheckBox } from '@/core/ui/CheckBox';
import { OptionsWithFreeAnswer } from './OptionsWithFreeAnswer';
import type { SurveyQuestionProps } from './props';

export const SurveyMultichoiceQuestion = (props: SurveyQuestionProps) => (
  <OptionsWithFreeAnswer
    {...props}
    role="checkbox"
    mark={(_, isTicked) => <CheckBox isTicked={isTicked} />}
  />
);
