import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { language, setLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { getActivityList } from '@/net/activities';
import PlainActivityList from './PlainActivityList';

jest.mock('@/net/activities');
jest.mock('@/core/session/compulsorySurvey', () => ({
  controlOfSurveyAndNavigate: async () => undefined,
}));
jest.mock('@/core/session/start', () => ({
  handleNessessoryProcessAfterLogin: async () => undefined,
  passwordChangeControl: () => undefined,
}));

const Stack = createNativeStackNavigator();
const list = jest.mocked(getActivityList);
const answer = (...titles: string[]) => {
  const activities = titles.map((title, id) => ({ id, title }));
  list.mockResolvedValue({ data: { activityList: { activities } } } as never);
};

beforeEach(() => setLanguage(1));
const open = () =>
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Education" component={PlainActivityList} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );

test('after a failure the user tries again, and opens a course', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
  list.mockRejectedValue({ noInternet: true });
  open();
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
  open();
  await screen.findByText(language.noAllTitle);
});
