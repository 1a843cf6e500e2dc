/*
 * Lists, adds and deletes the files and links that a group has collected. Each route goes through
 * inGroupWith, which finds the group and checks the right named there. A file must have been
 * uploaded before it can be added, since the request brings only its id, while a link needs just
 * its address.
 */
import type { GroupResource } from '../../src/net/records';
import { link } from '../groups/files';
import type { Group, GroupFile, Resource } from '../groups/model';
import { fileRecord } from '../groups/records';
import { rightsIn } from '../groups/standing';
import { json } from '../replies';
import type { Area } from '../router';
import { inGroupWith } from './groups';
import { matches, pageOf } from './lists';
import { refusal, userRoutes, type Call } from './routes';

/**
 * Used both for the flag in the record and for the deletion itself, so the client offers what the
 * server will accept.
 */
const mayDelete = ({ person }: Call, group: Group, { addedBy }: Resource) => {
  const { canAct, isManager } = rightsIn(group, person);
  return canAct && (isManager || addedBy === person.userID);
};

function resourceRecord(call: Call, group: Group, resource: Resource): GroupResource {
  const { id, fileType, fileUrl, size, attachmentName } = fileRecord(call, resource);
  return {
    Id: id,
    ContentType: fileType,
    ResourceUrl: fileUrl,
    ResourceFileSize: size,
    ResourceName: attachmentName,
    CanDeleteResource: mayDelete(call, group, resource),
  };
}

/**
 * Says either which upload to add or which address. If both are sent, the address wins in
 * addedFile.
 */
interface Addition {
  GroupID: number;
  ResourceId?: number;
  ResourceUrl?: string;
}
/**
 * Without a body the GroupID is undefined, which matches no group, so the request ends in a 404
 * instead of an exception.
 */
const bodyOf = ({ request }: Call) => (request.body ?? {}) as Addition;

function addedFile(call: Call): GroupFile | undefined {
  const { ResourceId, ResourceUrl } = bodyOf(call);
  const { world, person } = call;
  if (ResourceUrl) return link(world.nextID(), ResourceUrl);
  const upload = world.uploads.get(Number(ResourceId));
  // Covers two cases with one test: an unknown id gives undefined, which is no user's id, and an
  // upload of somebody else has another id.
  if (upload?.userID !== person.userID) return undefined;
  const { name, type, size } = upload.file;
  // The address is kept relative here, while attachmentOf puts the server's address in front.
  return {
    id: Number(ResourceId),
    attachmentName: name,
    fileType: type,
    size,
    isImage: type.startsWith('image/'),
    fileUrl: `uploads/${ResourceId}/${encodeURIComponent(name)}`,
  };
}

/** The files and links that a group collects. */
export const groupResources: Area = (router) => {
  const { get, post, delete: remove } = userRoutes(router);

  get(
    'socialgroups/Resources',
    inGroupWith('canRead', (call, group) => {
      // Filters before paging, so a page is filled from the matches alone.
      const found = group.resources.filter(({ attachmentName }) => matches(call, attachmentName));
      return json(pageOf(call, found).map((resource) => resourceRecord(call, group, resource)));
    }),
  );

  // The group's id comes in the body here, so the route passes its own reader in place of the one
  // for the query.
  post(
    'socialgroups/AddResource',
    inGroupWith(
      'canAddResources',
      (call, group) => {
        const file = addedFile(call);
        if (!file) return refusal('No such file.', 400);
        // New resources go to the front. `addedBy` is what later lets this person delete the
        // resource without being a manager.
        group.resources.unshift({ ...file, addedBy: call.person.userID });
        return json(true);
      },
      (call) => bodyOf(call).GroupID,
    ),
  );

  remove(
    'socialgroups/DeleteResource',
    inGroupWith('canAct', (call, group) => {
      const id = call.request.query.get('objectID');
      // The query gives text, so the id is turned into text too. A missing objectID is null and
      // matches nothing.
      const resource = group.resources.find((known) => String(known.id) === id);
      if (!resource) return refusal('No such resource.', 404);
      if (!mayDelete(call, group, resource)) return refusal('You may not delete this.', 403);
      group.resources.splice(group.resources.indexOf(resource), 1);
      return json(true);
    }),
  );
};
