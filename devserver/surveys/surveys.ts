import type { Question, Survey } from './model';

const agree = ['Not at all', 'A little', 'Mostly', 'Completely'];

const short = (subject: string): Question[] => [
  {
    kind: 'choice',
    text: `How content are you with ${subject}?`,
    options: ['Very content', 'Content', 'Not content'],
    isCompulsory: true,
  },
  { kind: 'text', text: 'What would you change first?' },
];

const canteen = { name: 'Canteen' };
const breaks = { name: 'Breaks' };
const teaching = { name: 'Teaching', perSession: 'instructors' } as const;
const room = { name: 'Room', perSession: 'place' } as const;

const workplace: Survey = {
  id: 7002,
  title: 'Your Workplace This Year',
  type: 0,
  cover:
    '<p>Ten minutes that decide <strong>what we improve next</strong>. Nobody sees who wrote what.</p>',
  description: '<ul><li>Answer for the past twelve months.</li><li>Skip what you like.</li></ul>',
  closing:
    '<p><strong>Thank you!</strong></p><p>The results are on the notice board at the end of the month.</p>',
  questions: [
    {
      kind: 'choice',
      text: 'Where do you work most of the time?',
      options: ['In the office', 'On the floor', 'At home', ''],
      isCompulsory: true,
    },
    {
      kind: 'list',
      text: 'Which part of the floor?',
      options: ['Dock 1', 'Dock 2', 'Cold store', 'Workshop'],
      isCompulsory: true,
      shownFor: [[1, 2]],
    },
    {
      kind: 'several',
      text: 'What helps you to work well?',
      options: ['A quiet place', 'Good light', 'Colleagues nearby', 'Modern tools', ''],
    },
    { kind: 'yesNo', text: 'Do you have all the tools that you need?', options: ['Yes', 'No'] },
    {
      kind: 'text',
      text: 'Which tool do you miss on the floor?',
      shownFor: [
        [1, 2],
        [4, 2],
      ],
    },
    {
      kind: 'scale',
      text: 'How loud is your workplace?',
      options: ['1', '2', '3', '4', '5'],
      ends: ['Very quiet', 'Very loud'],
    },
    ...['I know what is expected of me.', 'My manager listens to me.'].map((text): Question => ({
      kind: 'grid',
      text,
      options: agree,
      grid: 'How far do you agree?',
    })),
  ],
};

