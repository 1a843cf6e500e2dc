/*
 * Draws single parts of the activity screen inside a hand-made screen context and checks what they
 * show and which calls a press makes. Small factories build the records, and one helper draws them
 * with mocked operations, so a press ends in a mock that the test can read. The mocks and the
 * store are shared by the whole file and nothing here resets them, so a test has to bear what an
 * earlier one left behind.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { useState } from 'react';
import { store } from '@/core/store';
import { setCustomizationAfterLogin } from '@/core/store/customization';
import { turnLike } from '@/net/likes';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { drawPart } from '@/testing/openScreen';
import { ActivityScreenContext, type ActivityScreen } from './screen/context';
import { unitCards } from './cards';
import { ActivityProgressCard } from './progress/ActivityProgressCard';
import { ActivityDetailHeader } from './slot/ActivityDetailHeader';
import { Teaser } from './slot/Teaser';
import { ActivityContentTab } from './tabs/ActivityContentTab';

// Without a factory the functions of this module return undefined, so a test that presses a like
// must first give turnLike a result.
jest.mock('@/net/likes');
jest.mock('@/net/usageLogs', () => ({ sendClickUserLog: jest.fn() }));

const operations = { setUnit: jest.fn(), threeDotsClick: jest.fn(), onDetailPress: jest.fn() };

/**
 * What a test passes in `more` wins over the shared mocks. The cast hides that the other members
 * are absent, so a part that reads one of them gets undefined.
 */
const draw = (part: React.ReactNode, more: Partial<ActivityScreen> = {}) =>
  drawPart(
    <ActivityScreenContext value={{ ...operations, ...more } as unknown as ActivityScreen}>
      {part}
    </ActivityScreenContext>,
  );

/**
 * id and objectID differ on purpose of the checks: the like and the teaser's log must carry 7, not
 * 1.
 */
const activityOf = (more: Partial<ActivityRecord>) =>
  ({ id: 1, objectID: 7, title: 'Onboarding', isRegistered: true, ...more }) as ActivityRecord;
const unitOf = (id: number, more: object) =>
  ({ id, unitID: id + 100, activity: 1, unitType: 0, ...more }) as UnitRecord;
const video = (title: string) => ({ course: { id: 1, objectID: 55, title, contentFormat: 2 } });

test('a like that the server refuses is taken back', async () => {
  store.dispatch(setCustomizationAfterLogin([{ code: 320, value: '1' }]));
  // The promise's executor runs at once, so `settle` is already the real resolve when the press
  // comes. The empty function only gives it a type and a first value.
  let settle = (_isLiked: boolean) => {};
  jest.mocked(turnLike).mockReturnValue(new Promise((resolve) => (settle = resolve)));
  function Card() {
    const [isLiked, setLiked] = useState(false);
    // Flips instead of setting: one refresh gives a record with 4 likes, a second one 3 again.
    const onRefresh = async () => setLiked((was) => !was);
    const activity = activityOf({ userHasLiked: isLiked, likeCount: isLiked ? 4 : 3 });
    return (
      <ActivityScreenContext value={{ onRefresh } as unknown as ActivityScreen}>
        <ActivityProgressCard activity={activity} completionBarProperty={null} />
      </ActivityScreenContext>
    );
  }
  draw(<Card />);
  fireEvent.click(screen.getByRole('checkbox', { name: '3 Likes' }));
  // getByRole throws if nothing matches, so this line is a check. It stands before `settle`
  // because the new count must show while the answer is still open.
  screen.getByRole('checkbox', { name: '4 Likes', checked: true });
  settle(false);
  await waitFor(() => screen.getByRole('checkbox', { name: '3 Likes', checked: false }));
  expect(turnLike).toHaveBeenCalledWith(7, true);
});

