import { getLeaderBoardEncryptedPhotoURL } from '@/core/text/media';
import type { Leaderboard, LeaderboardRow } from '@/net/records';
import { isNamed, isReadable, recordsOf } from '@/net/recordsOf';
import { getLeaderboards } from '@/net/users';

export interface Board extends Leaderboard {
  userList: LeaderboardRow[];
}

/** The boards with the addresses of all photos, which no server is asked for. */
export async function loadBoards(): Promise<Board[]> {
  const { data } = await getLeaderboards();
  const boards = recordsOf(data?.objectives, ({ id, title }) => isNamed(id, title));
  const ready: Board[] = [];
  for (const board of boards) {
    const userList: LeaderboardRow[] = [];
    for (const row of recordsOf(board.userList, ({ id, fullName }) => isReadable(id, fullName)))
      userList.push({ ...row, PhotoURL: await getLeaderBoardEncryptedPhotoURL(row) });
    ready.push({ ...board, userList });
  }
  return ready;
}

/** Servers send numbers as text, too. */
export const isFirst = ({ id }: LeaderboardRow): boolean => Number(id) === 1;

/** Above 1999 only the thousands are told. */
export const renderNumberCondition = (rank: number, thousand: string): string =>
  rank > 1999 ? String(rank).slice(0, -3) + thousand : String(rank);
