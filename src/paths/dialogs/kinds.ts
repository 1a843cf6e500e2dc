import type { LearningPathActivity, LearningPathCourse } from '@/net/records';

declare module '@/core/modal/kinds' {
  interface ModalData {
    /** HTML. */
    description: { description: string };
    /** What is chosen opens, which puts another dialog in this one's place. */
    courseRegistration: {
      item: LearningPathCourse;
      redirectToActivity: (run: LearningPathActivity) => void;
    };
  }
}
