import type { UnknownAction } from 'redux';
import { lateDelivery } from '@/net/delivered';
import { onOtherPage, tellOtherPages } from '@/platform/otherPages';
import { onAction, restoreState, store } from '../store';
import type { ExamRequest, ExamState } from '../store/exam';
import { sessionOwner } from '../store/owner';

/** What a person has done or is still owed. Where somebody is on a page is that page's own matter. */
const shared = new Set([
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
]);

const isShared = ({ type, data }: UnknownAction) =>
  // A download that still runs ends with its page.
  shared.has(type) && (data as { state?: string } | undefined)?.state !== 'DOWNLOADING';

/** The store takes out the very record; another page has its own copy. */
function withOwnRecord(action: UnknownAction): UnknownAction {
  if (action.type !== 'REMOVECACHE') return action;
  const sent = action.data as ExamRequest;
  const isSame = ({ url, data, owner }: ExamRequest) =>
    url === sent.url && data === sent.data && owner === sent.owner;
  return { ...action, data: store.getState().exam.catchedToSend.find(isSame) ?? sent };
}

/** A busy page answers late; one that slept meanwhile knows less than what is stored. */
const patience = 10_000;
/** What was done here since the start is newer than any answer to that question. */
let hasActed = false;

/**
 * What another page did while this one was starting stands neither in what it read nor in what it
 * heard: an answer of an exam would be lost, or a finished exam come back.
 */
function catchUpOnExams(): void {
  const owner = () => sessionOwner() ?? null;
  onOtherPage('started', (theirs) => {
    if (theirs === owner()) tellOtherPages('exams', { owner: theirs, exam: store.getState().exam });
  });
  const asked = Date.now();
  let isAnswered = false;
  onOtherPage('exams', (message) => {
    const theirs = message as { owner: string | null; exam: ExamState };
    if (isAnswered || hasActed || Date.now() > asked + patience || theirs.owner !== owner()) return;
    isAnswered = true;
    store.dispatch(restoreState({ exam: theirs.exam }));
  });
  tellOtherPages('started', owner());
}

/**
 * All pages of a browser write to one storage, each what it knows: what is done on one has to be
 * known to all, or the next write of another would undo it.
 */
export function shareActions(): void {
  let isTheirs = false;
  onAction((action) => {
    if (isTheirs || !isShared(action)) return;
    hasActed = true;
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
    lateDelivery.tell(unitIDs as number[] | undefined);
    isTheirs = false;
  });
  catchUpOnExams();
}
