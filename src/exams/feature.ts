import type { Feature } from '@/core/feature';
import ExamFinishModal from './engine/ExamFinishModal';
import Exam from './Exam';
import GapFillingBlankModal from './questions/GapFillingBlankModal';

export const feature: Feature = {
  dialogs: { 35: GapFillingBlankModal, 36: ExamFinishModal },
  screens: { Exam },
};
