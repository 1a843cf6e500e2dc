import type { ColorValue, ImageSourcePropType } from 'react-native';
import {
  activityCompletionStatus,
  activitySuccessStatus,
  getCollectionCourseProperties,
  suggestionListType,
} from '../enumerations';
import { language, turkishToUpper } from '../language';
import { getImproveTag, isCatalogCourseSearchActive } from './switches';
import { Colors } from '../theme/colors';

/** Which tag stands first: the lower number. */
export const TagTypes = { new: 1, tip: 2, register: 3, mandatory: 4 } as const;
export type TagType = (typeof TagTypes)[keyof typeof TagTypes];

export interface CardTag {
  /** A tag without a text isn't drawn. */
  text?: string;
  backgroundColor: ColorValue;
  borderColor: ColorValue;
  fontColor: ColorValue;
  objIcon?: ImageSourcePropType;
  iconColor?: ColorValue;
  tagType?: TagType;
}

export interface TaggedItem {
  isMandatory?: boolean | null;
  isRegistered?: boolean | null;
  /** The activity tells success, not only completion. */
  sendSuccess?: boolean | null;
  successStatus?: number | null;
  completionStatus?: number | null;
  CourseTypeName?: string | null;
  learningPlan?: boolean | null;
  objectType?: number | string | null;
  contentFormat?: number;
  isNew?: boolean | null;
}

/** An entry of type tip takes the content type's tag from the items of these types. */
export interface ExtraTag {
  tagType: TagType;
  texts: readonly (number | string)[];
}

interface ObjectTypes {
  activity: number | string;
  collection: number | string;
  learningPath?: number | string;
}

const green = 'rgb(61,203,121)';
const red = 'rgb(224,32,32)';
const orange = '#DC8630';

const plain = (color: string, fontColor: string, text?: string): CardTag => ({
  backgroundColor: color,
  borderColor: color,
  fontColor,
  text: turkishToUpper(text),
});

/** Made anew each time, so that the texts are in the current language. */
export const getTags = () => ({
  mustTag: { ...plain(Colors.mustTagColor, 'white', language.tagMust), borderColor: 'white' },
  mustTagDarkFont: plain(red, 'white', language.tagMust),
  newTag: plain(Colors.newTagColor, 'black', language.tagNew),
  improvementTag: plain(Colors.improvementTagColor, 'white', getImproveTag()),
  surveyTag: plain(Colors.surveyTagColor, 'white', language.tagSurvey),
  surveyTagOutsideTheCard: {
    ...plain(Colors.surveyTagColor, 'black'),
    text: language.existSurveyTag,
  },
  isRegisteredSuggestionTag: {
    ...plain(green, green, language.tagRegistered),
    backgroundColor: 'white',
  },
  courseTag: plain(Colors.improvementTagColor, 'white', language.oneCourse),
  /** The caller sets the text of these two. */
  contentTypeTag: plain(Colors.improvementTagColor, 'white'),
  sessionTag: plain(orange, 'white'),
});

/** What an activity can end with. */
export function getOutcomeTags() {
  const thumbUp: ImageSourcePropType = require('@assets/images/green-thumbsup.png');
  return {
    success: {
      ...plain(green, green, language.successfullShort),
      backgroundColor: 'white',
      objIcon: thumbUp,
      iconColor: green,
    },
    failure: {
      ...plain(red, red, language.failedShort),
      backgroundColor: 'white',
      objIcon: require('@assets/images/negative.png') as ImageSourcePropType,
      iconColor: red,
    },
    completed: {
      ...plain(green, 'white', language.completedShort),
      objIcon: thumbUp,
      iconColor: 'white',
    },
  } satisfies Record<string, CardTag>;
}

/** How the activity ended for the user; nothing while it hasn't. */
function getSuccessTag(item: TaggedItem): CardTag | undefined {
  const { sendSuccess, successStatus, completionStatus } = item;
  const { success, failure, completed } = getOutcomeTags();
  if (successStatus === activitySuccessStatus.failed) return failure;
  if (sendSuccess && successStatus === activitySuccessStatus.successfull) return success;
  return sendSuccess || completionStatus === activityCompletionStatus.completed
    ? completed
    : undefined;
}

function contentTypeText(item: TaggedItem, types: ObjectTypes): string | undefined {
  const { learningPlan, objectType } = item;
  if (learningPlan) return getImproveTag();
  // A type of 0 counts as none.
  if (objectType) {
    if (objectType === types.collection) return language.tagCollection;
    if (objectType === types.activity) return language.oneCourse;
    if (objectType === types.learningPath) return language.learningPath;
  }
  return getCollectionCourseProperties(item as { contentFormat?: number })?.name;
}

/** The tags of a card, two at most. */
export function getPriorityTag(
  item: TaggedItem,
  extraTags: readonly ExtraTag[] = [],
  types: ObjectTypes = suggestionListType,
  inCatalogueSearch = false,
): CardTag[] {
  const styles = getTags();
  const tags: (CardTag & { tagType: TagType })[] = [];
  const add = (tagType: TagType, tag: CardTag) => tags.push({ ...tag, tagType });

  if (item.isMandatory) add(TagTypes.mandatory, styles.mustTagDarkFont);
  if (item.isRegistered)
    add(TagTypes.register, getSuccessTag(item) ?? styles.isRegisteredSuggestionTag);
  if (
    inCatalogueSearch &&
    item.CourseTypeName &&
    !item.learningPlan &&
    isCatalogCourseSearchActive()
  )
    add(TagTypes.tip, { ...styles.courseTag, text: item.CourseTypeName });

  const hidden = extraTags.some(
    ({ tagType, texts }) =>
      tagType === TagTypes.tip && item.objectType != null && texts.includes(item.objectType),
  );
  const text = hidden ? undefined : contentTypeText(item, types);
  if (text) add(TagTypes.tip, { ...styles.contentTypeTag, text });
  if (item.isNew) add(TagTypes.new, styles.newTag);

  // The first two are chosen before they are put in order: a new compulsory course that the user
  // is registered to doesn't show as new.
  return tags.slice(0, 2).sort((a, b) => a.tagType - b.tagType);
}
