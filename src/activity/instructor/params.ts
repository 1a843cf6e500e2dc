import type { SessionPerson } from '@/net/records';

export interface InstructorParams {
  /** From a survey it has a `userCode` with the number that a session has as `id`. */
  instructor: SessionPerson & { userCode?: string | number };
  /** Of a survey, its own id. */
  unitID: number;
  survey?: boolean;
}

type MessageParams = Omit<InstructorParams, 'instructor'> & {
  instructorProp: InstructorParams['instructor'];
  /** What the profile had loaded. */
  instructor?: object;
};

declare module '@/core/navigation/routes' {
  interface RouteParams {
    Instructor: InstructorParams;
    InstructorMessage: MessageParams;
  }
}

export const instructorId = ({ id, userCode }: InstructorParams['instructor'], survey?: boolean) =>
  Number(survey ? userCode : id);
