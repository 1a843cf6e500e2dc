import { isHtml } from './markup';

/** A refusal in the server's own words; nothing when it sent a record or a page of markup. */
export const serverText = (reply: unknown): string | undefined =>
  typeof reply === 'string' && reply.trim() !== '' && !isHtml(reply) ? reply : undefined;
