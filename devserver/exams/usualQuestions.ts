/*
 * Supplies exam questions in two ways: a fixed mixture used where a paper brings no questions of
 * its own, and a generator for long exams with heavy pictures. Choices name their right options by
 * place, counted from zero, while gaps hold the expected texts in the order of the blanks. Codes
 * aren't given here but in questionsOf, so moving a question or an option changes its code.
 */
import type { Question } from './paper';

/**
 * Made once when the module loads. As a data address the picture travels inside the question text
 * and needs no request of its own. Base64 also keeps the quotes and the "#" of the drawing from
 * breaking the src attribute it is put into.
 */
const picture =
  'data:image/svg+xml;base64,' +
  Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 120" width="240" height="120"><rect width="240" height="120" rx="12" fill="#f6d743"/><path d="M120 18 172 104H68z" fill="none" stroke="#222" stroke-width="9" stroke-linejoin="round"/><path d="M120 48v26m0 12v2" stroke="#222" stroke-width="9" stroke-linecap="round"/></svg>',
  ).toString('base64');

/** One of each kind and some more, in English in every company: the app is what is looked at. */
export const usualQuestions = (): Question[] => [
  {
    kind: 'standart',
    text: `<p>You see this sign at the door of the workshop. <strong>What do you do first?</strong></p><img src="${picture}" width="240" alt="A warning sign">`,
    options: [
      'Put on what the board below the sign asks for',
      'Go in and ask a colleague what it means',
      'Wait until somebody comes out',
      'Take another door',
    ],
    right: [0],
    topics: ['Signs and signals', 'Before you enter a workshop'],
    criterion: 'Safety',
  },
  {
    kind: 'multiChoice',
    text: 'Which of these belong into the report of a near miss?',
    options: [
      'Where it happened',
      'When it happened',
      'Who is to blame',
      'What could have happened',
    ],
    right: [0, 1, 3],
    criterion: 'Reporting',
  },
  {
    kind: 'trueFalse',
    text: 'A fire door may be kept open with a wedge while goods are moved.',
    options: ['True', 'False'],
    right: [1],
    criterion: 'Safety',
  },
  {
    kind: 'matching',
    text: 'Which colour stands for what?',
    pairs: [
      ['Red', 'Stop, or fire equipment'],
      ['Yellow', 'Take care'],
      ['Green', 'The way out, or first aid'],
    ],
    topics: ['Signs and signals'],
    criterion: 'Safety',
  },
  {
    kind: 'gapFilling',
    text: '<p>Lift with your #[] and not with your #[].</p>',
    right: ['legs', 'back'],
    criterion: 'Health',
  },
  {
    kind: 'classic',
    text: 'Tell in your own words how you would greet a new colleague on the first day.',
    criterion: 'Working together',
  },
  {
    kind: 'standart',
    text: 'How often may a one-way mask be used?',
    options: ['Once', 'For a week', 'Until it looks dirty'],
    right: [0],
    criterion: 'Health',
  },
  {
    kind: 'trueFalse',
    text: 'Whoever finds a fault in a machine tells the others before they go on working.',
    options: ['True', 'False'],
    right: [0],
    criterion: 'Reporting',
  },
];

/** Each with a picture of ten kilobytes. */
export const manyQuestions = (count: number) => (): Question[] =>
  Array.from({ length: count }, (_, place) => {
    // Plain arithmetic instead of chance, so a question looks the same each time it is made. The
    // remainders keep the centres inside 300 by 150 and the radius between 4 and 12. The place
    // shifts the drawing: dot 0 is at 0 with hue 0 in the first picture, and at 11 with hue 1 in
    // the second.
    const dots = Array.from(
      { length: 110 },
      (_, dot) =>
        `<circle cx="${(dot * 37 + place * 11) % 300}" cy="${(dot * 53) % 150}" r="${4 + (dot % 9)}" fill="hsl(${(dot * 29 + place) % 360} 60% 60%)"/>`,
    );
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="150">${dots.join('')}</svg>`;
    // Base64 writes four characters for three bytes, which makes the address about a third longer
    // than the drawing.
    const address = `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`;
    // Only the picture and its number differ; the first option is right in every question.
    return {
      kind: 'standart',
      text: `<p>Picture ${place + 1}: which pattern is it?</p><img src="${address}" width="300" alt="">`,
      options: ['Dots', 'Stripes', 'Squares', 'Waves'],
      right: [0],
    };
  });
