/*
 * Gathers the exam screens and dialogs into one feature for registration, and starts two
 * background helpers as a side effect of being imported.
 */
import type { Feature } from '@/core/feature';
import ExamFinishModal from './engine/ExamFinishModal';
import { leadBackToExams } from './engine/leadBack';
import { tellRefusedExams } from './engine/tellRefusal';
import Exam from './Exam';
import ExamDetail from './intro/ExamDetail';
import GapFillingBlankModal from './questions/GapFillingBlankModal';
import ExamResult from './result/ExamResult';
import ExamResultDetail from './result/ExamResultDetail';

// Module code runs once, so these start a single time however often the feature is imported.
leadBackToExams();
tellRefusedExams();

export const feature: Feature = {
  dialogs: { gapFillingBlank: GapFillingBlankModal, examFinish: ExamFinishModal },
  screens: { ExamDetail, Exam, ExamResultDetail, ExamResult },
};
