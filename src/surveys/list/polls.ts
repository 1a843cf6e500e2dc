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
  next?: Position;
  failure?: { reason: unknown };
}

export const beginning = (question: Question): Position => ({
  question,
  skip: 0,
  missing: lists,
  ended: [],
});

const take = 10;

async function fetchPage({ question, skip }: Position, list: ListName) {
  const { keyword, kind } = question;
  const isOpen = list === 'open';
  const { data } = await getSurveyList(keyword, kind, skip, take, isOpen ? undefined : false);
  const { polls, ...names } = data;
  const brought: Brought = {
    polls: polls.flatMap((poll) => (poll ? { ...poll, notAnswered: isOpen } : [])),
    names,
  };
  return { brought, isEnd: polls.length === 0 };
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
  let failure: PollPage['failure'];
  for (const list of from.missing) {
    try {
      const page = await fetchPage(from, list);
      if (page.isEnd) ended.add(list);
      brought = joined(brought, page.brought);
    } catch (reason) {
      if (from.skip === 0) throw reason;
      failure = { reason };
      missing.push(list);
    }
  }
  const position = { ...from, ended: [...ended] };
  if (failure) return { brought, failure, next: { ...position, missing } };
  const isEnd = ended.size === lists.length;
  return {
    brought,
    next: isEnd ? undefined : { ...position, skip: from.skip + take, missing: lists },
  };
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
