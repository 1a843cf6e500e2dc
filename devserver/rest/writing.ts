import type { CommentDraft } from '../../src/net/comments';
import type { WallPostDraft } from '../../src/net/records';
import type { ActivityComment } from '../comments/model';
import { previewOf } from '../groups/files';
import type { Comment, Group, GroupFile, Post, Written } from '../groups/model';
import { rightsIn } from '../groups/standing';
import { allWritten, findWritten } from '../groups/written';
import { isKnownObject } from '../learning/likes';
import { json, type Reply } from '../replies';
import type { Area } from '../router';
import { now } from '../now';
import { attachmentOf } from './files';
import { groupsOfCompany, inGroupWith } from './groups';
import { refusal, userRoutes, type Call } from './routes';

/** What was sent before, or belongs to the text already. */
function filesFor(call: Call, ids: readonly number[], before: readonly GroupFile[] = []) {
  return ids.map((id): GroupFile | undefined => {
    const known = before.find((file) => file.id === id);
    const sent = known ?? attachmentOf(call, id);
    if (!sent) return undefined;
    const { attachmentName, fileType, size = -1, isImage = false, fileUrl } = sent;
    const file = { id, attachmentName, fileType, size, isImage, fileUrl: fileUrl! };
    return known ?? { ...file, ...(isImage && { previewUrl: previewOf(String(id)) }) };
  });
}

const mentioned = /@\[\d+#\d+#[^#\]]+#[^#\]]+#(\d+)\]/g;

/** Whoever is mentioned is told: the ids have to be those of the text. */
const namesItsMentions = (text: string, ids: unknown) =>
  JSON.stringify([...text.matchAll(mentioned)].map(([, id]) => id)) === JSON.stringify(ids ?? []);

const wrong = () => refusal('This is no text with its files and mentions.', 400);

function postFrom(call: Call, group: Group, before?: Post): Partial<Post> | undefined {
  const draft = call.request.body as WallPostDraft;
  const { Description: text, WallPostImageIDs, WallPostRelObjectID: fileID } = draft;
  const pictures = filesFor(call, WallPostImageIDs, before?.pictures);
  const files = filesFor(call, fileID === -1 ? [] : [fileID], before?.files);
  const isWhole = [...pictures, ...files].every(Boolean);
  if (!isWhole || !namesItsMentions(text, draft.MentionedObjects)) return undefined;
  if (files.length && !rightsIn(group, call.person).canAddFiles) return undefined;
  return {
    ...{ text, isHtml: true, embedCode: draft.WallPostEmbedCode },
    ...{ pictures: pictures as GroupFile[], files: files as GroupFile[] },
  };
}

const newFacts = ({ world, person }: Call) => {
  const id = world.nextID();
  return {
    ...{ id, objectID: 6_000_000 + id, author: person.userID, likes: 0 },
    writtenOn: now(world).toISOString(),
  };
};

function addPost(call: Call, group: Group): Reply {
  const fields = postFrom(call, group);
  if (!fields) return wrong();
  const nothing = { text: '', isHtml: true, files: [], pictures: [], comments: [] };
  group.posts.unshift({ ...nothing, ...fields, ...newFacts(call), isPinned: false });
  return json(true);
}

function updatePost(call: Call, group: Group): Reply {
  const post = group.posts.find(({ id }) => id === (call.request.body as { Id: number }).Id);
  if (post?.author !== call.person.userID) return refusal('Only its author may edit it.', 403);
  const fields = postFrom(call, group, post);
  if (!fields) return wrong();
  Object.assign(post, fields);
  return json(true);
}

type Fields = Pick<Written, 'text' | 'isHtml' | 'embedCode' | 'files'>;

function commentFrom(call: Call, before?: Pick<Written, 'files'>): Fields | undefined {
  const draft = call.request.body as CommentDraft;
  const ids = [...(draft.Images ?? []), ...(draft.File ? [draft.File] : [])];
  const files = filesFor(call, ids, before?.files);
  const { commentBody: text } = draft;
  if (!files.every(Boolean) || !namesItsMentions(text, draft.MentionedObjects)) return undefined;
  return { text, isHtml: true, embedCode: draft.VideoEmbed ?? '', files: files as GroupFile[] };
}

function addComment(call: Call): Reply {
  const { world, company, person } = call;
  const { objectID, repliesTo, userUnitID } = call.request.body as CommentDraft;
  const about = Number(objectID);
  const fields = commentFrom(call);
  if (!fields) return wrong();
  const facts = newFacts(call);
  const comment: Comment = { ...fields, ...facts, objectID: facts.id, comments: [] };

  const groups = groupsOfCompany(call);
  const group = groups.find((one) => findWritten([one], about));
  if (group) {
    if (!rightsIn(group, person).canAct) return refusal('Only members may comment.', 403);
    const answered = repliesTo && allWritten([group]).find(({ id }) => id === repliesTo);
    (answered || findWritten([group], about)!).comments.push(comment);
    return json(true);
  }
  if (!isKnownObject(call, about)) return refusal('No such object.', 404);
  const { comments: _, ...own } = comment;
  world.comments.push({
    ...{ ...own, about, companyCode: company.code },
    ...(repliesTo && { repliesTo }),
    ...(userUnitID && { userUnitID }),
  });
  return json(true);
}

/** An answer stays where it is: the app doesn't say again what it answers. */
function updateComment(call: Call): Reply {
  const { world, company, person, request } = call;
  const isMeant = ({ id }: Pick<Written, 'id'>) => String(id) === request.params.id;
  const comment: ActivityComment | Comment | undefined =
    world.comments.find((one) => isMeant(one) && one.companyCode === company.code) ??
    allWritten(groupsOfCompany(call)).find(isMeant);
  if (!comment) return refusal('No such comment.', 404);
  if (comment.author !== person.userID) return refusal('Only its author may edit it.', 403);
  const fields = commentFrom(call, comment);
  if (!fields) return wrong();
  Object.assign(comment, fields);
  return json(true);
}

/** Posts and comments that people write and edit. */
export const writing: Area = (router) => {
  const { post, put } = userRoutes(router);
  post('socialgroups/AddPost', inGroupWith('canAct', addPost));
  put('socialgroups/UpdatePost', inGroupWith('canAct', updatePost));
  post('comments/AddComment', addComment);
  put('comments/UpdateComment/:id', updateComment);
};
