import { join } from 'node:path';
import { sayFor, type Say } from '../company/courses/say';
import { file, json, text } from '../replies';
import type { Area } from '../router';
import { completedCourses, completedUnits, givenLikes } from './badges';
import { userRoutes, type Call } from './routes';

interface Achievement {
  /** Also of its picture. */
  name: string;
  message: (say: Say) => string;
  isReached: (call: Call) => boolean;
}

const achievements: Achievement[] = [
  {
    name: 'arrival',
    message: (say) =>
      say('“Hoş Geldin” rozetini kazandın: yolculuk başlıyor!', 'You earned “Welcome Aboard”!'),
    isReached: (call) => !call.person.isNewHere || completedUnits(call) >= 1,
  },
  {
    name: 'first-step',
    message: (say) =>
      say('İlk içeriğini tamamladın: “İlk Adım” rozeti senin.', 'Your first unit: “First Step”!'),
    isReached: (call) => completedUnits(call) >= 1,
  },
  {
    name: 'on-a-roll',
    message: (say) =>
      say('Beş içerik birden! “Hız Kesmeden” rozetini kazandın.', 'Five units: “On a Roll”!'),
    isReached: (call) => completedUnits(call) >= 5,
  },
  {
    name: 'finisher',
    message: (say) =>
      say('İlk eğitimini bitirdin: “Tamamlayan” rozeti senin.', 'Your first course: “Finisher”!'),
    isReached: (call) => completedCourses(call) >= 1,
  },
  {
    name: 'good-taste',
    message: (say) =>
      say('İlk beğenin için: “Gönülden” rozeti.', 'For your first like: “From the Heart”.'),
    isReached: (call) => givenLikes(call) >= 1,
  },
];

/** Everybody is told of an award once. */
export const awards: Area = (router) => {
  userRoutes(router).get('gamification/calculate', (call) => {
    const { world, company, person } = call;
    if (company.customizations[14] !== '1') return json([]);
    const known = world.awards.get(person.userID) ?? new Set();
    const fresh = achievements.filter(({ name, isReached }) => !known.has(name) && isReached(call));
    world.awards.set(person.userID, new Set([...known, ...fresh.map(({ name }) => name)]));
    return json(
      fresh.map(({ name, message }) => ({
        parameters: {
          imageFileName: `images/badges/${name}.webp`,
          message: message(sayFor(company)),
        },
      })),
    );
  });

  router.get('/:company/images/badges/:name.webp', ({ params: { name } }) =>
    achievements.some((achievement) => achievement.name === name)
      ? file(join(__dirname, '../company/badges', `${name}.webp`))
      : text('No such picture.', 404),
  );
};
