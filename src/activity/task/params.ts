import type { GetActivityDetail } from '@/core/navigation/followUnit';
import type { UnitRecord } from '@/net/records';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    TaskDetail: { unit: UnitRecord; getActivityDetail: GetActivityDetail; title?: string };
    TaskExplanation: {
      explanation: string;
      /** Gets the text when the user adds it. */
      addFunction: (explanation: string) => void;
    };
  }
}
