import type { UnknownAction } from 'redux';
import { lateDelivery } from '@/net/delivered';
import { onOtherPage, tellOtherPages } from '@/platform/otherPages';
import type { UnitProgressId } from '@/net/records';
import { onAction, restoreState, store } from '../store';
import { examAfterLogout, type ExamRequest, type ExamState } from '../store/exam';
import { sessionOwner } from '../store/owner';
import { userLoggedOut, type SliceAction } from '../store/reducer';

const actionTypes = (...types: SliceAction['type'][]) => new Set<string>(types);

/** What a person has done or is still owed. Where somebody is on a page is that page's own matter. */
const shared = actionTypes(
  'SAVEPUTPARAMSTOCACH',
  'DELETEPUTPARAMSTOCACH',
  'SETPDFSETTINGSDETAIL',
  'ADDTOCONGRATS',
  'REMOVEFROMCONGRATS',
  'SETDOWNLOADEDSTATE',
  'DELETEDOWNLOADEDITEM',
  'SETEXAM',
  'SETEXAMQUESTIONS',
  'CHANGEEXAM',
  'SETEXAMANSWER',
  'REMOVEEXAM',
  'SETCATCHED',
  'REMOVECACHE',
  'SET_SURVEY_TO_BLACKLIST',
  'REMOVE_SURVEY_FROM_BLACKLIST',
  'REMOVE_ALL_SURVEYS_FROM_BLACKLIST',
  'REMOVE_ALL_FOR_THE_ACTIVITY_FROM_BLACKLIST',
  'DELETEACTIVITYANNOUNCEMENT',
  'SETCRIDENTIALS',
  'SETLOGIN',
  'CHANGECELLULARDATA',
  'SAVESEARCH',
  'CLEANSEARCH',
);

const isShared = ({ type, data }: UnknownAction) =>
  // A download that still runs ends with its page.
  shared.has(type) && (data as { state?: string } | undefined)?.state !== 'DOWNLOADING';

/** The store takes out the very record; another page has its own copy. */
function ownRecord(sent: ExamRequest): ExamRequest {
  const isSame = ({ url, data, owner }: ExamRequest) =>
    url === sent.url && data === sent.data && owner === sent.owner;
  return store.getState().exam.catchedToSend.find(isSame) ?? sent;
}

const withOwnRecord = (action: UnknownAction): UnknownAction =>
  action.type === 'REMOVECACHE'
    ? { ...action, data: ownRecord(action.data as ExamRequest) }
    : action;

/** What changes the exams themselves; a renewed session, say, tells nothing about them. */
const ofExams = actionTypes(
  'SETEXAM',
  'CHANGEEXAM',
  'SETEXAMANSWER',
  'REMOVEEXAM',
  'SETCATCHED',
  'REMOVECACHE',
);

/** A busy page answers late; one that slept meanwhile knows less than what is stored. */
const timeout = 10_000;
const started = Date.now();
let isAnswered = false;
/** What this page did to the exams of its user is newer than what another tells of them. */
let hasActed = false;
const isCatchingUp = () => !isAnswered && !hasActed && Date.now() <= started + timeout;

/** Everybody's exams, each with its owner: the session may end on one page while another answers. */
const tellExams = (topic: 'exams' | 'lastExams') =>
  tellOtherPages(topic, examAfterLogout(store.getState().exam, sessionOwner()));

function takeExams(theirs: ExamState): void {
  isAnswered = true;
  const { exam } = store.getState();
  const owner = sessionOwner();
  const isOwn = (request: ExamRequest) => hasActed && request.owner === owner;
  const catchedToSend = [
    ...exam.catchedToSend.filter(isOwn),
    ...theirs.catchedToSend.filter((request) => !isOwn(request)).map(ownRecord),
  ];
  const { [owner ?? '']: exams = {}, ...left } = theirs.left ?? {};
  store.dispatch(
    restoreState({ exam: { exams: hasActed ? exam.exams : exams, catchedToSend, left } }),
  );
}

/**
 * A page whose session is over tells what it knows last: another, where it ended before, no longer
 * heard what was answered here, and would store the exam without it.
 */
export function handOverExams(): void {
  if (!isCatchingUp()) tellExams('lastExams');
  hasActed = false;
}

/**
 * What another page did while this one was starting stands neither in what it read nor in what it
 * heard: an answer of an exam would be lost, or a finished exam come back.
 */
function catchUpOnExams(): void {
  const ask = () => tellOtherPages('started', started);
  onOtherPage('started', (theirs) => {
    // Of two pages that start together, the later one has read what is newer.
    if (isCatchingUp() && started < (theirs as number)) ask();
    else tellExams('exams');
  });
  onOtherPage('exams', (theirs) => {
    if (isCatchingUp()) takeExams(theirs as ExamState);
  });
  onOtherPage('lastExams', (theirs) => takeExams(theirs as ExamState));
  ask();
}

/**
 * All pages of a browser write to one storage, each what it knows: what is done on one has to be
 * known to all, or the next write of another would undo it.
 */
export function shareActions(): void {
  let isTheirs = false;
  onAction((action) => {
    if (action.type === userLoggedOut().type) handOverExams();
    if (isTheirs || !isShared(action)) return;
    if (ofExams.has(action.type)) hasActed = true;
    tellOtherPages('action', { owner: sessionOwner() ?? null, action });
  });
  onOtherPage('action', (message) => {
    const { owner, action } = message as { owner: string | null; action: UnknownAction };
    if (owner !== (sessionOwner() ?? null)) return;
    isTheirs = true;
    try {
      store.dispatch(withOwnRecord(action));
    } finally {
      isTheirs = false;
    }
  });
  lateDelivery.subscribe((unitIDs) => {
    if (!isTheirs) tellOtherPages('delivered', unitIDs);
  });
  onOtherPage('delivered', (unitIDs) => {
    isTheirs = true;
    lateDelivery.tell(unitIDs as UnitProgressId[] | undefined);
    isTheirs = false;
  });
  catchUpOnExams();
}
