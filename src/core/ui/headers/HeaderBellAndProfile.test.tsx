import { act, fireEvent, screen } from '@testing-library/react';
import { sendClickUserLog } from '@/net/usageLogs';
import { drawPart } from '@/testing/openScreen';
import { language } from '../../language';
import { NavigationService } from '../../navigation';
import { store } from '../../store';
import { setOtherMenuItems } from '../../store/bottomAndOtherMenuItems';
import { setCustomizationAfterLogin } from '../../store/customization';
import { setNotifications } from '../../store/settings';
import { setUserInfo } from '../../store/userInfo';
import { HeaderBellAndProfile } from './HeaderBellAndProfile';

jest.mock('@/net/usageLogs', () => ({ sendClickUserLog: jest.fn() }));
// Pictures of the app have no address here.
jest.mock('../../enumerations', () => ({
  ...jest.requireActual<object>('../../enumerations'),
  blankProfilePhotoUri: '/blank.png',
}));

const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
const activeScreen = jest.spyOn(NavigationService, 'getActiveScreen');

beforeEach(() => {
  jest.clearAllMocks();
  drawPart(<HeaderBellAndProfile />);
});

test('the dot follows the stored notifications', () => {
  const dots = (...seen: (boolean | undefined)[]) => {
    act(() => {
      store.dispatch(setNotifications(seen.map((isSeen) => ({ pushUniqueID: '7', isSeen }))));
    });
    return screen.queryAllByTestId('unread').length;
  };
  expect(dots(true, undefined, false)).toBe(1);
  expect(dots(true, undefined)).toBe(0);
});

test('the bell opens the notifications and tells from which page', () => {
  const logged = (active: string) => {
    activeScreen.mockReturnValue(active);
    fireEvent.click(screen.getByRole('button', { name: language.notifications }));
    const [record] = jest.mocked(sendClickUserLog).mock.lastCall ?? [];
    jest.mocked(sendClickUserLog).mockClear();
    return record && [record.Page, record.ObjectID];
  };
  expect(logged('MainScreen')).toEqual([0, undefined]);
  store.dispatch(setOtherMenuItems([{ Route: 'Notifications', ObjectID: 7 }]));
  expect(logged('Search')).toEqual([3, 7]);
  expect(logged('Shared')).toEqual([16, 7]);
  store.dispatch(setCustomizationAfterLogin([{ code: 200, value: '0' }]));
  expect(logged('Shared')).toEqual([24, 7]);
  expect(logged('Profile')).toBeUndefined();
  expect(navigate.mock.calls).toEqual(Array(5).fill(['Notifications']));
});

test('a photo that cannot be loaded gives way to the default picture', () => {
  class Unloadable {
    onerror?: () => void;
    set src(address: string) {
      if (address.endsWith('/gone.png')) this.onerror?.();
    }
  }
  jest.spyOn(window, 'Image').mockImplementation(() => new Unloadable() as never);
  act(
    () =>
      void store.dispatch(setUserInfo({ user: { PhotoURL: '/gone.png' } as never, badges: [] })),
  );
  const photo = screen.getByRole('button', { name: language.profile }).querySelector('img');
  expect(photo?.getAttribute('src')).toBe('/blank.png');
});
