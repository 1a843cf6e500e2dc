import { fireEvent, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { restApi } from '@/net/rest';
import { openScreen } from '@/testing/openScreen';
import { feature } from '../feature';

jest.mock('@/platform/pageFont', () => ({ loadPageFont: async () => '' }));
const get = jest.spyOn(restApi, 'get');
const post = jest.spyOn(restApi, 'post');
beforeAll(() => registerFeatures([feature]));

const ada = { id: 5, userCode: '88', name: 'Ada', surname: 'Koç' };
const reply = {
  instructor: { id: 5, explanations: 'Two <b> or more', references: '', specifications: { a: 1 } },
  companies: [null, { id: 1, text: 'Harbour' }],
  professions: [],
};

test('a profile shows what is known; one that failed can be loaded again', async () => {
  get.mockRejectedValueOnce({ response: { status: 500 } });
  get.mockResolvedValue({ data: reply } as never);
  openScreen('Instructor', { instructor: ada, unitID: 3 });
  await screen.findByText('Ada Koç');
  fireEvent.click(await screen.findByText(language.retry));
  await screen.findByText('Two <b> or more');
  screen.getByText('Harbour');
  const headings = ['cv', 'description', 'audiences', 'references', 'expertiseArea'] as const;
  expect(headings.filter((key) => screen.queryByText(language[key]))).toEqual([
    'cv',
    'description',
  ]);
  expect(get.mock.lastCall![0]).toMatch(/[/=]5$/);
});

test('a message that failed keeps its text; it arrives as it was typed', async () => {
  get.mockRejectedValue({ response: { status: 500 } });
  post.mockResolvedValueOnce({ data: false } as never).mockResolvedValue({ data: true } as never);
  openScreen('Instructor', { instructor: ada, unitID: 3, survey: true });
  fireEvent.click(await screen.findByText(`${language.sendMessageToInstructor}...`));
  const field = await screen.findByPlaceholderText<HTMLTextAreaElement>(
    language.messagePlaceholder,
  );
  const body = ' Merhaba <i>hocam</i> 北京\nمرحبا 👋 ';
  fireEvent.change(field, { target: { value: body } });
  fireEvent.click(screen.getByText(language.send));
  await screen.findByText(language.unexpectedError);
  expect(field.value).toBe(body);
  fireEvent.click(screen.getByText(language.ok));
  for (let tap = 0; tap < 2; tap++) fireEvent.click(screen.getByText(language.send));
  await screen.findByText(language.messageSendedBody);
  await waitFor(() =>
    expect(screen.queryByPlaceholderText(language.messagePlaceholder)).toBeNull(),
  );
  expect(NavigationService.getActiveScreen()).toBe('Instructor');
  expect(post).toHaveBeenCalledTimes(2);
  const message = { subject: '', receiverID: 88, body, activeUnitID: 3 };
  expect(post.mock.lastCall!.slice(0, 2)).toEqual(['/messages/SendMessageToInstructor', message]);
});
