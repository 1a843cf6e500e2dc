import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { setCustomization } from '@/core/store/customization';
import { setCompanyCode } from '@/core/store/totalInfo';
import { fakeServers } from '@/testing/fakeServers';
import { drawPart } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { signinDialogs } from '../dialogs';
import { canBeSent, emptyForm, hasWrongMail } from './contactForm';

registerFeatures([{ dialogs: signinDialogs }]);
const setIsContactUsModalOpen = jest.fn();
const names = () => screen.getAllByRole('button').map((button) => button.textContent);

async function openHelp(companyCode: string | null, switches: Record<number, number>) {
  fakeServers({ GetInfoForHelpMail: 'key' });
  store.dispatch(setCompanyCode(companyCode));
  store.dispatch(setCustomization(switches));
  drawPart();
  await act(async () => void store.dispatch(show(modals.help, { setIsContactUsModalOpen })));
}

const credentials = 'How can I learn my username and password?';
const questions = 'Frequently Asked Questions';

test('help without a company tells of its code; its key is given back', async () => {
  await openHelp(null, {});
  expect(names()).toEqual([
    'How can I learn my Company Code?',
    credentials,
    questions,
    'Contact Us',
    'Cancel',
  ]);
  expect(store.getState().customization.reCaptchaSiteKey).toBe('key');
  await press('Contact Us');
  expect(store.getState().customization.reCaptchaVisiblity).toBe(1);
  await act(async () => void fireEvent.keyDown(document.body, { key: 'Escape' }));
  await act(async () => void fireEvent.click(screen.getByTestId('backdrop')));
  expect(store.getState().modal.show).toBe(false);
  expect(setIsContactUsModalOpen).toHaveBeenLastCalledWith(false);
  expect(store.getState().customization).toMatchObject({
    reCaptchaSiteKey: null,
    reCaptchaVisiblity: 0,
  });
});

test.each([
  [{ 272: 1, 130: 0 }, []],
  [{ 272: 0, 130: 0 }, ['Forgot Password']],
  [{ 130: 1 }, ['Forgot Password', 'Login with One-Time Password']],
])('help at a company with %j leads to %j', async (switches, links) => {
  await openHelp('acme', { 352: 0, ...switches });
  expect(names()).toEqual([credentials, questions, 'Cancel']);
  await press(credentials);
  expect(screen.queryAllByRole('link').map((link) => link.textContent)).toEqual(links);
  const [link] = screen.queryAllByRole('link');
  if (!link) return;
  await act(async () => void fireEvent.click(link));
  expect(store.getState().modal).toMatchObject({
    show: false,
    helpModalRedirectPage: 'newPassword',
  });
});

test('whatever comes while somebody writes leaves the form, and help, as they are', async () => {
  await openHelp(null, {});
  await press('Contact Us');
  const field = screen.getByPlaceholderText('Your Message');
  const come = () => act(async () => void store.dispatch(show(modals.error, { text: 'Late' })));
  // Nothing is lost with an empty form, and help can be opened again.
  await come();
  expect(setIsContactUsModalOpen).toHaveBeenLastCalledWith(false);
  await press('Ok');
  expect(field.isConnected).toBe(false);

  await act(
    async () =>
      void store.dispatch(
        show(modals.contactUsForm, {
          ...{ isClosable: true, areYouSureModalVisible: false, smallModalIsActive: false },
          setIsContactUsModalOpen,
        }),
      ),
  );
  const message = screen.getByPlaceholderText('Your Message');
  fireEvent.change(message, { target: { value: 'I can’t' } });
  await come();
  await press('Ok');
  expect(message).toHaveProperty('value', 'I can’t');
  await act(async () => void fireEvent.click(screen.getByTestId('backdrop')));
  await press('Yes');
  expect(store.getState().modal.show).toBe(false);
});

const filled = {
  ...emptyForm,
  fullName: 'Ayşe',
  mail: 'ayse@example.com',
  message: 'Yardım',
  aggrement: true,
};
test.each([
  [{}, true, true],
  [{}, false, false],
  [{ companyName: 'Acme' }, false, true],
  [{ fullName: ' ' }, true, false],
  [{ message: '\n' }, true, false],
  [{ mail: 'ayse@' }, true, false],
  [{ aggrement: false }, true, false],
])('a form with %j, the company known: %s, can be sent: %s', (changes, isKnown, expected) =>
  expect(canBeSent({ ...filled, ...changes }, isKnown)).toBe(expected),
);

test('an address is corrected from its fourth character on', () => {
  expect(hasWrongMail({ ...emptyForm, mail: 'ays' })).toBe(false);
  expect(hasWrongMail({ ...emptyForm, mail: 'ayse' })).toBe(true);
});
