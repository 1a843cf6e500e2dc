import { language } from '@/core/language';
import { asFailure } from '@/net/failure';

export const isRefused = (reason: unknown): boolean => asFailure(reason).response?.status === 403;

/** Why the server doesn't let the user take, or end, the exam. */
export function refusalText(reason: unknown): string {
  const body = asFailure(reason).response?.data;
  return isRefused(reason) && typeof body === 'string' && body ? body : language.unexpectedError;
}
