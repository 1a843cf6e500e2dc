/*
 * Creates groups and changes the settings of existing ones. Both routes send the form through
 * settingsFor, which gives either the group's fields or a string with the reason why not, to be
 * answered with status 400. Add completes the fields with a new id, empty lists and a first
 * manager, while Update writes them over the group and leaves its posts and standings alone.
 */
import type { GroupSettings } from '../../src/net/records';
import { inDays } from '../company/courses/when';
import { groupPicture } from '../groups/files';
import type { Group } from '../groups/model';
import { json, text } from '../replies';
import type { Area } from '../router';
import { groupsOfCompany, inGroupWith } from './groups';
import { refusal, userRoutes, type Call } from './routes';

/** Whoever leads others may. */
export const canCreateGroups = ({ world, person }: Call): boolean =>
  world.people.some(({ managerID }) => managerID === person.userID);

const settingsIn = ({ request }: Call) => request.body as GroupSettings;

/**
 * Just the fields that the form decides. Update assigns all of them to the group, so anything
 * added here gets overwritten on each update.
 */
type Settings = Pick<
  Group,
  | ('title' | 'explanation' | 'registration' | 'isPublic' | 'onlyManagers' | 'sendsMails')
  | ('pictureID' | 'coverID' | 'picture' | 'cover')
>;

/** The group as the form wants it; why not, when it can't be. */
function settingsFor(call: Call, group?: Group): Settings | string {
  const sent = settingsIn(call);
  // Refuses a missing name as well as one of nothing but spaces.
  if (!sent.Name?.trim()) return 'A group needs a name.';
  const [pictureID, coverID] = [sent.ImageID, sent.CoverImageID];
  // The picture that the group has already counts as there even without an upload, so saving the
  // form with unchanged pictures works.
  const isThere = (id: number, old?: number) => id === old || call.world.uploads.has(id);
  if (!isThere(pictureID, group?.pictureID) || !isThere(coverID, group?.coverID))
    return 'The picture is missing.';
  // A picture whose id is unchanged is kept as it is: if the group has 40 and 40 is sent,
  // `picture` stays, while 41 gets a new one from groupPicture.
  return {
    title: sent.Name,
    explanation: sent.Description.trim(),
    registration: sent.RegistrationStatus,
    isPublic: sent.IsContentPublic,
    onlyManagers: {
      act: sent.OnlyManagersCanMakeOperations,
      addResources: sent.OnlyManagersCanAddResource,
      addFiles: sent.OnlyManagersCanAddFile,
    },
    sendsMails: sent.MailStatus === 1,
    ...{ pictureID, coverID },
    picture: group?.pictureID === pictureID ? group.picture : groupPicture(pictureID),
    cover: group?.coverID === coverID ? group.cover : groupPicture(coverID),
  };
}

/** What the managers of a group decide about it. */
export const groupSettings: Area = (router) => {
  const { post, put } = userRoutes(router);

  post('socialgroups/Add', (call) => {
    if (!canCreateGroups(call)) return refusal('You may not create groups.', 403);
    const settings = settingsFor(call);
    if (typeof settings === 'string') return text(settings, 400);
    const id = call.world.nextID();
    // The creator is the only one with a recorded standing, as manager. An id of 12 gives the
    // objectID 6000012.
    groupsOfCompany(call).push({
      ...{ ...settings, id, objectID: 6_000_000 + id, createdOn: inDays(0) },
      standings: new Map([[call.person.userID, 'manager']]),
      ...{ usualStanding: 'none', posts: [], resources: [], notifications: [] },
    });
    return json(true);
  });

  put(
    'socialgroups/Update',
    inGroupWith(
      'isManager',
      (call, group) => {
        const settings = settingsFor(call, group);
        if (typeof settings === 'string') return text(settings, 400);
        // Changes the group in place, so the company's list needs no update.
        Object.assign(group, settings);
        return json(true);
      },
      (call) => settingsIn(call).Id,
    ),
  );
};
