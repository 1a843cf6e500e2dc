import type { ExamRecord } from '@/net/records';
import * as activity from './activity';
import { deleteActivityAnnouncement, setActivityAnnouncements } from './activityAnnouncement';
import { addToEnteredCompanyCodes } from './companyCode';
import * as customization from './customization';
import {
  changeExam,
  removeCache,
  removeExam,
  setCatched,
  setExam,
  setExamAnswer,
  type StoredExam,
} from './exam';
import { setExamQuestions } from './examQuestions';
import { addInClassSession } from './inClassSessions';
import { hide, modals, setModalData, show } from './modal';
import { setIdOfTheContentThatNeedsToBeUpdated as mark } from './objectLists';
import { clearSSOParameters, setSSOParameters } from './parametersCameFromSSO';
import type { PdfReport, VideoReport } from './progressReports';
import { type RootState } from './reducer';
import * as search from './searchInfo';
import { changeCellularData, setTextTemplates } from './settings';
import type { Action } from './slice';
import { handleSurveyBlacklist } from './survey';
import { closeActiveTooltip, createTooltipObject, setOpen } from './tooltip';
import { after } from './testing';

const pdfReport = { owner: 'acme/7', unitId: 1, isPdf: true } as PdfReport;
const request = (url: string) => ({ url, data: '{}' });
const [first, second] = [request('1'), request('2')];
const taken = (examCode: number): StoredExam => ({
  ...{ examCode, remainingTime: 60, lastActiveQuestion: 0, examInitialData: 'a', answers: {} },
});
const hidden = (surveyID: number, activityID: number) => ({
  surveyID,
  activityID,
  unitID: 3,
  RelatedUserID: -1,
  isMainPageSurvey: false,
});
const add = (surveyID: number, activityID: number) =>
  handleSurveyBlacklist({ type: 'add', data: hidden(surveyID, activityID) });
const { setReCaptchaSiteKey: siteKey, setReCaptchaVisibility: panel } = customization;
const captchaOn = [siteKey('key'), customization.setCustomization({ 161: 1, 130: 1 })];

type Case = [string, Action[], { [K in keyof RootState]?: Partial<RootState[K]> }];

