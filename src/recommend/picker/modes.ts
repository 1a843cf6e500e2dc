/*
 * Describes the three purposes of the picker as objects of one shape: how to load a page of
 * candidates, what to send for the chosen ones, and which words to show. The screen takes the
 * loader and labels from the mode, and sendToChosen takes the request and the success text. All of
 * them get the same navigation parameters and pick out the ids they need. Replies of different
 * form are brought to the same batch of targets.
 */
import { language } from '@/core/language';
import { requestForEmployees, requestForEmployeesSearch } from '@/net/courseRequests';
import { recommend, recommendSearch } from '@/net/recommendations';
import { namedPeople, type NamedPerson } from '@/net/sentPeople';
import { getNonmembersList, inviteToGroup } from '@/net/socialgroups';
import type { Batch } from '@/core/ui/usePages';
import { readMeta } from '../readMeta';
import type { PickerParams } from './params';

/** A person or a group. */
export interface Target extends NamedPerson {
  type?: number;
  /** The id that its own screen knows it by. */
  referenceID?: number;
}

export interface Question {
  keyword: string;
  /** Only those who report to the manager directly. */
  isDirect: boolean;
}

/** What the screen is for. */
interface Mode {
  placeholder: 'searchUser' | 'searchUserOrSocialGroup';
  action: 'invite' | 'recommendToChosenOnes' | 'requestForChosenOnes';
  load: (
    params: PickerParams,
    question: Question,
    skip: number,
    take: number,
  ) => Promise<Batch<Target>>;
  send: (params: PickerParams, chosen: readonly Target[]) => Promise<unknown>;
  /** Header and text that tell of the success. */
  done: (params: PickerParams) => { header: string; text: string };
}

const idsOf = (chosen: readonly Target[]) => chosen.map(({ id }) => id);

const recommending: Mode = {
  placeholder: 'searchUserOrSocialGroup',
  action: 'recommendToChosenOnes',
  async load({ forSocialgroup = false, groupID, courseID }, { keyword }, skip, take) {
    // The search wants the group's own id or the course's, while send below uses the object's id.
    // For a group with groupID 5 and socialgroupObjectID 55, 5 is searched with and 55 is
    // recommended.
    const about = Number(forSocialgroup ? groupID : courseID);
    const { searchResult, meta } = await recommendSearch(
      keyword,
      skip,
      take,
      forSocialgroup,
      about,
    );
    // Renames imageUrl to photo, the field that targets of every mode share, and leaves the rest
    // of the entry as it is.
    const items = searchResult.map(({ imageUrl: photo, ...target }) => ({ ...target, photo }));
    // The batch counts as take entries however many items it holds: 28 items from a page of 30
    // still report 30 received.
    return { items, ...readMeta(take, meta) };
  },
  // Type and id go together, since a person and a group may share an id. An entry without a type
  // is sent as type 1.
  send: ({ forSocialgroup, socialgroupObjectID, objectID }, chosen) =>
    recommend(
      Number(forSocialgroup ? socialgroupObjectID : objectID),
      chosen.map(({ id, type = 1, referenceID }) => ({ id, type, referenceID })),
    ),
  done({ forSocialgroup, forActivity }) {
    if (forSocialgroup)
      return { header: language.socialgroupRecommended, text: language.socialgroupRecommendedText };
    return forActivity
      ? { header: language.activityRecommended, text: language.activityRecommendedText }
      : { header: language.contentRecommended, text: language.contentRecommendedText };
  },
};

const requesting: Mode = {
  placeholder: 'searchUser',
  action: 'requestForChosenOnes',
  async load({ courseID }, { keyword, isDirect }, skip, take) {
    const { users, meta } = await requestForEmployeesSearch(
      Number(courseID),
      skip,
      take,
      keyword,
      isDirect,
    );
    return { items: await namedPeople(users), ...readMeta(take, meta) };
  },
  // The last argument is empty text, as this screen has no field for any; only the ids of the
  // chosen ones are sent.
  send: ({ objectID }, chosen) => requestForEmployees(Number(objectID), idsOf(chosen), ''),
  done: () => ({
    header: language.requestedForEmployees,
    text: language.requestedForEmployeesText,
  }),
};

const inviting: Mode = {
  placeholder: 'searchUser',
  action: 'invite',
  async load({ idOfTheSocialGroupToBeProcessed: id }, { keyword }, skip, take) {
    // This request takes the page size before the offset, the reverse of the two other searches.
    // Both are numbers, so the compiler wouldn't notice a swap.
    const { Members, Meta } = await getNonmembersList(Number(id), take, skip, keyword);
    return { items: await namedPeople(Members), ...readMeta(take, Meta) };
  },
  send: ({ idOfTheSocialGroupToBeProcessed: id }, chosen) =>
    inviteToGroup(Number(id), idsOf(chosen)),
  done: () => ({ header: language.invited, text: language.groupInvitedText }),
};

/**
 * An invitation wins if both flags are set, and recommending is the default when neither is. The
 * flag forRecommend isn't consulted.
 */
export function modeOf({ forInviteToGroup, forRequestForEmployees }: PickerParams): Mode {
  if (forInviteToGroup) return inviting;
  return forRequestForEmployees ? requesting : recommending;
}
