/*
 * Answers requests for the comments on an object and for deleting one of them. Reading filters the
 * world's comments by company, object and unit, then sends them along with their files and
 * authors, which the comment records name only by id. Deleting looks among the same comments first
 * and then, with the same id, among those written in the company's groups. The world keeps the
 * comments of all companies in one array, so both paths have to compare the company code.
 */
import type { CommentRecord } from '../../src/net/records';
import type { Sent } from '../../src/net/schema';
import type { ActivityComment } from '../comments/model';
import { authorRecord, fileRecord } from '../groups/records';
import { everybodyIn, rightsIn } from '../groups/standing';
import { allWritten } from '../groups/written';
import { isKnownObject, likesOf } from '../learning/likes';
import { json } from '../replies';
import type { Area } from '../router';
import { groupsOfCompany } from './groups';
import { onNewServers, onOldServers, refusal, userRoutes, type Call } from './routes';

function commentRecord(call: Call, comment: ActivityComment): Sent<CommentRecord> {
  const isOwn = comment.author === call.person.userID;
  // All pictures go into `images`, but of the other files only the first gets into `file`. The
  // rest still reach the client through the attachments in answerComments.
  const pictures = comment.files.filter(({ isImage }) => isImage);
  return {
    id: comment.id,
    objectID: comment.about,
    user: comment.author,
    repliesTo: comment.repliesTo ?? null,
    commentBody: comment.text,
    hasHTMLContent: comment.isHtml,
    videoEmbed: comment.embedCode ?? '',
    file: comment.files.find(({ isImage }) => !isImage)?.id ?? null,
    images: pictures.map(({ id }) => id),
    postedOn: comment.writtenOn,
    userCanEdit: isOwn,
    userCanDelete: isOwn,
    userCanComplain: true,
    userHasDisliked: false,
    numberOfDislikes: 0,
    ...likesOf(call, comment.id, comment.likes),
  };
}

/** Everybody sees those on a task that belong to nobody's own work. */
function answerComments(call: Call) {
  const { world, company, request } = call;
  const about = Number(request.query.get('objectID'));
  if (!isKnownObject(call, about)) return refusal('No such object.', 404);
  // A missing userUnitID gives Number(null), which is 0. Then only comments without a unit pass
  // the filter: one with unit 12 stays out, as 12 is not 0.
  const work = Number(request.query.get('userUnitID'));
  const found = world.comments.filter(
    (comment) =>
      comment.companyCode === company.code &&
      comment.about === about &&
      (!comment.userUnitID || comment.userUnitID === work),
  );
  // A set, so that somebody with three comments is sent once among the users.
  const authors = new Set(found.map(({ author }) => author));
  return json({
    comments: found.map((comment) => commentRecord(call, comment)),
    attachments: found.flatMap(({ files }) => files.map((file) => fileRecord(call, file))),
    users: everybodyIn(world, company)
      .filter(({ userID }) => authors.has(userID))
      .map(authorRecord),
  });
}

function deleteFromWall(call: Call, id: number) {
  for (const group of groupsOfCompany(call))
    for (const { comments } of allWritten([group])) {
      // The search goes group by group because the rights checked below must be those in the group
      // where the comment was found.
      const place = comments.findIndex((comment) => comment.id === id);
      if (place < 0) continue;
      const { canAct, isManager } = rightsIn(group, call.person);
      if (!canAct || !(isManager || comments[place]!.author === call.person.userID))
        return refusal('You may not delete this comment.', 403);
      // Removes in place, which relies on allWritten handing out the stored arrays and not copies.
      comments.splice(place, 1);
      return json(true);
    }
  return refusal('No such comment.', 404);
}

/** Its answers go with it. */
const deleteComment = (idOf: (call: Call) => unknown) => (call: Call) => {
  const { world, company, person } = call;
  const wanted = Number(idOf(call));
  const comment = world.comments.find(
    ({ id, companyCode }) => id === wanted && companyCode === company.code,
  );
  if (!comment) return deleteFromWall(call, wanted);
  if (comment.author !== person.userID) return refusal('Only its author may delete it.', 403);
  // Keeps all but the comment and its direct answers: for 5, that drops comment 5 and those whose
  // repliesTo is 5.
  const others = world.comments.filter((one) => one !== comment && one.repliesTo !== wanted);
  // Empties and refills the same array instead of assigning a new one, so whatever holds a
  // reference to it sees the change.
  world.comments.splice(0, Infinity, ...others);
  return json(true);
};

/** What people write on activities, courses and tasks; on walls they are part of their post. */
export const comments: Area = (router) => {
  const { get, delete: remove } = userRoutes(router);
  get('comments', answerComments);
  remove('comments', onNewServers(deleteComment(({ request }) => request.query.get('id'))));
  remove('comments/:id', onOldServers(deleteComment(({ request }) => request.params.id)));
};
