import type {
  ContentFormatType,
  RecommendedObjectType,
  RecommendedType,
} from '@/core/enumerations';
import {
  code,
  flag,
  list,
  needed,
  number,
  or,
  record,
  text,
  title,
  within,
  word,
  type RecordOf,
} from '../schema';
import { authorRecord } from './comment';

const group = within(record({ ID: number, Name: text, IconUrl: text }));

export const recipient = record({
  /** Each recipient's can be taken back alone. */
  RecommendationID: needed(number),
  RecommendedType: word<RecommendedType>(),
  RecommendedUser: within(authorRecord),
  RecommendedSocialGroup: group,
  RecommendedDate: text,
});
export type Recipient = RecordOf<typeof recipient>;

/** Something that one user has recommended to others. */
export const recommendation = record({
  RecommendationID: needed(number),
  ObjectType: word<RecommendedObjectType>(),
  ReferenceID: or(number, 0),
  ObjectID: number,
  CourseID: or(number, 0),
  Name: title,
  Url: text,
  LargeImageUrl: text,
  /** The kind in the user's language. */
  DisplayObjectType: text,
  ContentFormat: code<ContentFormatType>(),
  ExpectedDuration: or(number, 0),
  ExpectedDurationDay: or(number, 0),
  LikeCount: number,
  UserHasLiked: flag,
  RecommendedAt: text,
  RecommendedType: word<RecommendedType>(),
  RecommendedSocialGroup: group,
  Recommender: within(authorRecord),
  RecommendedObjectList: list(recipient),
});
export type RecommendationRecord = RecordOf<typeof recommendation>;
