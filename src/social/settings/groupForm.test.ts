/*
 * Checks the way from a server record to the form and back to the settings that are sent, and what
 * withChoice adds to a choice. The first test takes a stored group through formFor and settingsOf,
 * the second starts without a group, and the third applies choices one after another.
 */
import type { SocialgroupDetail } from '@/net/records';
import { formFor, settingsOf, withChoice } from './groupForm';

/**
 * The resource flag stands under its Add name and the wall file flag under its Share name, so
 * formFor has to try both names to find them.
 */
const stored: SocialgroupDetail = {
  ...{ Id: 5, ObjectId: 55, Title: 'Hikers', UserStatus: 1, RegistrationStatus: 1 },
  ...{ Explanation: 'One<br />two<br />three', CoverImageID: 8, ImageID: 9 },
  ...{ IsContentPublic: false, OnlyManagersCanMakeOperation: false, MailStatus: 1 },
  ...{ OnlyManagersCanAddResource: true, OnlyManagersCanShareFileOnWall: true },
};

test('a group goes back to the server as it came, under the names that it is written with', () => {
  const form = formFor(stored);
  expect(form.descriptionText).toBe('One\ntwo\nthree');
  expect(settingsOf(form, stored)).toEqual({
    ...{ Id: 5, Name: 'Hikers', Description: 'One<br />two<br />three' },
    ...{ IconID: 9, ImageID: 9, CoverImageID: 8, RegistrationStatus: 1, IsContentPublic: false },
    ...{ OnlyManagersCanMakeOperations: false, OnlyManagersCanAddResource: true },
    ...{ OnlyManagersCanAddFile: true, MailStatus: 1 },
  });
});

test('a new group is open to everybody, and has a blank where nothing is said about it', () => {
  expect(settingsOf(formFor())).toMatchObject({
    ...{ Id: -1, Description: ' ', RegistrationStatus: 2, IsContentPublic: true, MailStatus: 0 },
    ...{ OnlyManagersCanMakeOperations: false, OnlyManagersCanAddResource: false },
  });
});

test('some choices bring others with them, which can be chosen otherwise afterwards', () => {
  const open = withChoice(formFor(stored), { groupRegistrationStatus: 2 });
  expect(open.isPublic).toBe(true);
  expect(withChoice(open, { isPublic: false })).toMatchObject({
    ...{ groupRegistrationStatus: 2, isPublic: false },
  });
  // Barring members sets both sharing flags. Letting them act again leaves the flags true, because
  // withChoice doesn't remember what they were before.
  const led = withChoice(formFor(), { membersMayAct: false });
  const shares = { onlyManagersAddResources: true, onlyManagersAddFiles: true };
  expect(led).toMatchObject(shares);
  expect(withChoice(led, { membersMayAct: true })).toMatchObject(shares);
});
