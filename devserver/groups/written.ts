import type { Comment, Group } from './model';

const withAnswers = (written: Comment): Comment[] => [
  written,
  ...written.comments.flatMap(withAnswers),
];

/** The posts of the groups, with the comments on them and their answers. */
export const allWritten = (groups: readonly Group[]): Comment[] =>
  groups.flatMap(({ posts }) => posts.flatMap(withAnswers));

export const findWritten = (groups: readonly Group[], objectID: number) =>
  allWritten(groups).find((written) => written.objectID === objectID);
