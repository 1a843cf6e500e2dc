import { json } from '../replies';
import type { Area } from '../router';
import { refusal, userRoutes, type Call } from './routes';

const confirmedBy = ({ world, person }: Call) =>
  world.confirmedAnnouncements.get(person.userID) ?? new Set<number>();

const announcementsFor = (call: Call) =>
  call.world.announcements.filter(
    ({ companyCode, userIDs }) =>
      companyCode === call.company.code && (userIDs?.includes(call.person.userID) ?? true),
  );

const queueOf = (call: Call) =>
  call.world.compulsoryAnnouncements.filter(
    ({ annID, userIDs }) => userIDs.includes(call.person.userID) && !confirmedBy(call).has(annID),
  );

export const announcements: Area = (router) => {
  const { get, put } = userRoutes(router);

  get('announcements', (call) => {
    const forActivities = call.request.query.get('forActivities') === 'true';
    const confirmed = confirmedBy(call);
    return json(
      announcementsFor(call)
        .filter(({ activityID }) => (activityID !== null) === forActivities)
        .map(({ userIDs: _, ...announcement }) => ({
          ...announcement,
          approved: confirmed.has(announcement.id),
        })),
    );
  });

  get('queue', (call) =>
    json(queueOf(call).map(({ userIDs: _, ...parameters }) => ({ parameters }))),
  );

  put('notifications/:id', (call) => {
    const id = Number(call.request.params.id);
    const known = [
      ...announcementsFor(call).map((announcement) => announcement.id),
      ...queueOf(call).map(({ annID }) => annID),
    ];
    if (!known.includes(id)) return refusal('No such announcement.', 404);
    if (confirmedBy(call).has(id)) return refusal('It is confirmed already.', 409);
    call.world.confirmedAnnouncements.set(call.person.userID, confirmedBy(call).add(id));
    return json(true);
  });
};
