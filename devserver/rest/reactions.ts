/*
 * Keeps likes and favourites and lists who likes an object. Both marks are sets of user ids under
 * the object's id, in world.likes and world.favourites, and one function, mark, makes the four
 * handlers that add to or take from them. answerLikers is exported for use by another route and
 * reads the same likes.
 */
import type { Colleague } from '../company/colleagues';
import { authorRecord } from '../groups/records';
import { isKnownObject, mayReactTo, othersWhoLike } from '../learning/likes';
import { json } from '../replies';
import type { Area } from '../router';
import { pageOf } from './lists';
import { refusal, userRoutes, type Call } from './routes';

/** Whoever uses the app here comes first. */
export function answerLikers(call: Call) {
  const { world, request } = call;
  const objectID = Number(request.query.get('objectID'));
  if (!isKnownObject(call, objectID)) return refusal('No such object.', 404);
  const users = [...(world.likes.get(objectID) ?? [])].map((id) => world.findPerson(id));
  // Colleagues fill up the list after the real likes, as many as othersWhoLike says; paging then
  // runs over both.
  const others = world.colleagues.slice(0, othersWhoLike(call, objectID));
  return json({ users: pageOf<Colleague>(call, [...users, ...others]).map(authorRecord) });
}

/** Who likes a thing, and whose favourite it is. */
export const reactions: Area = (router) => {
  const { put } = userRoutes(router);
  const mark = (list: 'likes' | 'favourites', isWanted: boolean) => (call: Call) => {
    const { world, person, request } = call;
    const objectID = Number(request.params.id);
    if (!isKnownObject(call, objectID)) return refusal('No such object.', 404);
    // Tested after the object is known, so 403 means that the object exists but this person may
    // not mark it.
    if (!mayReactTo(call, objectID)) return refusal('Only members may do this.', 403);
    const users = world[list].get(objectID) ?? new Set();
    // One test for both directions: liking what is already liked and undoing a like that isn't
    // there each give 409.
    if (users.has(person.userID) === isWanted) return refusal('It is so already.', 409);
    if (isWanted) users.add(person.userID);
    else users.delete(person.userID);
    // Stores the set in case it was newly made above; otherwise it puts back the same one.
    world[list].set(objectID, users);
    return json(true);
  };
  put('objects/:id/like', mark('likes', true));
  put('objects/:id/undoLike', mark('likes', false));
  put('objects/ObjectAction/:id/favorite', mark('favourites', true));
  put('objects/ObjectAction/:id/undoFavorite', mark('favourites', false));
};
