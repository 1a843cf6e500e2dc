/*
 * Translates a group between the server's record, the form and the settings that are written.
 * formFor builds the starting form, withChoice gives the next one after an edit, and settingsOf
 * turns the last into the server's fields. None of them alters its arguments, which useGroupForm
 * relies on when it compares forms by identity. Some settings are read and written under different
 * names, such as OnlyManagersCanMakeOperation and OnlyManagersCanMakeOperations.
 */
import {
  groupRegistrationStatusTypes,
  type GroupRegistrationStatusTypes,
} from '@/core/enumerations';
import type { GroupSettings, SocialgroupDetail } from '@/net/records';

export interface GroupForm {
  groupNameText: string;
  descriptionText: string;
  /** Ids of uploaded files. */
  coverImageId?: number;
  profileImageId?: number;
  groupRegistrationStatus: GroupRegistrationStatusTypes;
  isPublic: boolean;
  membersMayAct: boolean;
  onlyManagersAddResources: boolean;
  onlyManagersAddFiles: boolean;
  mailShouldSend: boolean;
}

/** The server keeps line breaks as markup. */
const linesOf = (stored: string) => (stored.trim() ? stored.replace(/<br\s*\/?>/gi, '\n') : '');
/**
 * An empty text goes out as a single space, which linesOf reads back as empty, so the placeholder
 * shows again.
 */
const storedLines = (typed: string) => typed.replaceAll('\n', '<br />') || ' ';

const newGroup: GroupForm = {
  groupNameText: '',
  descriptionText: '',
  groupRegistrationStatus: groupRegistrationStatusTypes.everyoneCanRegister,
  isPublic: true,
  membersMayAct: true,
  onlyManagersAddResources: false,
  onlyManagersAddFiles: false,
  mailShouldSend: false,
};

/** What the form begins with. */
export function formFor(group?: SocialgroupDetail): GroupForm {
  // This hands out the one shared object, so callers must not assign to it; withChoice copies
  // before it changes anything.
  if (!group) return newGroup;
  const { OnlyManagersCanAddResource, OnlyManagersCanAddFile } = group;
  // An image id of 0 becomes undefined and so counts as no picture. A missing IsContentPublic
  // reads as private. With ?? instead of ||, a false under the Share name wins over a true under
  // the Add name.
  return {
    groupNameText: group.Title,
    descriptionText: linesOf(group.Explanation ?? ''),
    coverImageId: group.CoverImageID || undefined,
    profileImageId: group.ImageID || undefined,
    groupRegistrationStatus: group.RegistrationStatus ?? newGroup.groupRegistrationStatus,
    isPublic: group.IsContentPublic === true,
    membersMayAct: !group.OnlyManagersCanMakeOperation,
    onlyManagersAddResources: Boolean(
      group.OnlyManagersCanShareResource ?? OnlyManagersCanAddResource,
    ),
    onlyManagersAddFiles: Boolean(group.OnlyManagersCanShareFileOnWall ?? OnlyManagersCanAddFile),
    mailShouldSend: group.MailStatus === 1,
  };
}

/** Some choices bring others with them. */
export function withChoice(form: GroupForm, choice: Partial<GroupForm>): GroupForm {
  const changed = { ...form, ...choice };
  // Tests the choice, not the merged form: otherwise a group open to everyone could not be made
  // private, since each later edit would set isPublic back to true.
  if (choice.groupRegistrationStatus === groupRegistrationStatusTypes.everyoneCanRegister)
    changed.isPublic = true;
  if (choice.membersMayAct === false)
    changed.onlyManagersAddResources = changed.onlyManagersAddFiles = true;
  return changed;
}

/** The group as the server takes it, in its own names. */
export const settingsOf = (form: GroupForm, group?: SocialgroupDetail): GroupSettings => ({
  Id: group?.Id ?? -1,
  Name: form.groupNameText,
  Description: storedLines(form.descriptionText),
  IconID: Number(form.profileImageId),
  ImageID: Number(form.profileImageId),
  CoverImageID: Number(form.coverImageId),
  RegistrationStatus: form.groupRegistrationStatus,
  IsContentPublic: form.isPublic,
  OnlyManagersCanMakeOperations: !form.membersMayAct,
  OnlyManagersCanAddResource: form.onlyManagersAddResources,
  OnlyManagersCanAddFile: form.onlyManagersAddFiles,
  MailStatus: form.mailShouldSend ? 1 : 0,
});
