import { sayFor, type Say } from '../company/courses/say';
import { completionDate } from '../learning/progress';
import type { Call } from './routes';

/** How many units somebody has completed since the servers started. */
export const completedUnits = ({ world, person }: Call) =>
  [...world.enrolments]
    .filter(([key]) => key.startsWith(`${person.userID}/`))
    .flatMap(([, { progress }]) => [...progress.values()])
    .filter(({ completedOn }) => completedOn).length;

export const completedCourses = (call: Call) =>
  (call.world.activities.get(call.company.code) ?? []).filter((activity) =>
    Boolean(completionDate(call, activity)),
  ).length;

export const givenLikes = ({ world, person }: Call) =>
  [...world.likes.values()].filter((users) => users.has(person.userID)).length;

type Facts = Record<'arrivals' | 'units' | 'courses' | 'likes', number>;

/** What people had done before the servers started: Murat has 4 badges, Selin all. */
const earlier: Record<number, Partial<Facts>> = {
  102: { arrivals: 1, units: 2, courses: 1, likes: 1 },
  105: { arrivals: 1, units: 140, courses: 31, likes: 64 },
};
/** Zeynep has earned a badge that has been withdrawn since. */
const withdrawn: Record<number, number[]> = { 104: [99] };

function factsOf(call: Call): Facts {
  const { world, person } = call;
  const before = earlier[person.userID] ?? {};
  return {
    arrivals: Math.max(
      before.arrivals ?? 0,
      world.awards.get(person.userID)?.has('arrival') ? 1 : 0,
    ),
    units: (before.units ?? 0) + completedUnits(call),
    courses: (before.courses ?? 0) + completedCourses(call),
    likes: (before.likes ?? 0) + givenLikes(call),
  };
}

type Wanted = Partial<Facts>;
const badges: [picture: string, turkish: string, english: string, wanted: Wanted][] = [
  ['arrival', 'Hoş Geldin', 'Welcome Aboard', { arrivals: 1 }],
  ['first-step', 'İlk Adım', 'First Step', { units: 1 }],
  ['on-a-roll', 'Hız Kesmeden', 'On a Roll', { units: 5 }],
  ['finisher', 'Tamamlayan', 'Finisher', { courses: 1 }],
  ['good-taste', 'Gönülden', 'From the Heart', { likes: 1 }],
  ['first-step', 'Meraklı', 'Curious Mind', { units: 10 }],
  ['on-a-roll', 'Durmak Yok', 'Unstoppable', { units: 25 }],
  ['on-a-roll', 'Maratoncu', 'Marathon Learner', { units: 50 }],
  ['finisher', 'Üçte Üç', 'Three of Three', { courses: 3 }],
  ['finisher', 'Beşi Bir Yerde', 'High Five', { courses: 5 }],
  ['finisher', 'Usta', 'Master', { courses: 10 }],
  ['good-taste', 'Cömert', 'Generous', { likes: 5 }],
  ['good-taste', 'Herkesin Dostu', 'Everybody’s Friend', { likes: 25 }],
  ['arrival', 'Çok Yönlü Öğrenen', 'All-Round Learner', { units: 2, courses: 3, likes: 5 }],
  ['on-a-roll', 'Yüzler Kulübü', 'Club of Hundreds', { units: 100 }],
  ['finisher', 'Bilge', 'Sage', { courses: 20 }],
];

const causeTitles: Record<keyof Facts, [turkish: string, english: string]> = {
  arrivals: ['Yolculuğa başla', 'Begin the journey'],
  units: ['İçerik tamamla', 'Complete units'],
  courses: ['Eğitim bitir', 'Finish courses'],
  likes: ['İçerik beğen', 'Like what you learn'],
};

const badgeFor =
  (facts: Facts, say: Say) =>
  ([picture, turkish, english, wanted]: (typeof badges)[0], place: number) => {
    const causes = (Object.keys(wanted) as (keyof Facts)[]).map((fact) => {
      const totalScore = wanted[fact] ?? 0;
      const userScore = Math.min(facts[fact], totalScore);
      const title = say(...causeTitles[fact]);
      return { title, userScore, totalScore, isCompleted: userScore === totalScore };
    });
    return {
      id: place + 1,
      title: say(turkish, english),
      imageFileName: `images/badges/${picture}.webp`,
      description:
        causes.length > 1
          ? say('Öğrenmenin her yolunu deneyenlere.', 'For those who try every way to learn.')
          : '',
      linkedinUrl: picture === 'finisher' ? 'https://www.linkedin.com/profile/add' : '',
      causes,
    };
  };

const levels: [score: number, turkish: string, english: string][] = [
  [0, 'Çırak', 'Apprentice'],
  [100, 'Kalfa', 'Journeyman'],
  [500, 'Usta', 'Master'],
];

/** Points, level and badges of the person, and all badges of the company. */
export function gamificationOf(call: Call) {
  const say = sayFor(call.company);
  const facts = factsOf(call);
  const all = badges.map(badgeFor(facts, say));
  const isEarned = ({ causes }: (typeof all)[0]) => causes.every(({ isCompleted }) => isCompleted);
  const points = 10 * facts.units + 50 * facts.courses + facts.likes;
  const level = levels.findLast(([score]) => score <= points)!;
  const next = levels.find(([score]) => score > points);
  return {
    standing: {
      points,
      level: { text: say(level[1], level[2]) },
      ...(next && { nextLevel: { score: next[0] } }),
      badges: [
        ...all.filter(isEarned).map(({ id }) => id),
        ...(withdrawn[call.person.userID] ?? []),
      ],
      potentialBadges: all.filter((badge) => !isEarned(badge)).map(({ id }) => id),
    },
    badges: all,
  };
}
