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

declare module '@/core/modal/kinds' {
  interface ModalData {
    examFinish: {
      finishExam: () => void;
      /** Leaves the exam unfinished. */
      goBack: () => void;
      /** As it was when the dialog opened. */
      exam: { answered: number; empty: number; remainingTime: number };
      /** The exam ends whatever the user does. */
      timeFinished: boolean;
      /** The user may leave and go on later. */
      isLeftAndGoBack: boolean;
    };
  }
}
