import { getExamInfo, sendExamLog } from './exams';
import { restApi } from './rest';

const answer = (method: 'get' | 'post', data: unknown) =>
  jest.spyOn(restApi, method).mockResolvedValueOnce({ data } as never);

test('seconds are whole numbers, however they are sent', async () => {
  answer('get', { startTime: '600', remainingTime: 90.5, questionCount: null });
  const { data } = await getExamInfo(1, 2, 3, 0, 0);
  expect(data).toMatchObject({ startTime: 600, remainingTime: 90, questionCount: 0 });
});

test('a text in place of a summary is a failure, an empty answer to the log is none', async () => {
  answer('get', 'Sorry');
  await expect(getExamInfo(1, 2, 3, 0, 0)).rejects.toThrow();
  answer('post', null);
  expect((await sendExamLog(1, 2, '', 0, 0, '0', '0')).data.message).toBe('');
});
