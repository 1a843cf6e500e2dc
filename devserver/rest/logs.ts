import type { SentCode } from '../codes';
import { decipher } from '../keys';
import { json } from '../replies';
import type { Area } from '../router';
import { userRoutes } from './routes';

interface ScreenTime {
  UserEncID: string | null;
  RouteName: string;
  TotalSeconds: number;
  LeaveTime: string;
}

/** What the app has told of its use; `userID` is whom the server holds it for. */
export interface UsageLogs {
  accesses: { userID: number; isLogin: boolean }[];
  clicks: { userID: number; [field: string]: unknown }[];
  screenTimes: (ScreenTime & { userID: number | null })[];
  /** The progress reports of players and readers, deciphered. */
  courseData: { userID: number; unitID: number; text: string }[];
  codes: SentCode[];
}

export const logs: Area = (router) => {
  const { post } = userRoutes(router);

  post('users/LogEvent', ({ request, world, person }) => {
    world.logs.clicks.push({ ...(request.body as object), userID: person.userID });
    return json(true);
  });

  // Entries may be older than the sign-in: each tells whose it is.
  post('configuration/savedurationlog', ({ request, world }) => {
    const entries = (request.body as ScreenTime[]).map((entry) => ({
      ...entry,
      userID: entry.UserEncID ? Number(decipher(entry.UserEncID)) : null,
    }));
    world.logs.screenTimes.push(...entries);
    return json(true);
  });

  router.get('/__dev/logs', (_, world) => json(world.logs));
};
