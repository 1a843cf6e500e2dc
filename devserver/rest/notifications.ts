/*
 * Lists a person's notifications, marks them as seen, and reads and changes which kinds of push
 * they want. The choice is kept the other way round, as a set of muted kinds per person in
 * world.mutedPushes, so somebody without an entry gets every kind.
 */
import { json } from '../replies';
import type { Area } from '../router';
import { refusal, userRoutes } from './routes';

/** Kinds of pushes that nobody can switch off. */
const fixed = [2, 5];
/**
 * The kinds are the numbers 0 to 18.
 */
const pushTypes = Array.from({ length: 19 }, (_, messageType) => messageType);

interface SettingChange {
  messageType: number;
  status: 0 | 1;
}

export const notifications: Area = (router) => {
  const { get, post } = userRoutes(router);

  get('pushNotification/GetNotifications', ({ world, person }) =>
    json(
      world.notifications
        .filter(({ userID }) => userID === person.userID)
        .sort((one, other) => other.sentDate.localeCompare(one.sentDate)),
    ),
  );

  post('pushNotification/UpdateClickTime', ({ request, world, person }) => {
    const id = request.query.get('pushNotificationID');
    const clicked = world.notifications.find(
      ({ userID, pushUniqueID }) => userID === person.userID && String(pushUniqueID) === id,
    );
    if (!clicked) return refusal('No such notification.', 404);
    // Alters the stored notification itself, so the next listing shows it as seen.
    clicked.isSeen = true;
    return json(true);
  });

  get('pushNotification/Settings', ({ world, person }) => {
    const muted = world.mutedPushes.get(person.userID);
    return json(
      pushTypes.map((messageType) => ({
        messageType,
        status: !muted?.has(messageType),
        changeble: !fixed.includes(messageType),
      })),
    );
  });

  post('pushNotification/SetNotifications', ({ request, world, person }) => {
    // Works on a copy that is saved only after the whole loop. If the request mutes kind 3 and
    // then names kind 5, the refusal at 5 leaves kind 3 unmuted too. With no earlier entry the
    // copy starts empty.
    const muted = new Set(world.mutedPushes.get(person.userID));
    for (const { messageType, status } of request.body as SettingChange[]) {
      if (fixed.includes(messageType)) return refusal('This kind can not be changed.', 403);
      if (status) muted.delete(messageType);
      else muted.add(messageType);
    }
    world.mutedPushes.set(person.userID, muted);
    return json(true);
  });
};
