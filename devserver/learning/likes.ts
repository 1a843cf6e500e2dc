import { unitsIn } from '../company/courses/model';
import { learningPathsOf } from '../company/offers';
import { rightsIn } from '../groups/standing';
import { findWritten } from '../groups/written';
import type { Call } from '../rest/routes';

/** Whether the company has such a thing to like. */
export const isKnownObject = ({ world, company }: Call, objectID: number): boolean =>
  learningPathsOf(company).some((path) => path.objectID === objectID) ||
  findWritten(world.groups.get(company.code) ?? [], objectID) !== undefined ||
  (world.academy.get(company.code) ?? []).some(
    ({ activity }) => activity.record.objectID === objectID,
  ) ||
  (world.activities.get(company.code) ?? []).some(
    ({ record, content }) =>
      record.objectID === objectID ||
      unitsIn(content).some(
        ({ record: { course, task } }) => (course ?? task)?.objectID === objectID,
      ),
  ) ||
  world.comments.some((comment) => comment.id === objectID);

/** What is written in a group is for its members. */
export function mayReactTo({ world, company, person }: Call, objectID: number): boolean {
  const groups = world.groups.get(company.code) ?? [];
  const group = groups.find((one) => findWritten([one], objectID));
  return !group || rightsIn(group, person).canAct;
}

/** Former colleagues who like a path, or people who don't use the app here and like a text. */
export function othersWhoLike({ world, company }: Call, objectID: number): number {
  const path = learningPathsOf(company).find((one) => one.objectID === objectID);
  if (path) return path.id % 70;
  const written =
    findWritten(world.groups.get(company.code) ?? [], objectID) ??
    world.comments.find(({ id }) => id === objectID);
  return written?.likes ?? 0;
}

/** As a course shows them, on top of those of former colleagues. */
export function likesOf({ world, company, person }: Call, objectID = 0, others = 0) {
  const users = [...(world.likes.get(objectID) ?? [])];
  const colleagues = users.filter((id) => world.findPerson(id).companyCode === company.code);
  return {
    numberOfLikes: others + colleagues.length,
    userHasLiked: users.includes(person.userID),
  };
}
