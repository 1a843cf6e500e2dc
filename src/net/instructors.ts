import { backendVersionIsOld } from '@/core/session/switches';
import { getEncryptedPhotoURL } from '@/core/text';
import { dataOf } from './calls';
import { routeAddQueryParamater } from './query';
import { recordsOf } from './recordsOf';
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

const texts = [
  'resume',
  'explanations',
  'audiences',
  'references',
  'specifications',
  'jobExperiences',
] as const;

/** A text that the server doesn't tell is missing; one that it tells as empty isn't. */
export type InstructorProfile = Partial<Record<(typeof texts)[number], string>> & {
  /** The address of the photo below the customer's. */
  photo?: string;
  companies: { text: string }[];
  professions: { text: string }[];
};

export async function loadInstructor(instructorId: number): Promise<InstructorProfile> {
  const reply = await getInstructor(instructorId);
  // Some servers send the person alone.
  const person = reply.instructor ?? (reply as unknown as InstructorRecord['instructor']);
  const isText = (text: unknown) => typeof text === 'string';
  return {
    ...Object.fromEntries(
      texts.map((name) => [name, person[name]]).filter(([, text]) => isText(text)),
    ),
    photo: person.id && person.PhotoURL ? await getEncryptedPhotoURL(person) : undefined,
    companies: recordsOf(reply.companies, ({ text }) => isText(text)),
    professions: recordsOf(reply.professions, ({ text }) => isText(text)),
  };
}

export interface InstructorMessageRequest {
  /** Always empty. */
  subject: string;
  receiverID: number;
  body: string;
  /** The unit, or the survey, that it is about. */
  activeUnitID?: number;
}
export const sendMessageToInstructor = (message: InstructorMessageRequest) =>
  dataOf(restApi.post<unknown>('/messages/SendMessageToInstructor', message));
