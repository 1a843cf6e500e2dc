import type { PollListReply, PollRecord } from '@/net/records';
import { getSurveyList } from '@/net/surveys';

export interface Question {
  keyword: string;
  kind?: number;
}

/** The surveys to answer, and those that can be answered again. */
const lists = ['open', 'answered'] as const;
type ListName = (typeof lists)[number];

/** Both lists are read from one position. */
export interface Position {
  question: Question;
  skip: number;
  take: number;
  /** The lists whose page is still to come: after a failure only that is asked for again. */
  missing: readonly ListName[];
  /** The lists that have had an empty page. */
  ended: readonly ListName[];
}

type Names = Pick<PollListReply, 'users' | 'activities' | 'courses'>;

/** What the replies have brought, the names beside the surveys included. */
export interface Brought {
  polls: (PollRecord & { notAnswered: boolean })[];
  names: Names;
}

export interface PollPage {
  brought: Brought;
  /** How far the lists have been read. */
  end: number;
  next?: Position;
  failure?: { reason: unknown };
}

const pageSize = 10;

/** `count` is how many of each list are to come at once, where that is more than a page. */
export const beginning = (question: Question, count = 0): Position => ({
  question,
  skip: 0,
  take: Math.max(count, pageSize),
  missing: lists,
  ended: [],
});

async function fetchPage({ question, skip, take }: Position, list: ListName) {
  const { keyword, kind } = question;
  const isOpen = list === 'open';
  const { data } = await getSurveyList(keyword, kind, skip, take, isOpen ? undefined : false);
  const { polls, ...names } = data;
  const brought: Brought = {
    polls: polls.flatMap((poll) => (poll ? { ...poll, notAnswered: isOpen } : [])),
    names,
  };
  return { brought, received: polls.length };
}

const noNames: Names = { users: [], activities: [], courses: [] };
export const nothing: Brought = { polls: [], names: noNames };

export const joined = (one: Brought, other: Brought): Brought => ({
  polls: [...one.polls, ...other.polls],
  names: {
    users: [...one.names.users, ...other.names.users],
    activities: [...one.names.activities, ...other.names.activities],
    courses: [...one.names.courses, ...other.names.courses],
  },
});

/** The next page of both lists. One that fails doesn't take the other along, but for the first. */
export async function loadPolls(from: Position): Promise<PollPage> {
  const ended = new Set(from.ended);
  const missing: ListName[] = [];
  let brought = nothing;
  let end = from.skip + pageSize;
  let failure: PollPage['failure'];
  for (const list of from.missing) {
    try {
      const page = await fetchPage(from, list);
      if (page.received === 0) ended.add(list);
      // A server may send fewer than it is asked for at once.
      end = Math.max(end, from.skip + page.received);
      brought = joined(brought, page.brought);
    } catch (reason) {
      if (from.skip === 0) throw reason;
      failure = { reason };
      missing.push(list);
    }
  }
  const position = { ...from, ended: [...ended] };
  if (failure) return { brought, end, failure, next: { ...position, missing } };
  const isEnd = ended.size === lists.length;
  const next = { ...position, skip: end, take: pageSize, missing: lists };
  return { brought, end, next: isEnd ? undefined : next };
}

type NameOf<K extends keyof Names> = Names[K][number];

/** A survey with what it is about. */
export interface Poll extends PollRecord {
  notAnswered: boolean;
  myUser?: NameOf<'users'>;
  myActivity?: NameOf<'activities'>;
  myCourse?: NameOf<'courses'>;
}

export function resolved({ polls, names }: Brought): Poll[] {
  const find = <T extends { id: number }>(entries: T[], id?: number) =>
    entries.find((entry) => entry.id === id);
  return polls.map((poll) => ({
    ...poll,
    myUser: find(names.users, poll.user),
    myActivity: find(names.activities, poll.activity),
    myCourse: find(names.courses, poll.course),
  }));
}
