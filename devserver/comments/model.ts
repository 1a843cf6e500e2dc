import type { Written } from '../groups/model';

/** A comment on an activity, a course or a task; answers stand beside what they answer. */
export interface ActivityComment extends Omit<Written, 'comments'> {
  companyCode: string;
  /** The `objectID` of what it is about. */
  about: number;
  /** What somebody handed in for a task. */
  userUnitID?: number;
  /** The id of the comment that it answers. */
  repliesTo?: number;
}
