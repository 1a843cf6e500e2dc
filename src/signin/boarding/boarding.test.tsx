/*
 * Checks the boarding parts as drawn: that the dots follow scrolling, that texts change with the
 * language, and that the build settings decide which buttons appear. The tests change a shared
 * configuration object and the global language, so both are put back around each test.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { buildConfig } from '@/core/edition';
import { languageTypes, setLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { changeLanguage } from '@/core/store/settings';
import { english } from '@/l10n/english';
import { turkish } from '@/l10n/turkish';
import { drawPart } from '@/testing/openScreen';
import { BoardingPages } from './BoardingPages';
import { HelpButton } from './HelpButton';

/**
 * The language is set in two places: BoardingButtons reads the id from the store, while
 * setLanguage changes it for the language module.
 */
const speak = (id: number) =>
  act(() => {
    store.dispatch(changeLanguage(id));
    setLanguage(id);
  });

/**
 * A copy, because the tests write into buildConfig itself; afterEach copies these values back.
 */
const build = { ...buildConfig };
beforeAll(() => {
  // jsdom lays nothing out, so the window's size is given by hand. The resize event comes last,
  // when both values are in place.
  Object.defineProperty(document.documentElement, 'clientWidth', { value: 390 });
  Object.defineProperty(document.documentElement, 'clientHeight', { value: 844 });
  fireEvent(window, new Event('resize'));
});
beforeEach(() => speak(languageTypes.english));
afterEach(() => void Object.assign(buildConfig, build));

const currentDot = () => screen.getByRole('tab', { selected: true }).getAttribute('aria-label');

test('the dots follow the pages, in the language of the moment', async () => {
  const onLogin = jest.fn();
  drawPart(<BoardingPages isBackground={false} isWaiting={false} onLogin={onLogin} />);
  expect(currentDot()).toBe(english.boardingHeader1);

  const list = screen.getByTestId('boardingPages');
  // Two page widths of 390 lead to index 2, the page with id 3. The offset is set by hand because
  // jsdom doesn't scroll.
  Object.defineProperty(list, 'scrollLeft', { value: 2 * 390 });
  fireEvent.scroll(list);
  expect(currentDot()).toBe(english.boardingHeader3);

  speak(languageTypes.turkish);
  // Waits, as the third page stays an empty view until afterDrawing resolves. Finding its heading
  // also shows that the change of language kept the page.
  await screen.findByRole('heading', { name: turkish.boardingHeader3 });
  // The dotted capital İ proves that the label went through turkishToUpper.
  fireEvent.click(screen.getByRole('button', { name: 'GİRİŞ YAP' }));
  expect(onLogin).toHaveBeenCalledTimes(1);
});

test('the edition decides about the browse and the help button', () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockResolvedValue();
  const parts = (
    <>
      <BoardingPages isBackground={false} isWaiting={false} onLogin={jest.fn()} />
      <HelpButton
        isContactUsModalOpen={false}
        isInCompanyLoginActive={false}
        setIsContactUsModalOpen={jest.fn()}
      />
    </>
  );
  const names = () => screen.getAllByRole('button').map((button) => button.textContent);

  // The settings are read differently: browse needs a truthy value, while help is hidden by the
  // text 'false' alone.
  Object.assign(buildConfig, { showBrowseButton: '', helpMenuVisibility: '' });
  const { unmount } = drawPart(parts);
  expect(names()).toEqual(['LOG IN', 'Help']);
  // Without this, names() would also find the buttons of the first drawing.
  unmount();

  Object.assign(buildConfig, { showBrowseButton: '1', helpMenuVisibility: 'false' });
  drawPart(parts);
  expect(names()).toEqual(['BROWSE', 'LOG IN']);
  fireEvent.click(screen.getByRole('button', { name: 'BROWSE' }));
  expect(navigate).toHaveBeenCalledWith('BrowseWebView', { language: languageTypes.english });
});
