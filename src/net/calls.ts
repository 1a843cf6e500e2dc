import type { AxiosResponse } from 'axios';
import type { RequestFailure } from './failure';

/** The version that newer routes are asked for. */
export const version2 = { headers: { 'api-version': '2.0' } };
/** The same, as some of them spell it. */
export const shortVersion2 = { headers: { 'api-version': '2' } };

/** The answer of a call that never rejects. */
export type Outcome<T> = { isSuccess: true; data: T } | { isSuccess: false; error: RequestFailure };

export const outcomeOf = <T>(call: Promise<AxiosResponse<T>>): Promise<Outcome<T>> =>
  call.then(
    ({ data }) => ({ isSuccess: true, data }),
    (error: RequestFailure) => ({ isSuccess: false, error }),
  );

export const dataOf = async <T>(call: Promise<AxiosResponse<T>>): Promise<T> => (await call).data;
