/*
 * Lists the groups of a company and lets people join them. Both lists are made by `answerWith` and
 * differ only in which groups they let through. Joining writes the person's standing into the
 * group, and the list of one's own groups is chosen by that standing.
 */
import { groupRegistrationStatusTypes } from '../../src/core/enumerations/social';
import type { GroupEntry } from '../../src/net/records';
import type { Group } from '../groups/model';
import { isIn, peopleIn, standingOf, statusOf } from '../groups/standing';
import { json } from '../replies';
import type { Area } from '../router';
import { areGroupsOpen, groupsOfCompany, inGroup } from './groups';
import { canCreateGroups } from './groupSettings';
import { pageOf } from './lists';
import { refusal, userRoutes, type Call } from './routes';

function entryOf({ world, company, person }: Call, group: Group): GroupEntry {
  // All posts count as those of one month. With 30 of them the averages are 30 a month, 8 a week
  // (7.5 rounded) and 1 a day.
  const monthly = group.posts.length;
  return {
    Id: group.id,
    Title: group.title,
    ImageFileName: group.picture,
    MemberCount: peopleIn(world, company, group, 'manager', 'member').length,
    NotificationCount: group.notifications.length,
    UserStatus: statusOf(group, person),
    IsContentPublic: group.isPublic,
    RegistrationStatus: group.registration,
    Stats: {
      MonthlyPostAvg: monthly,
      WeeklyPostAvg: Math.round(monthly / 4),
      DailyPostAvg: Math.round(monthly / 30),
    },
  };
}

const answerWith = (isMeant: (group: Group, call: Call) => boolean) => (call: Call) => {
  // These lists don't go through inGroup, so they have to check for themselves whether groups are
  // open.
  if (!areGroupsOpen(call)) return refusal('There are no groups here.', 403);
  const found = groupsOfCompany(call).filter((group) => isMeant(group, call));
  // Takes the page first and makes the entries afterwards, so members are counted only for the
  // groups that are sent.
  return json({
    GroupList: pageOf(call, found).map((group) => entryOf(call, group)),
    CanCreateNewGroup: canCreateGroups(call),
  });
};

/** Which groups there are, and who comes in without being chosen. */
export const groupLists: Area = (router) => {
  const { get, put } = userRoutes(router);
  get(
    'socialgroups',
    answerWith((group, { person }) => isIn(standingOf(group, person))),
  );
  get(
    'socialgroups/all',
    answerWith(() => true),
  );

  // Also accepts an invitation.
  put(
    'socialgroups/join',
    inGroup(({ person }, group) => {
      const standing = standingOf(group, person);
      const { memberCanOnlyInvite, everyoneCanRegister } = groupRegistrationStatusTypes;
      if (isIn(standing)) return refusal('You are in the group.', 400);
      // An invitation counts for more than the group's registration setting, so invited people get
      // past this refusal.
      if (standing !== 'invited' && group.registration === memberCanOnlyInvite)
        return refusal('The group invites its members.', 403);
      const comesIn = standing === 'invited' || group.registration === everyoneCanRegister;
      // Whoever was invited, or finds a group open to everyone, is a member at once. The others
      // wait until a manager decides through ChangeStatus, and asking again leaves them waiting.
      group.standings.set(person.userID, comesIn ? 'member' : 'waiting');
      return json(true);
    }),
  );
};
