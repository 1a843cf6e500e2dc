import { join } from 'node:path';
import { sayFor } from '../company/courses/say';
import { file, json, text } from '../replies';
import type { Area } from '../router';
import { isBadge, newBadgesOf } from './badges';
import { userRoutes } from './routes';

/** Everybody is told of an award once. */
export const awards: Area = (router) => {
  userRoutes(router).get('gamification/calculate', (call) => {
    const { world, company, person } = call;
    if (company.customizations[14] !== '1') return json([]);
    const say = sayFor(company);
    const known = world.awards.get(person.userID) ?? new Set();
    const fresh = newBadgesOf(call).filter(({ name }) => !known.has(name));
    world.awards.set(person.userID, new Set([...known, ...fresh.map(({ name }) => name)]));
    return json(
      fresh.map(({ name, title }) => ({
        parameters: {
          imageFileName: `images/badges/${name}.webp`,
          message: say(`“${title}” rozeti artık senin!`, `You earned “${title}”!`),
        },
      })),
    );
  });

  router.get('/:company/images/badges/:name.webp', ({ params: { name } }) =>
    isBadge(name)
      ? file(join(__dirname, '../company/badges', `${name}.webp`))
      : text('No such picture.', 404),
  );
};