const listed: Survey[] = [
  workplace,
  {
    id: 7003,
    title: 'Food and Breaks',
    type: 0,
    shape: 1,
    questions: [
      {
        kind: 'yesNo',
        text: 'Do you eat in the canteen?',
        options: ['Yes', 'No'],
        isCompulsory: true,
        group: canteen,
      },
      {
        kind: 'choice',
        text: 'What keeps you away?',
        options: ['The price', 'The taste', 'The queue'],
        group: canteen,
        shownFor: [[1, 2]],
      },
      {
        kind: 'several',
        text: 'What would you like more often?',
        options: ['Soup', 'Salad', 'Fish', 'Something sweet'],
        group: { name: 'Menu' },
        shownFor: [[1, 1]],
      },
      {
        kind: 'choice',
        text: 'Are your breaks long enough?',
        options: ['Yes', 'Mostly', 'No'],
        group: breaks,
      },
    ],
  },
  {
    id: 7004,
    title: 'Your Way to Work',
    type: 0,
    shape: 2,
    questions: [
      {
        kind: 'choice',
        text: '<p>How do you <strong>usually</strong> come to work?</p>',
        options: ['By car', 'By bus or train', 'By bicycle', 'On foot'],
        isCompulsory: true,
      },
      {
        kind: 'yesNo',
        text: 'Would you share your car?',
        options: ['Yes', 'No'],
        shownFor: [[1, 1]],
      },
      {
        kind: 'list',
        text: 'How long does it take you?',
        options: ['Less than 15 minutes', 'Up to half an hour', 'Up to an hour', 'Longer'],
      },
      { kind: 'text', text: 'What would make it easier?' },
    ],
  },
  {
    id: 7005,
    title: 'Certified First Aid: Your Opinion',
    type: 1,
    activityID: 1003,
    hasSessions: true,
    questions: [
      {
        kind: 'choice',
        text: 'How clear were the explanations?',
        options: ['Very clear', 'Clear', 'Hard to follow'],
        isCompulsory: true,
        group: teaching,
      },
      { kind: 'text', text: 'What do you want to tell the instructor?', group: teaching },
      {
        kind: 'scale',
        text: 'How was the room?',
        options: ['1', '2', '3', '4', '5'],
        ends: ['Poor', 'Excellent'],
        group: room,
      },
      {
        kind: 'yesNo',
        text: 'Would you recommend the course?',
        options: ['Yes', 'No'],
        isCompulsory: true,
      },
    ],
  },
  {
    id: 7006,
    title: 'Safe Conduct on the Floor',
    type: 3,
    isAboutColleague: true,
    questions: [
      'Wears the protective equipment.',
      'Reports near misses.',
      'Keeps the escape routes clear.',
    ].map((text) => ({
      kind: 'grid',
      text,
      options: ['Never', 'Sometimes', 'Always'],
      isCompulsory: true,
      grid: 'How often do you see this?',
    })),
  },
  {
    id: 7007,
    title: 'The Long Survey About Everything at Work',
    type: 0,
    questions: Array.from({ length: 60 }, (_, index) => ({
      kind: 'choice',
      text: `<p>Statement ${index + 1}: <em>at work</em> I can <u>rely</u> on what was agreed.</p>`,
      options: ['Never', 'Seldom', 'Sometimes', 'Often', '<b>Always</b>'],
    })),
  },
  {
    id: 7008,
    title: 'Certified First Aid: Will You Come?',
    type: -1,
    activityID: 1003,
    questions: [],
  },
  {
    id: 7009,
    title: 'Emergency Contacts',
    type: 0,
    isCompulsory: true,
    questions: [
      {
        kind: 'yesNo',
        text: 'Are your emergency contacts up to date?',
        options: ['Yes', 'No'],
        isCompulsory: true,
      },
    ],
  },
  { id: 7010, title: 'Summer Party', type: 0, questions: short('the plans for the party') },
  { id: 7011, title: 'New Work Clothes', type: 0, questions: short('the new work clothes') },
  {
    id: 7012,
    title: 'Difficult Conversations: Your Opinion',
    type: 2,
    activityID: 1010,
    questions: short('the course'),
  },
  {
    id: 7013,
    title: 'The Intranet',
    type: 0,
    hidesNumbers: true,
    questions: short('the intranet'),
  },
  ...['Parking', 'Air in the Office', 'The Newsletter'].map((title, index): Survey => ({
    ...{ id: 7014 + index, title, type: 0, isAnswered: true },
    questions: short(title.toLowerCase()),
  })),
];

/** Twelve to answer, one of them about participation, and three that were answered before. */
export const surveys: Survey[] = [
  ...listed,
  {
    id: 7001,
    title: 'Three Questions About Safety',
    type: 0,
    isUnlisted: true,
    questions: [
      {
        kind: 'yesNo',
        text: 'Do you know the nearest emergency exit?',
        options: ['Yes', 'No'],
        isCompulsory: true,
      },
      ...short('the safety at your workplace'),
    ],
  },
  ...[7101, 7102].map((id): Survey => ({
    ...{ id, title: 'How Was It?', type: 1, isUnlisted: true },
    questions: [
      ...short('this training'),
      {
        kind: 'scale',
        text: 'How much of it can you use at work?',
        options: ['1', '2', '3', '4', '5'],
        ends: ['Nothing', 'All of it'],
      },
      { kind: 'yesNo', text: 'Would you recommend it?', options: ['Yes', 'No'] },
    ],
  })),
];
