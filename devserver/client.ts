import type { ContentEntry, UnitRecord } from '../src/net/records';
import type { DevServer } from './index';
import { issueToken } from './tokens';

/** Calls of the REST service as somebody who has signed in. */
export function clientOf({ url, world }: DevServer, person = world.addPerson()) {
  // A new token each time: tests move the clock.
  const headers = () => ({
    'Access-Token': issueToken(world, person, 'rest'),
    'Content-Type': 'application/json',
  });
  /** The company's web address; its pictures stand below it, too. */
  const web = `${url}/${person.companyCode}/`;
  const send = (method: string, path: string, body?: unknown) =>
    fetch(`${web}api/${path}`, { method, headers: headers(), body: JSON.stringify(body) });
  const ask = async (method: string, path: string, body?: unknown) =>
    (await send(method, path, body)).json();
  return { person, web, send, ask, read: (path: string) => ask('GET', path) };
}

/** The units of an activity, in folders at any depth. */
export const unitsOf = (content?: ContentEntry[] | null): UnitRecord[] =>
  (content ?? []).flatMap(({ unit, directory }) =>
    unit ? [unit] : unitsOf(directory?.unitordirectories),
  );
