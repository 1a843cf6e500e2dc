import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { language } from '@/core/language';
import type { SessionRecord, UnitRecord } from '@/net/records';
import type { OtherActivity } from '@/net/units';
import { restApi } from '@/net/rest';
import { browserDevice } from '@/platform/browserDevice';
import { drawPart } from '@/testing/openScreen';
import { ActivityScreenContext, type ActivityScreen } from '../screen/context';
import { InClassSessionCard } from './InClassSessionCard';
import { UnitSessionsTab } from './UnitSessionsTab';
import { VirtualClassCard } from './VirtualClassCard';

jest.mock('./locationInfo', () => ({ locationInfo: async () => ' , ' }));

const put = jest.spyOn(restApi, 'put');
const post = jest.spyOn(restApi, 'post').mockResolvedValue({ data: true } as never);
beforeEach(() => {
  put.mockReset().mockResolvedValue({ status: 200, data: { Status: 1 } } as never);
  browserDevice.opened.length = 0;
  jest.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation();
});

const session = (sessionNo: number, fields: Partial<SessionRecord> = {}): SessionRecord => ({
  id: sessionNo,
  sessionNo,
  startsOn: '2026-03-05T09:00:00',
  endsOn: '2026-03-05T17:00:00',
  virtualClassStatus: 'CONTINUING',
  hall: { hallName: 'Blue Room', facilityName: 'Harbour', city: '<b>Izmir</b>' },
  ...fields,
});
const unit = (id: number, sessions: SessionRecord[], fields: Partial<UnitRecord> = {}) =>
  ({ id, unitID: id + 100, activity: 7, unitType: 2, sessions, ...fields }) as UnitRecord;

const activityScreen = { getActivityDetail: jest.fn(async () => {}), onDetailPress: jest.fn() };
const inScreen = (cards: React.ReactNode) => (
  <ActivityScreenContext value={activityScreen as unknown as ActivityScreen}>
    {cards}
  </ActivityScreenContext>
);
const member = { id: 7, title: 'Safety', isRegistered: true } as never;
const guest = { id: 7, title: 'Safety', isRegistered: false } as never;
const checkIns = () => screen.queryAllByText(language.cameToPlace);

test('a check-in that failed can be tried again; done, it counts for that unit alone', async () => {
  drawPart(
    inScreen(
      <>
        <InClassSessionCard unit={unit(1, [session(2)])} activity={member} />
        <InClassSessionCard unit={unit(2, [session(2)])} activity={member} />
      </>,
    ),
  );
  expect(screen.getAllByText('Blue Room, Harbour, Izmir')).toHaveLength(2);
  put.mockRejectedValueOnce({ response: { status: 500 } });
  fireEvent.click(checkIns()[0]!);
  fireEvent.click(checkIns()[0]!);
  await screen.findByText(language.unexpectedError);
  expect(put).toHaveBeenCalledTimes(1);
  expect(checkIns()).toHaveLength(2);

  fireEvent.click(checkIns()[0]!);
  await waitFor(() => expect(checkIns()).toHaveLength(1));
  expect(put.mock.lastCall![0]).toMatch(/activityID=7&unitID=101&sessionNo=2&locationInfo=/);
  expect(activityScreen.getActivityDetail).toHaveBeenCalledWith(7, false, false, null, 101);
});

test.each<[string, boolean, UnitRecord]>([
  ['continues', true, unit(1, [session(1)])],
  ['comes next', true, unit(1, [session(1, { virtualClassStatus: 'NEXT_SESSION' })])],
  ['is over', false, unit(1, [session(1, { virtualClassStatus: 'SESSION_ENDED' })])],
  ['is locked', false, unit(1, [session(1)], { isLocked: true })],
  ['was missed', false, unit(1, [session(1, { userHasAttended: false })])],
])('a session that %s offers a check-in: %s', (_, isOffered, shown) => {
  drawPart(inScreen(<InClassSessionCard unit={shown} activity={member} />));
  expect(checkIns()).toHaveLength(isOffered ? 1 : 0);
});

test('only participants see how a class stands, and its way in', async () => {
  const playUrl = { playUrl: 'https://meet.test/1' };
  const shown = unit(1, [session(1, { playUrl })]);
  const { rerender } = drawPart(inScreen(<VirtualClassCard unit={shown} activity={guest} />));
  screen.getByText(language.allSessions);
  expect(screen.queryByText(language.join)).toBeNull();
  expect(screen.queryByText(language.continuesSession)).toBeNull();
  rerender(inScreen(<VirtualClassCard unit={shown} activity={member} />));
  screen.getByText(language.continuesSession);
  fireEvent.click(screen.getByText(language.join));
  await waitFor(() => expect(browserDevice.opened).toEqual(['https://meet.test/1']));
  expect(post.mock.lastCall![0]).toBe('/sessions/1');
});

test('the list opens on the session that matters and tells all about it', async () => {
  const refresh = jest.fn(async () => {});
  const sessions = [
    session(1, { virtualClassStatus: 'NOT_ATTENDED' }),
    session(2, {
      instructors: [{ id: 5, name: 'Ada', surname: 'Koç' }],
      watchers: [{ name: 'Can', surname: 'Su' }],
      archiveList: [
        { id: 1, title: 'Part 1', downloadUrl: 'https://meet.test/r1', recordingPassword: 'abc' },
        { id: 2, title: 'Part 2', downloadUrl: '' },
      ],
      location: 'Pier 4<br />Izmir',
    }),
    session(3, { virtualClassStatus: 'UNHEARD_OF' as never }),
  ];
  const list = (registered: OtherActivity[]) => (
    <UnitSessionsTab
      {...{ sessions, registered }}
      unit={unit(1, sessions)}
      sessionRefreshFunc={refresh}
    />
  );
  const { rerender } = drawPart(list([]));
  screen.getByText('Ada Koç');
  screen.getByText('Can Su');
  screen.getByText('Pier 4 Izmir');
  expect(screen.getAllByText(language.open)).toHaveLength(1);
  expect(screen.queryByText(language.continuesSession)).toBeNull();
  expect(checkIns()).toHaveLength(0);

  rerender(list([{ id: 7, title: 'Safety' }]));
  within(screen.getByRole('button', { expanded: true })).getByText(language.continuesSession);
  fireEvent.click(checkIns()[0]!);
  await waitFor(() => expect(refresh).toHaveBeenCalledWith(true));
  expect(checkIns()).toHaveLength(0);
});
