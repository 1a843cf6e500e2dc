import { OptionImage } from '@/core/ui/OptionImage';
import { OptionsWithFreeAnswer } from './OptionsWithFreeAnswer';
import type { SurveyQuestionProps } from './props';

export const SurveyStandardQuestion = (props: SurveyQuestionProps) => (
  <OptionsWithFreeAnswer
    {...props}
    role="radio"
    mark={(position, isActive) => (
      <OptionImage kind="letter" position={position} isActive={isActive} />
    )}
  />
);
