/*
 * Answers one route with three leaderboards, each made by handing a slice of the world's rivals to
 * rank. There the signed-in person joins them, scores are worked out through scoreOf, and the
 * sorted order gives the places. Nothing is stored: standings are computed anew on each request.
 */
import type { Leaderboard } from '../../src/net/records';
import type { Colleague } from '../company/colleagues';
import { sayFor } from '../company/courses/say';
import { json } from '../replies';
import type { Area } from '../router';
import { scoreOf } from './badges';
import { userRoutes, type Call } from './routes';

/** The person among some of the others, with what each has earned. */
function rank(call: Call, rivals: readonly Colleague[]): Leaderboard['userList'] {
  const { person } = call;
  // Spreading makes a new array, so sorting leaves world.rivals alone. The sort is stable and the
  // person goes in first, so they lead among equals: with 50 points against rivals of 80 and 50
  // they take place 2, and the other 50 takes place 3.
  return [person, ...rivals]
    .map((who) => ({ who, score: scoreOf(call, who) }))
    .sort((one, other) => other.score - one.score)
    .map(({ who, score }, index) => ({
      id: index + 1,
      user: who.userID,
      fullName: `${who.userName} ${who.userSurname}`,
      score,
      isActiveUser: who === person,
    }));
}

/** How people stand among each other. */
export const leaderboards: Area = (router) => {
  userRoutes(router).get('objectives', (call) => {
    const { world, company } = call;
    // The setting is compared as text, and any value but '1' gives an empty list with a normal
    // reply, not an error.
    if (company.customizations[214] !== '1') return json({ objectives: [] });
    const say = sayFor(company);
    const objectives: Leaderboard[] = [
      {
        id: 1,
        title: say('Yılın Öğrenenleri', 'Learners of the Year'),
        description: say(
          'Her içerik 10, her eğitim 50, her beğeni 1 puan.',
          'A unit earns 10 points, a course 50, a like 1.',
        ),
        userList: rank(call, world.rivals),
      },
      {
        id: 2,
        title: say('Güvenlik Elçileri', 'Safety Ambassadors'),
        description: '',
        userList: rank(call, world.rivals.slice(300, 302)),
      },
      {
        id: 3,
        title: say('Mentorlar', 'Mentors'),
        description: '',
        userList: rank(call, world.rivals.slice(340, 341)),
      },
    ];
    return json({ objectives });
  });
};
