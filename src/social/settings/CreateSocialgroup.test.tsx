/*
 * Drives the screen that creates a group, with the server, the file chooser and the upload mocked.
 * The first test goes through one attempt after another on the same open screen, so each step
 * relies on what the earlier ones typed or uploaded. The second checks how two of the radio
 * choices depend on each other.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { chooseFiles } from '@/core/ui/form/chooseFiles';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { uploadFile } from '@/net/files';
import * as net from '@/net/socialgroups';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';

jest.mock('@/net/socialgroups');
jest.mock('@/core/ui/form/chooseFiles');
// Only uploadFile is replaced; the other functions of the module stay real.
jest.mock('@/net/files', () => ({ ...jest.requireActual('@/net/files'), uploadFile: jest.fn() }));

const server = jest.mocked(net);
beforeAll(() => registerFeatures([feature]));
beforeEach(() => {
  jest.resetAllMocks();
  jest.mocked(chooseFiles).mockResolvedValue([{ name: 'a.png' } as never]);
});

const press = async (text: string) => {
  const found = await screen.findByText(text);
  await act(async () => void fireEvent.click(found));
};
/**
 * Waiting until the text is gone keeps the next step from meeting the dialog that was just closed.
 */
const closeDialog = async (text: string) => {
  await screen.findByText(text);
  await press(language.ok);
  await waitFor(() => expect(screen.queryByText(text)).toBeNull());
};

test('a group needs both pictures, and keeps what was typed when the server refuses it', async () => {
  openScreen('CreateSocialgroup', { isNew: true });
  const name = await screen.findByPlaceholderText(language.enterGroupName);
  fireEvent.change(name, { target: { value: 'Hikers' } });
  // Neither picture is there yet, and the missing cover is reported first.
  await press(language.save);
  await closeDialog(language.coverPicCantBeEmpty);

  const upload = jest.mocked(uploadFile);
  // The refused upload leaves the cover unset, so the button still offers to add one and is
  // pressed again below.
  upload.mockRejectedValueOnce({ isSuccess: false, message: 'Too large.' });
  await press(language.addCoverPicture);
  await closeDialog('Too large.');
  // The answers are used up in order: the cover gets 71 and the profile picture 72.
  upload.mockResolvedValueOnce('71').mockResolvedValueOnce('72');
  await press(language.addCoverPicture);
  // The changed label shows that the upload has arrived, so saving can now get past the cover.
  await screen.findByText(language.updateCoverPicture);
  await press(language.save);
  await closeDialog(language.profilePicCantBeEmpty);
  await press(language.addProfilePicture);
  await screen.findByText(language.updateProfilePicture);

  // The refusal's response data is plain text, and the dialog shows it as it is.
  server.createNewGroup.mockRejectedValueOnce({ response: { data: 'The name is taken.' } });
  await press(language.save);
  await closeDialog('The name is taken.');
  expect(screen.getByDisplayValue('Hikers')).toBeTruthy();
  server.createNewGroup.mockResolvedValueOnce({ data: true } as never);
  await press(language.save);
  await waitFor(() => expect(NavigationService.getActiveScreen()).toBe('Shared'));
  // The ids come from the upload as text and are sent as numbers, with 72 used for both ImageID
  // and IconID. The last call is checked because the refused attempt was a call too.
  expect(server.createNewGroup).toHaveBeenLastCalledWith(
    expect.objectContaining({ Name: 'Hikers', CoverImageID: 71, ImageID: 72, IconID: 72 }),
  );
});

test('where only managers may act, nobody else shares', async () => {
  openScreen('CreateSocialgroup', { isNew: true });
  await press(language.onlyManagersCanMakeOperation);
  const shares = await screen.findByRole('radio', { name: language.allMembersCanShareResource });
  // The click must change nothing: with operations kept to managers, sharing by all members stays
  // unchecked.
  fireEvent.click(shares);
  expect(shares.getAttribute('aria-checked')).toBe('false');
});