test('a row tells what is done and what is locked, and selects its unit', () => {
  // Locked and completed at once: the pictures expected below are those for compulsory and
  // completed, with none for the lock.
  const done = unitOf(1, {
    ...video('Welcome'),
    isLocked: true,
    isMust: true,
    completionStatus: 1,
  });
  const locked = unitOf(2, { ...video('Safety'), isLocked: true, lockReasonText: 'Welcome first' });
  const exam = unitOf(3, {
    unitType: 1,
    exam: { id: 1, title: 'Test' },
    successStatus: 1,
    score: 0,
  });
  const unitordirectories = [
    { unit: done },
    { directory: { title: 'Folder', unitordirectories: [{ unit: locked }, { unit: exam }] } },
  ];
  draw(<ActivityContentTab activity={activityOf({ unitordirectories })} teaserSelected />);

  // The name also matches a row's "Other: …" button. That one has an aria-label, while the row
  // takes its name from its content.
  const row = (name: RegExp) =>
    screen.getAllByRole('button', { name }).find((button) => !button.getAttribute('aria-label'))!;
  const pictures = (name: RegExp) =>
    within(row(name))
      .queryAllByLabelText(/./)
      .map((picture) => picture.getAttribute('aria-label'));
  expect(pictures(/Welcome.*Video/)).toEqual(['Compulsory', 'Completed']);
  expect(pictures(/Safety/)).toEqual(['Welcome first']);
  // A score of 0 leaves no trace in this text. The leading 3 fits both the unit's place and its id
  // here, so the check can't tell them apart.
  expect(row(/Test/).textContent).toBe('3TestExamSucceeded!');
  expect(screen.getAllByRole('button', { name: /^Other: / })).toHaveLength(2);

  fireEvent.click(row(/Safety/));
  expect(operations.setUnit).toHaveBeenCalledWith(locked);
  // Safety is the second unit of all, so 1 when counted from zero; within its folder it would be
  // 0.
  expect(sendClickUserLog).toHaveBeenCalledWith(
    expect.objectContaining({ ItemOrder: 1, ObjectID: 55, Page: 12 }),
  );
});

test("the picture offers to start with a folder's first unit, later the certificate", () => {
  const unit = unitOf(1, video('Welcome'));
  const activity = activityOf({
    startDate: '2020-01-01T00:00:00',
    isMandatory: true,
    learningPlan: true,
    isNew: true,
    certificate: true,
    unitordirectories: [{ directory: { title: 'Folder', unitordirectories: [{ unit }] } }],
  });
  const { unmount } = draw(<ActivityDetailHeader activity={activity} headerShown />);
  expect(screen.getByText('COMPULSORY')).toBeTruthy();
  expect(screen.getByText('NEW')).toBeTruthy();
  expect(screen.queryByText('LEARNING PLAN')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'START NOW' }));
  // Must be the unit inside the folder, not the folder. The last call is checked because the row
  // test has used the same mock.
  expect(operations.setUnit).toHaveBeenLastCalledWith(unit);
  // Without this, the queries below would also find the first header, and COMPULSORY with it.
  unmount();

  const begun = { ...activity, completionStatus: 2 as const, surveys: [{}] as never };
  draw(<ActivityDetailHeader activity={begun} headerShown />);
  expect(screen.queryByText('COMPULSORY')).toBeNull();
  expect(screen.getByRole('button', { name: 'VIEW YOUR CERTIFICATE' })).toBeTruthy();
});

test('the card of a locked unit says why, also when its licence has ended', () => {
  const Card = unitCards[0];
  const expired = { ...video('Safety').course, isExpired: true };
  const card = (more: object) => <Card activity={activityOf({})} unit={unitOf(1, more)} />;
  // Presses the button and reads the text from the store's modal state, not from the screen.
  const reason = () => {
    fireEvent.click(screen.getByRole('button', { name: "Why can't I access?" }));
    return (store.getState().modal.data as { text: string }).text;
  };
  // Both reasons apply here, and the lock's own text has to win over the licence.
  const { unmount } = draw(card({ course: expired, isLocked: true, lockReasonText: 'Later' }));
  expect(reason()).toBe('Later');
  unmount();
  // Not locked now, so the licence is the reason left. A successStatus of 0 is a result, a
  // failure, and not a missing value.
  draw(card({ course: expired, successStatus: 0 }));
  expect(reason()).toMatch(/license/);
  expect(screen.getByText('Sorry, you have failed.')).toBeTruthy();
});

test('the teaser plays in the slot, unless its address is unsafe', () => {
  const { container, unmount } = draw(
    <Teaser activity={activityOf({ teaserAddress: 'https://videos.test/7' })} />,
  );
  const page = container.querySelector('iframe')!;
  expect(page.src).toBe('https://videos.test/7');
  const finger = { identifier: 0, force: 1, pageX: 5, pageY: 5 };
  // Touches inside an iframe go to its own document, so the press is made on the element around
  // it.
  fireEvent.touchStart(page.parentElement!, { touches: [finger], changedTouches: [finger] });
  expect(sendClickUserLog).toHaveBeenLastCalledWith(
    expect.objectContaining({ ItemOrder: 0, Page: 28, ObjectID: 7 }),
  );
  unmount();
  // A javascript: address would run as script in the frame, so no iframe may be drawn at all.
  const unsafe = draw(<Teaser activity={activityOf({ teaserAddress: 'javascript:alert(1)' })} />);
  expect(unsafe.container.querySelector('iframe')).toBeNull();
});