test.each<Case>([
  ['panels count only with a key', [panel(1)], { customization: { reCaptchaVisiblity: 0 } }],
  ['two panels', [...captchaOn, panel(1), panel(1)], { customization: { reCaptchaVisiblity: 2 } }],
  [
    'a panel that was never counted takes nothing away',
    [panel(1), ...captchaOn, panel(-1), panel(1)],
    { customization: { reCaptchaVisiblity: 1 } },
  ],
  [
    'switched off, unless forced',
    [siteKey('key'), panel(1, true)],
    { customization: { reCaptchaVisiblity: 1 } },
  ],
  [
    'switched off: back to none',
    [siteKey('key'), panel(1, true), panel(1)],
    { customization: { reCaptchaVisiblity: 0 } },
  ],
  [
    'no site key switches reCAPTCHA off and nothing else',
    [...captchaOn, siteKey(null)],
    { customization: { reCaptchaSiteKey: null, data: { 161: 0, 130: 1 } } },
  ],
  [
    'company codes stand once, at their first place',
    ['A', 'B', 'A'].map(addToEnteredCompanyCodes),
    { companyCode: { companyCodes: ['A', 'B'] } },
  ],
  ['no text templates', [setTextTemplates(null)], { settings: { textTemplates: [] } }],
  ['cellular data', [changeCellularData()], { settings: { cellularData: false } }],
  [
    'link parameters add up; clearing leaves the learning path',
    [
      setSSOParameters({ target: 'activity', activityID: '7', learningPathID: '9' }),
      setSSOParameters({ tabName: 'comments' }),
    ],
    { parametersCameFromSSO: { target: 'activity', activityID: '7', tabName: 'comments' } },
  ],
  [
    'cleared link parameters',
    [
      setSSOParameters({ target: 'group', groupID: '1', learningPathID: '9' }),
      clearSSOParameters(),
    ],
    { parametersCameFromSSO: { target: null, groupID: null, learningPathID: '9' } },
  ],
  [
    'a dialog replaces the one that shows',
    [show(modals.info, { text: 'a' }), show(modals.error, { text: 'b' })],
    { modal: { show: true, modalType: modals.error, data: { text: 'b' } } },
  ],
  [
    'new data leaves the dialog open',
    [show(modals.error, { text: 'a' }), setModalData<'error'>({ text: 'b' })],
    { modal: { show: true, modalType: modals.error, data: { text: 'b' } } },
  ],
  [
    'hidden',
    [show(modals.loading), hide()],
    { modal: { show: false, modalType: null, data: null } },
  ],
  [
    'searches, latest first and once',
    ['a', 'b', 'a'].map(search.saveUserSearch),
    { searchInfo: { recentSearches: ['a', 'b'] } },
  ],
  [
    'clean filters keep what was searched and recommended',
    [
      search.saveUserSearch('a'),
      search.setSearchResult({ result: [1], total: 1, recommendedObjects: [2] }),
      search.setSearchParams({ skip: 10, take: 10 }),
      search.saveSearchOrder(1),
      search.cleanSearchFilters(),
    ],
    {
      searchInfo: {
        recentSearches: ['a'],
        recommendedObjects: [2],
        searchResult: [],
        searchResultSize: 0,
        searchParams: { skip: 0, take: 10 },
        order: 4,
      },
    },
  ],
  [
    'the newest failed request comes first, each goes by itself',
    [setCatched(first), setCatched(second), removeCache(request('2'))],
    { exam: { catchedToSend: [second, first] } },
  ],
  [
    'a sent request goes',
    [setCatched(first), setCatched(second), removeCache(second)],
    { exam: { catchedToSend: [first] } },
  ],
  [
    'exams by code, each with its questions',
    [
      setExam(taken(1)),
      setExamQuestions(1, { questions: [] } as unknown as ExamRecord),
      setExam(taken(2)),
      setExamAnswer(2, 7, { chosen: [70] }),
      changeExam({ examCode: 2, remainingTime: 59 }),
      removeExam({ examCode: 1 }),
      changeExam({ examCode: 1, remainingTime: 59 }),
      setExamAnswer(1, 7, { chosen: [70] }),
    ],
    {
      exam: { exams: { 2: { ...taken(2), remainingTime: 59, answers: { 7: { chosen: [70] } } } } },
      examQuestions: { exams: {} },
    },
  ],
  [
    'announcement ids may be texts; only the first match goes',
    [
      setActivityAnnouncements([{ id: 7 }, { id: 8 }, { id: 7, title: 'Later' }]),
      deleteActivityAnnouncement('7'),
      deleteActivityAnnouncement('9'),
    ],
    { activityAnnouncement: { announcements: [{ id: 8 }, { id: 7, title: 'Later' }] } },
  ],
  [
    'a session joined twice',
    [addInClassSession('7/4'), addInClassSession('7/4')],
    { inClassSessions: { inClassSessions: ['7/4'] } },
  ],
  [
    'only one tooltip is known as open',
    [
      createTooltipObject({ key: 'a' }),
      createTooltipObject({ key: 'b' }),
      setOpen({ key: 'a', isOpen: true }),
    ],
    { tooltip: { tooltips: { a: true } } },
  ],
  [
    'closed tooltips',
    [setOpen({ key: 'a', isOpen: true }), closeActiveTooltip()],
    { tooltip: { tooltips: { a: false } } },
  ],
  [
    'one postponed survey goes at a time',
    [
      add(1, 1),
      add(1, 1),
      add(1, 2),
      add(2, 2),
      handleSurveyBlacklist({ type: 'remove', data: { surveyID: 1 } }),
    ],
    { survey: { hiddenSurveys: [hidden(1, 2), hidden(2, 2)] } },
  ],
  [
    'the postponed surveys of an activity',
    [
      add(1, 1),
      add(1, 2),
      add(2, 2),
      handleSurveyBlacklist({ type: 'removeAllForTheActivity', data: { activityID: 2 } }),
    ],
    { survey: { hiddenSurveys: [hidden(1, 1)] } },
  ],
  [
    'marked contents',
    [mark(1), mark(2), mark(1)],
    { objectLists: { IdOfTheContentThatNeedsToBeUpdated: [1, 2] } },
  ],
  [
    'no marked contents',
    [mark(1), mark(null)],
    { objectLists: { IdOfTheContentThatNeedsToBeUpdated: null } },
  ],
  [
    'reports are kept apart by kind',
    [
      activity.savePutParamsToCach(pdfReport),
      activity.savePutParamsToCach({ owner: 'acme/7', unitId: 1 } as VideoReport),
      activity.delPutParamsFromCach({ id: 'acme/7/1', isPdf: false }),
    ],
    {
      activity: {
        cachedPutParams: {
          unitsList: {},
          pdfList: { 'acme/7/1': pdfReport },
          playing: {},
          pdfListSettingDetail: {},
        },
      },
    },
  ],
])('%s', (_name, actions, expected) => {
  const state = after(actions);
  for (const [name, slice] of Object.entries(expected))
    for (const [field, value] of Object.entries(slice))
      expect(state[name as keyof RootState]).toHaveProperty([field], value);
});
