import type {
  ContentFormatType,
  RecommendedObjectType,
  RecommendedType,
} from '@/core/enumerations';

interface RecommendingUser {
  id: number;
  name: string;
  surname: string;
  PhotoURL?: string | null;
}
interface RecommendedGroup {
  ID: number;
  Name: string;
  IconUrl?: string | null;
}

export interface Recipient {
  /** Each recipient's can be taken back alone. */
  RecommendationID: number;
  RecommendedType: RecommendedType;
  RecommendedUser?: RecommendingUser | null;
  RecommendedSocialGroup?: RecommendedGroup | null;
  RecommendedDate: string;
}

/** Something that one user has recommended to others. */
export interface RecommendationRecord {
  RecommendationID: number;
  ObjectType: RecommendedObjectType;
  ReferenceID: number;
  ObjectID?: number;
  CourseID?: number | null;
  Name: string;
  Url?: string | null;
  LargeImageUrl?: string | null;
  /** The kind in the user's language. */
  DisplayObjectType?: string | null;
  ContentFormat?: ContentFormatType | null;
  ExpectedDuration?: number | null;
  ExpectedDurationDay?: number | null;
  LikeCount?: number;
  UserHasLiked?: boolean;
  RecommendedAt: string;
  RecommendedType: RecommendedType;
  RecommendedSocialGroup?: RecommendedGroup | null;
  Recommender?: RecommendingUser | null;
  RecommendedObjectList?: Recipient[] | null;
}
