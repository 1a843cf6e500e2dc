import { firstColleague, type Colleague } from '../company/colleagues';
import { sayFor, type Say } from '../company/courses/say';
import type { Person } from '../company/people';
import { completionDate } from '../learning/progress';
import type { Call } from './routes';

const isPerson = (who: Colleague | Person): who is Person => 'companyCode' in who;

/** How many units somebody has completed since the servers started. */
const completedUnits = ({ world, person }: Call) =>
  [...world.enrolments]
    .filter(([key]) => key.startsWith(`${person.userID}/`))
    .flatMap(([, { progress }]) => [...progress.values()])
    .filter(({ completedOn }) => completedOn).length;

const completedCourses = (call: Call) =>
  (call.world.activities.get(call.company.code) ?? []).filter((activity) =>
    Boolean(completionDate(call, activity)),
  ).length;

const givenLikes = ({ world, person }: Call) =>
  [...world.likes.values()].filter((users) => users.has(person.userID)).length;

type Facts = Record<'arrivals' | 'units' | 'courses' | 'likes', number>;
const nothing: Facts = { arrivals: 0, units: 0, courses: 0, likes: 0 };

/** What people had done before the servers started: Murat has 4 badges, Selin all. */
const earlier: Record<number, Facts> = {
  102: { arrivals: 1, units: 2, courses: 1, likes: 1 },
  105: { arrivals: 1, units: 140, courses: 31, likes: 64 },
};
/** Zeynep has earned a badge that has been withdrawn since. */
const withdrawn: Record<number, number[]> = { 104: [99] };

const pointsOf = ({ units, courses, likes }: Facts) => 10 * units + 50 * courses + likes;

/** Those who don't use the app here have done a little less from one to the next. */
function factsOfColleague({ userID }: Colleague): Facts {
  const points = Math.round(4200 / (1 + (userID - firstColleague) / 40));
  const courses = Math.floor(points / 100);
  const units = Math.floor((points - 50 * courses) / 10);
  return { arrivals: 1, units, courses, likes: points - 50 * courses - 10 * units };
}

function factsOf(call: Call, who: Colleague): Facts {
  if (!isPerson(who)) return factsOfColleague(who);
  const own = { ...call, person: who };
  const before = earlier[who.userID] ?? nothing;
  const units = before.units + completedUnits(own);
  return {
    arrivals: !who.isNewHere || units > 0 ? 1 : 0,
    units,
    courses: before.courses + completedCourses(own),
    likes: before.likes + givenLikes(own),
  };
}

/** What somebody's learning has brought them, wherever it is shown. */
export const scoreOf = (call: Call, who: Colleague) => pointsOf(factsOf(call, who));

type Wanted = Partial<Facts>;
/** The names are those of the pictures, too. */
const badges: [name: string, turkish: string, english: string, wanted: Wanted][] = [
  ['arrival', 'Hoş Geldin', 'Welcome Aboard', { arrivals: 1 }],
  ['first-step', 'İlk Adım', 'First Step', { units: 1 }],
  ['on-a-roll', 'Hız Kesmeden', 'On a Roll', { units: 5 }],
  ['finisher', 'Tamamlayan', 'Finisher', { courses: 1 }],
  ['good-taste', 'Gönülden', 'From the Heart', { likes: 1 }],
  ['curious-mind', 'Meraklı', 'Curious Mind', { units: 10 }],
  ['unstoppable', 'Durmak Yok', 'Unstoppable', { units: 25 }],
  ['marathon', 'Maratoncu', 'Marathon Learner', { units: 50 }],
  ['three-courses', 'Üçte Üç', 'Three of Three', { courses: 3 }],
  ['five-courses', 'Beşi Bir Yerde', 'High Five', { courses: 5 }],
  ['master', 'Usta', 'Master', { courses: 10 }],
  ['generous', 'Cömert', 'Generous', { likes: 5 }],
  ['everybodys-friend', 'Herkesin Dostu', 'Everybody’s Friend', { likes: 25 }],
  ['all-round', 'Çok Yönlü Öğrenen', 'All-Round Learner', { units: 2, courses: 3, likes: 5 }],
  ['hundred', 'Yüzler Kulübü', 'Club of Hundreds', { units: 100 }],
  ['sage', 'Bilge', 'Sage', { courses: 20 }],
];
export const isBadge = (name: unknown) => badges.some(([known]) => known === name);

const hasEarned = (facts: Facts, wanted: Wanted) =>
  (Object.keys(wanted) as (keyof Facts)[]).every((fact) => facts[fact] >= (wanted[fact] ?? 0));

/** The badges that have come since the servers started, by their names. */
export function newBadgesOf(call: Call): { name: string; title: string }[] {
  const facts = factsOf(call, call.person);
  const before = earlier[call.person.userID] ?? nothing;
  return badges
    .filter(([, , , wanted]) => hasEarned(facts, wanted) && !hasEarned(before, wanted))
    .map(([name, turkish, english]) => ({ name, title: sayFor(call.company)(turkish, english) }));
}

const causeTitles: Record<keyof Facts, [turkish: string, english: string]> = {
  arrivals: ['Yolculuğa başla', 'Begin the journey'],
  units: ['İçerik tamamla', 'Complete units'],
  courses: ['Eğitim bitir', 'Finish courses'],
  likes: ['İçerik beğen', 'Like what you learn'],
};

const badgeFor =
  (facts: Facts, say: Say) =>
  ([name, turkish, english, wanted]: (typeof badges)[0], place: number) => {
    const causes = (Object.keys(wanted) as (keyof Facts)[]).map((fact) => {
      const totalScore = wanted[fact] ?? 0;
      const userScore = Math.min(facts[fact], totalScore);
      const title = say(...causeTitles[fact]);
      return { title, userScore, totalScore, isCompleted: userScore === totalScore };
    });
    return {
      id: place + 1,
      title: say(turkish, english),
      imageFileName: `images/badges/${name}.webp`,
      description:
        causes.length > 1
          ? say('Öğrenmenin her yolunu deneyenlere.', 'For those who try every way to learn.')
          : '',
      linkedinUrl: wanted.courses ? 'https://www.linkedin.com/profile/add' : '',
      causes,
    };
  };

const levels: [score: number, turkish: string, english: string][] = [
  [0, 'Çırak', 'Apprentice'],
  [100, 'Kalfa', 'Journeyman'],
  [500, 'Usta', 'Master'],
];

/** Somebody's points, level and badges, and all badges of the company. */
export function gamificationOf(call: Call, who: Colleague) {
  const say = sayFor(call.company);
  const facts = factsOf(call, who);
  const all = badges.map(badgeFor(facts, say));
  const isEarned = ({ causes }: (typeof all)[0]) => causes.every(({ isCompleted }) => isCompleted);
  const points = pointsOf(facts);
  const level = levels.findLast(([score]) => score <= points)!;
  const next = levels.find(([score]) => score > points);
  return {
    standing: {
      points,
      level: { text: say(level[1], level[2]) },
      ...(next && { nextLevel: { score: next[0] } }),
      badges: [...all.filter(isEarned).map(({ id }) => id), ...(withdrawn[who.userID] ?? [])],
      potentialBadges: all.filter((badge) => !isEarned(badge)).map(({ id }) => id),
    },
    badges: all,
  };
}
