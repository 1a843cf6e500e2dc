import type { LoginRecord } from '@/net/records';
import { onOtherPage, tellOtherPages } from '@/platform/otherPages';
import { store } from '../store';
import { removeExam, setExam, setExamAnswer, type ExamState } from '../store/exam';
import { ownerOf, setLoginInfo } from '../store/loginInfo';
import { userLoggedOut } from '../store/reducer';
import { shareActions } from './sharedActions';

jest.mock('@/platform/otherPages', () => ({ onOtherPage: jest.fn(), tellOtherPages: jest.fn() }));

const user = { userID: 7, companyUniqueName: 'acme', userToken: 'old' } as LoginRecord;
const owner = ownerOf(user);
const begun = { examCode: 1, remainingTime: 90, lastActiveQuestion: 0, examInitialData: 'a' };
const exams = (text: string) => ({ 1: { ...begun, answers: { 5: { text } } } });
const theirs: ExamState = { exams: {}, catchedToSend: [], left: { [owner]: exams('newer') } };

const hear = (topic: string, message: unknown) =>
  jest
    .mocked(onOtherPage)
    .mock.calls.filter(([heard]) => heard === topic)
    .forEach(([, listener]) => listener(message));
const lastTold = (topic: string) =>
  jest.mocked(tellOtherPages).mock.calls.findLast(([told]) => told === topic)?.[1];

// A page that has read the exam as it was before the last answer.
beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(userLoggedOut());
  store.dispatch(setLoginInfo(user));
});

test('a starting page learns the last answers although its session is renewed, or ends', () => {
  shareActions();
  store.dispatch(setLoginInfo({ ...user, userToken: 'new' }));
  store.dispatch(userLoggedOut());
  // It knows less than the page that it has asked.
  expect(lastTold('lastExams')).toBeUndefined();
  hear('exams', theirs);
  store.dispatch(setLoginInfo(user));
  expect(store.getState().exam.exams).toEqual(exams('newer'));
});

test('what was answered after the session had ended elsewhere is handed over', () => {
  shareActions();
  store.dispatch(setExam({ ...begun, answers: {} }));
  store.dispatch(setExamAnswer(1, 5, { text: 'newer' }));
  store.dispatch(userLoggedOut());
  expect(lastTold('lastExams')).toMatchObject({ left: { [owner]: exams('newer') } });

  // The page where it had ended first.
  hear('lastExams', { ...theirs, left: { [owner]: exams('newest') } });
  store.dispatch(setLoginInfo(user));
  expect(store.getState().exam.exams).toEqual(exams('newest'));
  store.dispatch(removeExam(begun));
  hear('lastExams', theirs);
  expect(store.getState().exam.exams).toEqual({});
});
