/*
 * Turns a recommendation record into what its card says: the person or group it names, and the
 * words around the time. Both depend on the tab, since the user's own recommendations are
 * described by their recipients and the others by who made them.
 */
import { recommendedType, recommendsTypes, type RecommendsTypes } from '@/core/enumerations';
import { language, turkishToUpper } from '@/core/language';
import type { RecommendationRecord, Recipient } from '@/net/records';

/** Who recommended something, or whom it was recommended to. */
export interface Party {
  id?: number;
  name: string;
  isGroup: boolean;
  picture?: string;
}

type PersonOrGroup = Pick<Recipient, 'RecommendedType' | 'RecommendedSocialGroup'> & {
  RecommendedUser?: Recipient['RecommendedUser'];
};

export function partyOf(one: PersonOrGroup): Party {
  const { RecommendedSocialGroup: group, RecommendedUser: user } = one;
  if (one.RecommendedType === recommendedType.group)
    return {
      id: group?.ID,
      isGroup: true,
      picture: group?.IconUrl,
      name: group?.Name ?? '',
    };
  // Leaves out a missing part, so a user with only a first name gets no trailing space, and a
  // missing user gets an empty name.
  const name = [user?.name, user?.surname].filter(Boolean).join(' ');
  return { id: user?.id, isGroup: false, picture: user?.PhotoURL, name };
}

/** Whom the card names: of the user's own recommendations, whoever got them. */
export function subjectOf(record: RecommendationRecord, tab: RecommendsTypes): Party {
  const { RecommendedType, RecommendedSocialGroup, Recommender } = record;
  const recipient = record.RecommendedObjectList[0];
  if (tab === recommendsTypes.myRecommends && recipient) return partyOf(recipient);
  // Puts the recommender in the user's place so that partyOf serves here too. If the record's type
  // is a group, the group is named instead. This is also the fallback for an own recommendation
  // with an empty recipient list.
  return partyOf({ RecommendedType, RecommendedSocialGroup, RecommendedUser: Recommender });
}

const place = '{@param}';

function templateFor(record: RecommendationRecord, tab: RecommendsTypes): string {
  const texts = language.recommendCardTexts;
  if (tab === recommendsTypes.recommendsToMe) return texts.recommendsTome;
  const { RecommendedObjectList: recipients, RecommendedType } = record;
  const isGroup = (type: unknown) => type === recommendedType.group;
  // With one recipient or none, the type on the record itself decides, not the one in the list.
  if (recipients.length < 2)
    return texts.myRecommends[isGroup(RecommendedType) ? 'singleGroup' : 'singleUser'];
  // Of three recipients, one group gives the mixed text, three groups the text for groups, and
  // none the text for users.
  const groups = recipients.filter((one) => isGroup(one.RecommendedType)).length;
  if (groups === 0) return texts.myRecommends.multipleUser;
  return groups === recipients.length
    ? texts.myRecommends.multipleGroup
    : texts.myRecommends.multipleUserAndGroup;
}

/** Says when it was recommended: the words before and after the time, and that. */
export function whenTexts(
  record: RecommendationRecord,
  tab: RecommendsTypes,
  time: string,
): [before: string, time: string, after: string] {
  const [before = '', after = ''] = templateFor(record, tab).split(place);
  const [first, rest] = [time.charAt(0), time.slice(1)];
  return [before, (before ? first.toLowerCase() : turkishToUpper(first)) + rest, after];
}
