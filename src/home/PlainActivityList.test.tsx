/*
 * Opens the plain course list under the route name Education with a mocked server, and checks the
 * way from a failure through a retry to an opened course, and the text for an empty list.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { getActivityList } from '@/net/activities';
import { openScreen } from '@/testing/openScreen';
import { feature } from './feature';

jest.mock('@/net/activities');
jest.mock('@/core/session/compulsorySurvey', () => ({
  controlOfSurveyAndNavigate: async () => undefined,
}));
jest.mock('@/core/session/start', () => ({
  handleNessessoryProcessAfterLogin: async () => undefined,
  passwordChangeControl: () => undefined,
}));

const list = jest.mocked(getActivityList);
/**
 * The position in the arguments becomes the id, so Fire drill gets 0. The same reply goes to the
 * request for each list type, and the search for a single Fire drill succeeds only because the
 * screen merges equal ids.
 */
const answer = (...titles: string[]) => {
  const activities = titles.map((title, id) => ({ id, title }));
  list.mockResolvedValue({ data: { activityList: { activities } } } as never);
};

registerFeatures([feature]);

test('after a failure the user tries again, and opens a course', async () => {
  // The spy takes the place of the real navigation, so the press can be checked without opening
  // the detail screen.
  const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
  list.mockRejectedValue({ noInternet: true });
  openScreen('Education');
  await screen.findByText(language.internetError);
  answer('Fire drill');
  fireEvent.click(screen.getByText(language.retry));
  fireEvent.click(await screen.findByText('Fire drill'));
  await waitFor(() =>
    expect(navigate).toHaveBeenCalledWith(
      'ActivityDetail',
      expect.objectContaining({ activity: { id: 0, title: 'Fire drill' } }),
    ),
  );
});

test('says so when there are no courses', async () => {
  answer();
  openScreen('Education');
  await screen.findByText(language.noAllTitle);
});
