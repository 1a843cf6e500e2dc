/*
 * Codes for social groups, wall posts, attachments and recommendations, and the page codes that
 * requests for recommendations use. Apart from one lookup these are constants, from whose values
 * the union types are derived. The numbers of wall posts have gaps and must not be used as
 * positions.
 */
import type { ValueOf } from './valueOf';

export const groupRegistrationStatusTypes = {
  memberCanOnlyInvite: 0,
  registeringRequiresApproval: 1,
  everyoneCanRegister: 2,
} as const;
export type GroupRegistrationStatusTypes = ValueOf<typeof groupRegistrationStatusTypes>;

/** What a wall post refers to. */
export const WallPostRelObjectType = {
  RecommendEducation: 0,
  RecommendedWiki: 4,
  RecommendSocialGroup: 6,
  AddFileToGroup: 8,
  AddLinkToGroup: 10,
  RecommendedBlog: 15,
  RecommendedActivity: 37,
} as const;

export const attachmentType = {
  image: 0,
  video: 1,
  file: 2,
} as const;
export type AttachmentType = ValueOf<typeof attachmentType>;

export const recommendsTypes = {
  myRecommends: 'myRecommends',
  recommendsToMe: 'recommendsToMe',
} as const;
export type RecommendsTypes = ValueOf<typeof recommendsTypes>;

/** Whom a recommendation goes to. */
export const recommendedType = {
  user: 'USER',
  group: 'SOCIAL_GROUP',
} as const;
export type RecommendedType = ValueOf<typeof recommendedType>;

/**
 * 'USER' and 'SOCIAL_GROUP' are also values of `recommendedType`. There they name the receiver,
 * here the thing recommended.
 */
export const recommendedObjectType = {
  unit: 'COURSE_UNIT',
  activity: 'ACTIVITY',
  user: 'USER',
  wiki: 'WIKI',
  topicOfInterest: 'TOPIC_OF_INTEREST',
  socialGroup: 'SOCIAL_GROUP',
  file: 'FILE',
  sharedText: 'SHARED_TEXT',
  link: 'LINK',
  portalContent: 'PORTAL_CONTENT',
  blogText: 'BLOG_TEXT',
} as const;
export type RecommendedObjectType = ValueOf<typeof recommendedObjectType>;

/**
 * Places count from 1. Any number without an entry, such as 0 or 8, gives an empty page code in
 * the function below instead of an error.
 */
const suggestionPlaces: Readonly<Record<number, string>> = {
  1: 'ACTIVITY_DETAIL_ABOUT',
  2: 'ACTIVITY_DETAIL_COMPLETION',
  3: 'ACTIVITY_DRAWER',
  4: 'CONTENT_DRAWER',
  5: 'HOME_PAGE',
  6: 'CATALOG',
  7: 'OBJECT_LIST_DETAIL',
};

/** The page code that a request for recommendations names. */
export const whereASimilarEducationalSuggestionsIsMade = async (place: number): Promise<string> =>
  suggestionPlaces[place] ?? '';
