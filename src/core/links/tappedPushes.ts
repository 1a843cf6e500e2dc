import { getOpeningPush, onPushPressed, type PushBody } from '@/platform/push';
import { mustSetPassword } from '../store/owner';
import { onNotificationPressed, type PushObject } from './openPush';

const record = (value: unknown): Record<string, unknown> | undefined => {
  try {
    const read: unknown = typeof value === 'string' ? JSON.parse(value) : value;
    return typeof read === 'object' && read ? { ...read } : undefined;
  } catch {
    return undefined;
  }
};

/** The servers put what a push speaks of into a parcel, or beside the texts. */
function readPush(body: PushBody): PushObject | undefined {
  const parcel = [body.pushNotificationBody, body.aps, body]
    .map(record)
    .find((fields) => fields?.objectInfo);
  const push = record(parcel?.objectInfo);
  const pushUniqueID = parcel?.pushNo;
  if (!push || (typeof pushUniqueID !== 'number' && typeof pushUniqueID !== 'string')) return;
  return { ...push, pushUniqueID } as PushObject;
}

/** Set once a session stands: until then a tapped push waits. */
let sessionStands = false;
let waiting: PushObject | undefined;
let lastRouted: PushObject['pushUniqueID'] | undefined;

function route(push: PushObject): void {
  // The same tap can arrive as the push that opened the app and as an event.
  if (push.pushUniqueID === lastRouted) return;
  lastRouted = push.pushUniqueID;
  void onNotificationPressed(push, true);
}

onPushPressed((body) => {
  const push = readPush(body);
  if (!push) return;
  if (sessionStands) route(push);
  else waiting = push;
});

/** Time for the first screen to stand before another opens above it. */
const openingDelay = 500;

/** The session stands: the push that opened the app can be followed now. */
export async function routeOpeningPush(): Promise<void> {
  // Who must set a new password sees nothing else before.
  if (mustSetPassword()) return;
  sessionStands = true;
  const body = await getOpeningPush().catch(() => null);
  const push = waiting ?? (body ? readPush(body) : undefined);
  waiting = undefined;
  if (push) setTimeout(() => sessionStands && route(push), openingDelay);
}

/** Nobody is signed in any more: what was pushed to the last user is not the next one's. */
export function holdPushes(): void {
  sessionStands = false;
  waiting = undefined;
}
