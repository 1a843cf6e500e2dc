import { backendVersionIsOld } from '@/core/session/switches';
import { dataOf } from './calls';
import { routeAddQueryParamater } from './query';
import { restApi } from './rest';

export interface InstructorRecord {
  instructor: {
    id: number;
    PhotoURL?: string | null;
    resume?: string | null;
    explanations?: string | null;
    audiences?: string | null;
    references?: string | null;
    specifications?: string | null;
    jobExperiences?: string | null;
  };
  companies?: { id: number; text: string }[] | null;
  professions?: { id: number; text: string }[] | null;
}

export const getInstructor = (instructorId: number) =>
  dataOf(
    restApi.get<InstructorRecord>(
      backendVersionIsOld()
        ? routeAddQueryParamater('/instructors', { id: instructorId })
        : `/instructors/GetById/${encodeURIComponent(instructorId)}`,
    ),
  );

export interface InstructorMessageRequest {
  /** Always empty. */
  subject: string;
  receiverID: number;
  body: string;
  /** The unit, or the survey, that it is about. */
  activeUnitID: number;
}
export const sendMessageToInstructor = (message: InstructorMessageRequest) =>
  dataOf(restApi.post<unknown>('/messages/SendMessageToInstructor', message));
