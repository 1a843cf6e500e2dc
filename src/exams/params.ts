import type { GetActivityDetail } from '@/core/navigation/followUnit';
import type { ExamResultInfo, ExamResultQuestion, UnitRecord } from '@/net/records';

interface ExamParams {
  /** The exam's unit. */
  unit: UnitRecord;
  /** Loads its activity again, and lets follow what follows from a finished unit. */
  getActivityDetail: GetActivityDetail;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    ExamDetail: ExamParams & { title?: string };
    Exam: ExamParams;
    ExamResultDetail: Partial<ExamParams> & { unit: UnitRecord; title?: string };
    ExamResult: { questions: ExamResultQuestion[]; exam: ExamResultInfo };
  }
}
