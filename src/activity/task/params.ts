import type { UnitRecord } from '@/net/records';
import type { GetActivityDetail } from '../screen/context';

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
