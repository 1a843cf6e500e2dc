/*
 * Describes the choice sections of the settings page as data: each choice names its texts and
 * holds the patch of the form that picking it applies. The page hands sets to change when a row is
 * pressed and asks isChosen whether to mark the row, so one object serves both writing and
 * reading. Which choice is marked is stored nowhere but in the form.
 */
import { groupRegistrationStatusTypes as registration } from '@/core/enumerations';
import type { LanguageKey } from '@/core/language';
import type { GroupForm } from './groupForm';

interface Choice {
  name: LanguageKey;
  /**
   * Key of a longer explanation below the name; in sections the public and private choices have
   * one.
   */
  detail?: LanguageKey;
  /** What choosing it sets; it is chosen while the form has it so. */
  sets: Partial<GroupForm>;
}
interface Section {
  title: LanguageKey;
  choices: Choice[];
  /** Follows from another choice while only managers may act. */
  needsActingMembers?: boolean;
}

/** What is decided about a group by choosing one of several. */
export const sections: Section[] = [
  {
    title: 'groupRegisterStatus',
    choices: [
      {
        name: 'everyoneCanRegister',
        sets: { groupRegistrationStatus: registration.everyoneCanRegister },
      },
      {
        name: 'registeringRequiresApproval',
        sets: { groupRegistrationStatus: registration.registeringRequiresApproval },
      },
      {
        name: 'memberCanOnlyInvite',
        sets: { groupRegistrationStatus: registration.memberCanOnlyInvite },
      },
    ],
  },
  {
    title: 'groupOverview',
    choices: [
      {
        name: 'groupContentIsPublic',
        detail: 'groupContentIsPublicText',
        sets: { isPublic: true },
      },
      {
        name: 'groupContentIsPrivate',
        detail: 'groupContentIsPrivateText',
        sets: { isPublic: false },
      },
    ],
  },
  {
    title: 'memberOperationStatus',
    choices: [
      { name: 'membersCanMakeOperation', sets: { membersMayAct: true } },
      { name: 'onlyManagersCanMakeOperation', sets: { membersMayAct: false } },
    ],
  },
  {
    title: 'resourceSharing',
    needsActingMembers: true,
    choices: [
      { name: 'onlyManagersCanShareResource', sets: { onlyManagersAddResources: true } },
      { name: 'allMembersCanShareResource', sets: { onlyManagersAddResources: false } },
    ],
  },
  {
    title: 'fileSharingOnTheWall',
    needsActingMembers: true,
    choices: [
      { name: 'onlyManagersCanShareFileOnWall', sets: { onlyManagersAddFiles: true } },
      { name: 'allMembersCanShareFileOnWall', sets: { onlyManagersAddFiles: false } },
    ],
  },
];

/**
 * With isPublic false in the form, the private choice compares false === false and is chosen,
 * while the public one compares false === true and isn't. An empty sets would count as chosen,
 * since every holds for an empty list.
 */
export const isChosen = (form: GroupForm, { sets }: Choice): boolean =>
  Object.entries(sets).every(([field, value]) => form[field as keyof GroupForm] === value);
