/*
 * Opens the two unit menus through the store and checks which entries they offer and what a press
 * on them does. The dialogs are registered once and a fresh page is drawn before each test. The
 * two open functions dispatch show and return the mocks, so that a test can see what the menu has
 * called. The request for a course is mocked, while the store and the dialogs are real.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { modals, show, type DataOf } from '@/core/modal';
import { store } from '@/core/store';
import { setSystemParameters } from '@/core/store/systemParameters';
import { requestForYourself } from '@/net/courseRequests';
import type { CourseRecord, UnitRecord } from '@/net/records';
import { drawPart } from '@/testing/openScreen';
import { activityDialogs } from '.';

// Jest moves this above the imports, so the requestForYourself imported here is a mock whose
// outcome a test can set.
jest.mock('@/net/courseRequests');

// Has to come before the first show, since the dialogs are drawn from what has been registered.
beforeAll(() => registerFeatures([{ dialogs: activityDialogs }]));
beforeEach(() => void drawPart());

/**
 * Gives the button texts in page order, so the comparisons check the order of the entries as well
 * as their presence.
 */
const entries = () => screen.getAllByRole('button').map(({ textContent }) => textContent);
/**
 * The async act also lets promises settle that the click has started, such as a request and the
 * dialog after it.
 */
const press = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));

function openUnitMenu(isOpen: boolean, data: Partial<DataOf<'unitDownloadOrDetail'>> = {}) {
  // The passed data comes last and can replace the mocks. The joined object is returned, so a test
  // checks the very functions the menu got.
  const whole = { download_func: jest.fn(), seeDetail_func: jest.fn(), ...data };
  act(() => {
    // Dispatched before show, so that the menu already finds the switch set when it is first
    // drawn.
    store.dispatch(setSystemParameters([{ code: 267, value: isOpen ? '1' : '0' }] as never));
    store.dispatch(
      show(modals.unitDownloadOrDetail, { DownloadOpen: true, GoToDetail: true, ...whole }),
    );
  });
  return whole;
}

// Three openings: with the switch off only the detail is left, a stored unit shows a download
// entry that does nothing, and a fresh one runs its function once and closes the menu.
test('a unit is offered for download once, where the company allows it', async () => {
  openUnitMenu(false);
  expect(entries()).toEqual([language.seeDetail, language.cancel]);
  const stored = openUnitMenu(true, { already_dowloaded: { id: 1 } as never });
  await press(language.download);
  expect(stored.download_func).not.toHaveBeenCalled();
  const fresh = openUnitMenu(true);
  await press(language.download);
  expect(fresh.download_func).toHaveBeenCalledTimes(1);
  expect(store.getState().modal.show).toBe(false);
});

function openCourseMenu(course: Partial<CourseRecord>, isRequested = false) {
  const requestForMe = jest.fn();
  // The course has the same id, 5, as the courseId given below, and the request is later expected
  // to carry it.
  const unit = { course: { id: 5, ...course } } as UnitRecord;
  act(
    () =>
      void store.dispatch(
        show(modals.unitOtherActions, { unit, courseId: 5, isRequested, requestForMe }),
      ),
  );
  return requestForMe;
}

// With no flag set only the menu's own cancel button remains; with all of them set the entries
// come in the order in which the menu lists them.
test('a course offers only what the user may do with it', () => {
  openCourseMenu({});
  expect(entries()).toEqual([language.cancel]);
  openCourseMenu(
    { canRecommendCourse: true, canManagerRequest: true, demoAddress: 'https://demo.test' },
    true,
  );
  const { recommend, request, requestFoEmployees, openDemo, cancel } = language;
  expect(entries()).toEqual([recommend, request, requestFoEmployees, openDemo, cancel]);
});

test('who asks for a course learns whether the request has gone out', async () => {
  // The first request fails and the second succeeds. Each outcome is set for one call only, so
  // neither reaches into the other half.
  jest.mocked(requestForYourself).mockRejectedValueOnce({});
  const failed = openCourseMenu({}, true);
  await press(language.request);
  await screen.findByText(language.unexpectedError);
  // The opener must not hear of a request that failed, or it would treat the course as asked for.
  expect(failed).not.toHaveBeenCalled();

  jest.mocked(requestForYourself).mockResolvedValueOnce({} as never);
  const sent = openCourseMenu({}, true);
  await press(language.request);
  await screen.findByText(language.requestDeliveredToManager);
  expect(sent).toHaveBeenCalledTimes(1);
  expect(requestForYourself).toHaveBeenLastCalledWith(5);
});
