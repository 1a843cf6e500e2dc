import { fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { store } from '@/core/store';
import { setTextTemplates } from '@/core/store/settings';
import { fakeServers } from '@/testing/fakeServers';
import { openScreen } from '@/testing/openScreen';
import { feature } from './feature';

registerFeatures([feature]);

test('texts that cannot be loaded leave a way into the app', async () => {
  fakeServers({ '/system/GetTextTemplates': { status: 500 } });
  openScreen('OtherAbout', { continueButtonEnabled: true });
  await screen.findByText(language.noData);
  expect(screen.queryByLabelText(language.back)).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: language.continue }));
  await screen.findByText('MainScreen');
});

test('texts are drawn as far as the server has them, and only the arrow leads back', async () => {
  fakeServers({
    '/system/GetTextTemplates': '[null,{"id":227,"text":"Safety &amp; you"},{"id":228}]',
  });
  store.dispatch(setTextTemplates([{ id: 227, text: 'Old' }]));
  openScreen('OtherAbout');
  await screen.findByText('Safety & you');
  fireEvent.keyDown(window, { key: 'Escape' });
  screen.getByText('Safety & you');
  fireEvent.click(screen.getByLabelText(language.back));
  await screen.findByText('MainScreen');
});
