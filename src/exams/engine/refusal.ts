import { language } from '@/core/language';
import { serverText } from '@/core/text/htmlWords';
import { asFailure } from '@/net/failure';

export const isRefused = (reason: unknown): boolean => asFailure(reason).response?.status === 403;

/** Why the server doesn't let the user take, or end, the exam; nothing when it doesn't say. */
export const explanationOf = (reason: unknown): string =>
  (isRefused(reason) && serverText(asFailure(reason).response?.data)) || '';

export const refusalText = (reason: unknown): string =>
  explanationOf(reason) || language.unexpectedError;
