import { act, screen } from '@testing-library/react';
import { openScreen } from '@/testing/openScreen';
import { store } from '../store';
import { setCustomizationAfterLogin } from '../store/customization';
import { NavigationService } from './NavigationService';

test('a company’s first tab is open under its own title, also when the switch comes late', () => {
  const openHome = () => act(() => NavigationService.replace('App', { screen: 'Home' }));
  const shown = () => [
    screen.getByRole('heading').textContent,
    screen.getByRole('tab', { selected: true }).getAttribute('aria-label'),
  ];
  openScreen('Profile');
  openHome();
  expect(shown()).toEqual(['Home', 'Home']);
  act(() => void store.dispatch(setCustomizationAfterLogin([{ code: 345, value: '1' }])));
  expect(shown()).toEqual(['Home', 'Home']);
  openHome();
  expect(shown()).toEqual(['Courses', 'Courses']);
});
