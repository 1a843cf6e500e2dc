/*
 * Decides how a person stands to a group and derives from that the rights, the status number and
 * the member count. `standingOf` is the base for the rest: `rightsIn`, `peopleIn` and `statusOf`
 * go through it instead of reading the `standings` map, which lacks those who never did anything
 * about the group.
 */
import type { SocialgroupDetail } from '../../src/net/records';
import type { Colleague } from '../company/colleagues';
import type { Company } from '../company/companies';
import type { World } from '../world';
import type { Group, Standing } from './model';

/** Users of the app here, and those whom one only meets. */
export const everybodyIn = (world: World, { code }: Company): Colleague[] => [
  ...world.people.filter(({ companyCode }) => companyCode === code),
  ...world.colleagues,
  ...world.groupColleagues,
];

/**
 * An entry in the map wins, even a stored 'none', so somebody can be out of a group whose usual
 * standing is 'member'. Without an entry, people with a `companyCode` get the group's usual
 * standing: 'member' in 501, 'waiting' in 504.
 */
export const standingOf = (group: Group, person: Colleague): Standing =>
  group.standings.get(person.userID) ?? ('companyCode' in person ? group.usualStanding : 'none');

export const isIn = (standing: Standing): boolean =>
  standing === 'manager' || standing === 'member';

/**
 * Keeps the order of `everybodyIn`; with no standing asked for, the result is empty.
 */
export const peopleIn = (world: World, company: Company, group: Group, ...wanted: Standing[]) =>
  everybodyIn(world, company).filter((person) => wanted.includes(standingOf(group, person)));

/** As the servers number them. */
const numbers: Record<Standing, number> = {
  manager: 1,
  member: 1,
  invited: 3,
  waiting: 4,
  none: -1,
};
/**
 * Managers and members share the number 1, so `detailOf` sends `IsUserManager` as well to tell
 * them apart.
 */
export const statusOf = (group: Group, person: Colleague) => numbers[standingOf(group, person)];

/** What somebody may do in a group: the app shows it, and the servers see to it. */
export function rightsIn(group: Group, person: Colleague) {
  const standing = standingOf(group, person);
  const isManager = standing === 'manager';
  const canAct = isIn(standing) && (isManager || !group.onlyManagers.act);
  // Files and resources build on `canAct`, so a group that reserves acting closes these to members
  // too. Reading is separate: anybody can read a public group, but those waiting for 502 can't.
  return {
    isManager,
    canAct,
    canRead: isIn(standing) || group.isPublic,
    canAddFiles: canAct && (isManager || !group.onlyManagers.addFiles),
    canAddResources: canAct && (isManager || !group.onlyManagers.addResources),
  };
}

export function detailOf(
  world: World,
  company: Company,
  group: Group,
  person: Colleague,
): SocialgroupDetail {
  const { isManager, canAct, canAddFiles, canAddResources } = rightsIn(group, person);
  const { onlyManagers } = group;
  // The `OnlyManagers` fields repeat the group's settings, whoever asks; the `Can` fields are
  // worked out for this person.
  return {
    Id: group.id,
    ObjectId: group.objectID,
    Title: group.title,
    Explanation: group.explanation,
    CreatedOn: group.createdOn,
    UserStatus: statusOf(group, person),
    IsUserManager: isManager,
    IsContentPublic: group.isPublic,
    RegistrationStatus: group.registration,
    OnlyManagersCanMakeOperation: onlyManagers.act,
    OnlyManagersCanAddResource: onlyManagers.addResources,
    OnlyManagersCanShareResource: onlyManagers.addResources,
    OnlyManagersCanShareFileOnWall: onlyManagers.addFiles,
    MailStatus: group.sendsMails ? 1 : 0,
    NotificationCount: group.notifications.length,
    MemberCount: peopleIn(world, company, group, 'manager', 'member').length,
    CanAddWallPost: canAct,
    CanAddFileToWallPost: canAddFiles,
    CanAddResource: canAddResources,
    CanRecommend: canAct,
    CanUpdateGroup: isManager,
    CanDeleteGroup: isManager,
    CanComplain: canAct,
    CoverImageURL: group.cover,
    CoverImageID: group.coverID,
    ImageURL: group.picture,
    ImageID: group.pictureID,
  };
}
