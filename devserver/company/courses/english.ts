/*
 * Multiplies two small tables into one very large activity: four levels of five topics, with the
 * same fifteen lessons in each topic, make 300 units two folders deep. The names of levels, topics
 * and lessons are English for every company; only the texts of the activity itself go through say.
 */
import { activity } from './activity';
import type { Say } from './say';
import * as unit from './units';
import { inDays, never } from './when';

const levels = [
  ['Getting Started', ['Greetings', 'Numbers', 'At the Office', 'On the Phone', 'Small Talk']],
  ['Everyday Work', ['E-mails', 'Meetings', 'Appointments', 'Travel', 'Eating Out']],
  ['With Customers', ['Offers', 'Orders', 'Deliveries', 'Complaints', 'Trade Fairs']],
  ['Speaking Up', ['Presentations', 'Negotiations', 'Interviews', 'Reports', 'Teamwork']],
] as const;

/**
 * All three are called with a title, minutes and optional extras, so a kind in the table below is
 * enough to choose one.
 */
const makers = {
  video: unit.video,
  podcast: unit.podcast,
  page: unit.page,
};
/**
 * The minutes add up to 57 for a topic, and to 1140 for all twenty.
 */
const lessons: [title: string, minutes: number, kind: keyof typeof makers][] = [
  ['Warm-up', 2, 'video'],
  ['New Words', 4, 'page'],
  ['Listen and Repeat', 3, 'podcast'],
  ['A Short Scene', 3, 'video'],
  ['Did You Get It?', 4, 'page'],
  ['Grammar in a Nutshell', 5, 'video'],
  ['Fill the Gaps', 4, 'page'],
  ['Useful Phrases', 4, 'page'],
  ['Sounds and Stress', 3, 'podcast'],
  ['Your Turn', 5, 'page'],
  ['Common Mistakes', 3, 'video'],
  ['Story of the Week', 6, 'podcast'],
  ['Word Puzzle', 4, 'page'],
  ['Role Play', 5, 'page'],
  ['Wrap-up', 2, 'video'],
];

/** 300 units in folders of folders. */
export const english = (say: Say) => {
  // Units are numbered straight through the folders: Greetings gets 1008001 to 1008015, and
  // Numbers starts at 1008016. Greetings is recognised by its name and is the one topic completed
  // at the start.
  const content = levels.map(([level, topics], place) =>
    unit.folder(
      `${place + 1}. ${level}`,
      ...topics.map((topic) =>
        unit.folder(
          topic,
          ...lessons.map(([title, minutes, kind]) =>
            makers[kind](
              `${topic}: ${title}`,
              minutes,
              topic === 'Greetings' ? unit.done() : undefined,
            ),
          ),
        ),
      ),
    ),
  );
  // The 300 in the title is plain text and must follow any change to the tables.
  return activity({
    id: 1008,
    cover: 'english',
    title: say('İş İngilizcesi: 300 Kısa Ders', 'Business English: 300 Short Lessons'),
    startDate: inDays(-150),
    endDate: never,
    likeCount: 512,
    activityCategories: [{ title: say('Yabancı Dil', 'Languages') }],
    activityDescription: say(
      '<p>Her gün bir ders: işe gelirken, çay molasında, sırada beklerken.</p>',
      '<p>A lesson a day: on the way to work, over a cup of tea, waiting in a queue.</p>',
    ),
    content,
    atStart: 'registered',
  });
};
