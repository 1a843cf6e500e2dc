import type { ComponentType } from 'react';
import { activityUnitTypes, type ActivityUnitTypes } from '@/core/enumerations';
import type { UnitCardProps } from '../screen/context';
import { AppUnitCard } from './AppUnitCard';
import { FileUnitCard } from './FileUnitCard';
import { PdfUnitCard } from './PdfUnitCard';
import { ExamUnitCard } from '../exam/ExamUnitCard';
import { InClassSessionCard } from '../sessions/InClassSessionCard';
import { VirtualClassCard } from '../sessions/VirtualClassCard';
import { TaskUnitCard } from '../task/TaskUnitCard';
import { VideoUnitCard } from './VideoUnitCard';
import { WebContentCard } from './WebContentCard';

/** What fills the slot for a unit of each kind. */
export const unitCards: Record<ActivityUnitTypes, ComponentType<UnitCardProps>> = {
  [activityUnitTypes.video]: VideoUnitCard,
  [activityUnitTypes.inClass]: InClassSessionCard,
  [activityUnitTypes.virtualClass]: VirtualClassCard,
  [activityUnitTypes.exam]: ExamUnitCard,
  [activityUnitTypes.task]: TaskUnitCard,
  [activityUnitTypes.pdf]: PdfUnitCard,
  [activityUnitTypes.file]: FileUnitCard,
  [activityUnitTypes.eLearning]: WebContentCard,
  [activityUnitTypes.app]: AppUnitCard,
};
