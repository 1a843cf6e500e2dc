import type { LearningPathActivity, LearningPathCourse } from '@/net/records';

declare module '@/core/modal/kinds' {
  interface ModalData {
    /** HTML. */
    48: { description: string };
    /** What is chosen opens, which puts another dialog in this one's place. */
    68: { item: LearningPathCourse; redirectToActivity: (run: LearningPathActivity) => void };
  }
}
