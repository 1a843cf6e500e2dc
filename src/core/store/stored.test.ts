import { store } from '.';
import { changeExam, setExam, setExamAnswer } from './exam';
import { keepStoredState } from './stored';

test('the clock of an exam is stored every few seconds, an answer at once', () => {
  const stored = keepStoredState(store.getState);
  const times = { remainingTime: 60, lastActiveQuestion: 0 };
  store.dispatch(setExam({ examCode: 1, ...times, examInitialData: '', answers: {} }));
  const before = stored().exam;
  store.dispatch(changeExam({ examCode: 1, remainingTime: 56 }));
  expect(stored().exam).toBe(before);
  store.dispatch(changeExam({ examCode: 1, remainingTime: 55 }));
  expect(stored().exam.exams[1]?.remainingTime).toBe(55);
  store.dispatch(changeExam({ examCode: 1, remainingTime: 54 }));
  store.dispatch(setExamAnswer(1, 7, { chosen: [70] }));
  expect(stored().exam).toEqual(store.getState().exam);
});
