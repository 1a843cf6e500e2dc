import { findCompany } from '../addresses';
import { coverFile } from '../company/pictures';
import { groupPicture } from '../groups/files';
import type { Group, Post } from '../groups/model';
import { postRecord } from '../groups/records';
import { rightsIn } from '../groups/standing';
import { allWritten } from '../groups/written';
import { bytes, file, json, text, type Reply } from '../replies';
import type { Area } from '../router';
import { hasRunOut } from '../tokens';
import type { World } from '../world';
import { groupsOfCompany, inGroupWith } from './groups';
import { pageOf } from './lists';
import { refusal, userRoutes, type Call } from './routes';

/** Somebody tells the administrator of something. */
export interface Complaint {
  userID: number;
  about: number;
  text: string;
}

/** Complaints name groups and what is written there by their own ids. */
const isKnown = (call: Call, id: number) =>
  groupsOfCompany(call).some((group) => group.id === id) ||
  allWritten(groupsOfCompany(call)).some((written) => written.id === id) ||
  call.world.comments.some((comment) => comment.id === id);

const pinnedFirst = ({ posts }: Group) => [
  ...posts.filter(({ isPinned }) => isPinned),
  ...posts.filter(({ isPinned }) => !isPinned),
];

const pin = (isPinned: boolean) =>
  inGroupWith('isManager', ({ request }, { posts }) => {
    const post = posts.find(({ id }) => String(id) === request.query.get('wallPostID'));
    if (!post) return refusal('No such post.', 404);
    if (Boolean(post.isPinned) === isPinned) return refusal('It is so already.', 409);
    post.isPinned = isPinned;
    return json(true);
  });

function deletePost(call: Call) {
  const id = Number(call.request.query.get('objectID'));
  const isMeant = ({ objectID }: Post) => objectID === id;
  const group = groupsOfCompany(call).find(({ posts }) => posts.some(isMeant));
  const post = group?.posts.find(isMeant);
  if (!group || !post) return refusal('No such post.', 404);
  const { canAct, isManager } = rightsIn(group, call.person);
  if (!canAct || !(isManager || post.author === call.person.userID))
    return refusal('You may not delete this post.', 403);
  group.posts.splice(group.posts.indexOf(post), 1);
  return json(true);
}

async function pictureOf(world: World, source: string): Promise<Reply> {
  const upload = world.uploads.get(Number(source))?.file;
  if (upload) return bytes(Buffer.from(await upload.arrayBuffer()), upload.type);
  const picture = coverFile(source);
  return picture ? file(picture) : text('No such picture.', 404);
}

/** What is written in the groups. */
export const walls: Area = (router) => {
  const { get, put, delete: remove } = userRoutes(router);

  get(
    'socialgroups/WallPosts',
    inGroupWith('canRead', (call, group) =>
      json(pageOf(call, pinnedFirst(group)).map((post) => postRecord(call, group, post))),
    ),
  );
  put('SocialGroups/PinWallPost', pin(true));
  remove('SocialGroups/PinOutWallPost', pin(false));
  remove('socialgroups/DeletePost', deletePost);

  put('objects/:id/complain', (call) => {
    const { request, world, person } = call;
    const about = Number(request.params.id);
    if (!isKnown(call, about)) return refusal('No such object.', 404);
    world.complaints.push({ userID: person.userID, about, text: String(request.body) });
    return json(true);
  });

  // Pictures are shown to whoever is signed in.
  router.get('/:company/previews', async ({ params, query }, world) => {
    const owner = world.tokens.get(query.get('token') ?? '');
    const code = owner && !hasRunOut(world, owner) && world.findPerson(owner.userID).companyCode;
    if (!code || code !== findCompany(world, params.company)?.code) return text('Sign in.', 401);
    return pictureOf(world, query.get('of') ?? '');
  });

  // Those of the groups are no secret.
  router.get('/:company/groupPictures', ({ params, query }, world) => {
    const source = query.get('of') ?? '';
    const groups = world.groups.get(findCompany(world, params.company)?.code ?? '') ?? [];
    const address = groupPicture(source);
    return groups.some(({ picture, cover }) => picture === address || cover === address)
      ? pictureOf(world, source)
      : text('No such picture.', 404);
  });
};
