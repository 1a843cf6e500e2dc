import { PassThrough } from 'node:stream';
import { command } from './command';
import { events, text } from './replies';
import type { Area } from './router';
import { now } from './now';

interface PushObject {
  pushType: number;
  [field: string]: unknown;
}

/** The push service: browsers listen to it, and what nobody hears yet waits. */
export const push: Area = (router) => {
  const pages = new Map<string, PassThrough>();
  const waiting = new Map<string, string[]>();

  const deliver = (token: string, event: string) => {
    const page = pages.get(token);
    if (page) page.write(event);
    else waiting.set(token, [...(waiting.get(token) ?? []), event]);
  };

  router.get('/push/events', ({ query }) => {
    const token = query.get('token');
    if (!token) return text('No push token.', 400);
    const page = new PassThrough();
    page.once('close', () => {
      if (pages.get(token) === page) pages.delete(token);
    });
    pages.set(token, page);
    waiting.get(token)?.forEach((event) => page.write(event));
    waiting.delete(token);
    return events(page);
  });

  command(router, 'push', (message, world) => {
    const { userID } = world.findPerson(message.user);
    const token = world.devices.get(userID)?.pushID;
    if (!token) throw new Error('This user has no device that takes pushes.');
    const objectInfo = message.objectInfo as PushObject;
    const { pushUniqueID } = world.notify({
      groupName: String(message.groupName ?? 'Cam Akademi'),
      notificationText: String(message.notificationText ?? 'Sizin için yeni bir bildirim var.'),
      ...objectInfo,
      userID,
      isSeen: false,
      sentDate: now(world).toISOString(),
    });
    const pushNotificationBody = JSON.stringify({
      objectInfo: JSON.stringify(objectInfo),
      pushNo: pushUniqueID,
      isAppStateBackground: message.isAppStateBackground ?? true,
    });
    deliver(token, `data: ${JSON.stringify({ pushNotificationBody })}\n\n`);
    return { pushNo: pushUniqueID };
  });
};
