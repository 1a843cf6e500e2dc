import type { AxiosResponse } from 'axios';
import { flag, readAs, record, text, type RecordOf } from './schema';

/** What the servers say to most changes. */
export const answer = record({
  isSuccess: flag,
  /** Why not, or the id of what is new. */
  message: text,
});
export type Answer = RecordOf<typeof answer>;

/** Rejects with the reply when the server did nothing. */
export async function succeeded(call: Promise<AxiosResponse<unknown>>) {
  const reply = await readAs(answer, call);
  if (reply.data.isSuccess) return reply;
  throw { ...reply, data: { ...reply.data, isSuccess: false } };
}
