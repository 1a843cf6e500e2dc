/*
 * Draws the resources tab against a mocked server and uses it as a person would: adding a link,
 * having bad addresses refused, deleting, and looking for the add button. The mocked list stands
 * for what the server holds, so a test changes it before the action that makes the tab load again.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import type { GroupResource, SocialgroupDetail } from '@/net/records';
import { groupResource } from '@/net/records/social';
import { page, read, type Sent } from '@/net/schema';
import * as net from '@/net/socialgroups';
import { drawPart } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';
import { SocialgroupResourcesTab } from './SocialgroupResourcesTab';

// Automatic mocks return undefined until a test or beforeEach gives them an answer.
jest.mock('@/net/socialgroups');
jest.mock('@/core/session/awards');
const server = jest.mocked(net);

const detail: SocialgroupDetail = {
  ...{ Id: 5, ObjectId: 55, Title: 'Hikers', UserStatus: 1, RegistrationStatus: 1 },
  CanAddResource: true,
};
const link = (Id: number, address: string) => ({
  ...{ Id, ContentType: 'url', ResourceUrl: address, ResourceName: address },
  CanDeleteResource: true,
});
/**
 * The raw records run through the schema, so that data has the entries and received that
 * loadResources reads.
 */
const answer = (...resources: Sent<GroupResource>[]) =>
  ({ data: read(page(groupResource), resources) }) as never;
const draw = (fields: Partial<SocialgroupDetail> = {}) =>
  drawPart(
    <SocialgroupResourcesTab
      socialGroup={{ ...detail, ...fields }}
      canMakeOperation
      resources={[]}
      setResources={jest.fn()}
    />,
  );

beforeAll(() => registerFeatures([feature]));
beforeEach(() => {
  // This drops the mocks' answers as well as their calls, so the defaults have to be set again
  // after it.
  jest.resetAllMocks();
  server.getSocialgroupResources.mockResolvedValue(answer());
  server.addResourceLink.mockResolvedValue({ data: true } as never);
  server.deleteResource.mockResolvedValue({ data: true } as never);
});

async function addLink(address: string) {
  const field = await screen.findByPlaceholderText('https://...');
  fireEvent.change(field, { target: { value: address } });
  await press(language.add);
}

test('only web links are added; they can be deleted', async () => {
  draw();
  await screen.findByText(language.noResource);
  expect(screen.queryByPlaceholderText(language.searchResource)).toBeNull();
  await press(language.addResource);
  await press(language.addLink);
  // isWebAddress refuses all three: the first has another scheme, the second has nothing after the
  // slashes, the third has no scheme. Each is still in the field after the error is closed, so the
  // next one is typed into the same dialog.
  for (const address of ['javascript:alert(1)', 'https://', 'routes']) {
    await addLink(address);
    await screen.findByText(language.invalidUrl);
    await press(language.ok);
    screen.getByDisplayValue(address);
  }
  expect(server.addResourceLink).not.toHaveBeenCalled();

  const address = 'https://routes.test/a?b=1';
  // This must be in place before the link is added, because the new row can come only from the
  // list loaded afterwards.
  server.getSocialgroupResources.mockResolvedValue(answer(link(3, address)));
  await addLink(address);
  await screen.findByText(address);
  expect(screen.queryByPlaceholderText('https://...')).toBeNull();
  expect(server.addResourceLink).toHaveBeenCalledWith(5, address);

  server.getSocialgroupResources.mockResolvedValue(answer());
  // The row's button is found by its label with the address; a second press, on the bare label,
  // completes the deletion.
  await press(`${language.delete}: ${address}`);
  await press(language.delete);
  await waitFor(() => expect(screen.queryByText(address)).toBeNull());
  expect(server.deleteResource).toHaveBeenCalledWith(5, 3);
});

// The counts follow canAdd, with CanAddResource true unless a row overrides it. The first user is
// no manager, the second is one and passes, and the third lacks CanAddResource, which being a
// manager does not make up for.
test.each([
  [{ OnlyManagersCanAddResource: true }, 0],
  [{ OnlyManagersCanAddResource: true, IsUserManager: true }, 1],
  [{ CanAddResource: false, IsUserManager: true }, 0],
])('whoever has %j sees %i buttons to add a resource', async (fields, count) => {
  draw(fields);
  // Waiting for the empty notice makes sure that a count of 0 is not just a tab still loading.
  await screen.findByText(language.noResource);
  expect(screen.queryAllByText(language.addResource)).toHaveLength(count);
});
