import type { GetActivityDetail } from '@/activity';
import type { UnitRecord } from '@/net/records';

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
  }
}
