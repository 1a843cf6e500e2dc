import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ShowcaseCarousel } from './ShowcaseCarousel';
import type { StripProps } from './strip';

jest.mock('./CardStrip', () => ({
  CardStrip: ({ position, onFocus }: StripProps) => (
    <button onClick={() => onFocus?.(2)}>{`at ${position}`}</button>
  ),
}));

const Stack = createNativeStackNavigator();
const banners = ['a', 'b', 'c'].map((bannerUrl) => ({ bannerUrl }));
const Home = () => <ShowcaseCarousel data={banners} onPressItem={() => undefined} />;
const wait = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Home} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
});
afterEach(() => jest.useRealTimers());

test('a banner follows every 15 seconds, counted anew from a swipe', async () => {
  await wait(14);
  screen.getByText('at 0');
  await wait(1);
  screen.getByText('at 1');
  await wait(10);
  fireEvent.click(screen.getByText('at 1'));
  await wait(14);
  screen.getByText('at 2');
  await wait(1);
  screen.getByText('at 0');
});

test('they stop while one is touched', async () => {
  const strip = screen.getByText('at 0');
  const changedTouches = [{ identifier: 0, target: strip }];
  fireEvent.touchStart(strip, { changedTouches });
  await wait(60);
  screen.getByText('at 0');
  fireEvent.touchEnd(strip, { changedTouches });
  await wait(15);
  screen.getByText('at 1');
});
