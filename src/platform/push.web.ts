import { browserDevice } from './browserDevice';
import { buildConfig } from './config';

/** The body of a push as its service delivers it. */
export type PushBody = Record<string, unknown>;

/*
 * A page has no push service of its own. In development the stand-in server plays it: whatever it
 * sends to this page's token counts as a push that was tapped.
 */
const tokenKey = 'pushToken';
const listeners: ((body: PushBody) => void)[] = [];

function token(): string {
  const known = sessionStorage.getItem(tokenKey);
  if (known) return known;
  const fresh = crypto.randomUUID();
  sessionStorage.setItem(tokenKey, fresh);
  return fresh;
}

export const requestPushPermission = async (): Promise<boolean> => browserDevice.pushAllowed;
export const arePushesRefused = async (): Promise<boolean> => !browserDevice.pushAllowed;

let source: EventSource | undefined;

export async function getPushToken(): Promise<string | null> {
  const { pushEventsUrl } = buildConfig;
  if (!pushEventsUrl) return null;
  source ??= new EventSource(`${pushEventsUrl}?token=${token()}`);
  source.onmessage = ({ data }) => {
    const body = JSON.parse(data) as PushBody;
    listeners.forEach((listener) => listener(body));
  };
  return token();
}

export const onPushToken = (_listener: (token: string) => void): void => {};
export function onPushPressed(listener: (body: PushBody) => void): void {
  listeners.push(listener);
  if (browserDevice.openingPush) listener(browserDevice.openingPush);
}
export const removeShownPushes = (): void => {};

export function setIconBadge(count: number): void {
  browserDevice.iconBadge = count;
}
export async function openNotificationSettings(): Promise<void> {
  browserDevice.openedSettings += 1;
}
