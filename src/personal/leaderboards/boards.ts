import { getLeaderBoardEncryptedPhotoURL } from '@/core/text/media';
import type { Leaderboard } from '@/net/records';
import { getLeaderboards } from '@/net/users';

/** The boards with the addresses of all photos, which no server is asked for. */
export async function loadBoards(): Promise<Leaderboard[]> {
  const { objectives } = await getLeaderboards();
  for (const { userList } of objectives)
    for (const row of userList) row.PhotoURL = await getLeaderBoardEncryptedPhotoURL(row);
  return objectives;
}

/** Above 1999 only the thousands are told. */
export const renderNumberCondition = (rank: number, thousand: string): string =>
  rank > 1999 ? String(rank).slice(0, -3) + thousand : String(rank);
