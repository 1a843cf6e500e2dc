/*
 * Makes the activities for personal growth, as functions that are called with a Say. Two of them
 * describe one course: the catalogue entry and the dated run share their contents through a common
 * draft and are tied together by the run's id. The others stand alone.
 */
import { activity } from './activity';
import type { Say } from './say';
import * as unit from './units';
import { inDays, never } from './when';

/**
 * Reaches the two conversation activities through their common draft, and the others directly.
 */
const categoryOf = (say: Say) => ({
  activityCategories: [{ title: say('Kişisel Gelişim', 'Personal Growth') }],
});

/** For whoever likes to. */
const wellbeing = (say: Say) =>
  activity({
    id: 1009,
    cover: 'wellbeing',
    title: say('Nefes Al: Gün İçinde Küçük Molalar', 'Breathe: Small Breaks in a Long Day'),
    startDate: inDays(-15),
    endDate: never,
    learningPlan: true,
    likeCount: 205,
    ...categoryOf(say),
    activityDescription: say(
      '<p>Günde beş dakika yeter. Kulaklığınızı takın, gerisini bize bırakın.</p>',
      '<p>Five minutes a day will do. Put your headphones on and leave the rest to us.</p>',
    ),
    content: [
      unit.podcast(say('Dört Sayarak Nefes', 'Breathing by Four'), 5),
      unit.podcast(say('Omuzları Bırakmak', 'Letting Your Shoulders Go'), 6),
      unit.video(say('Masada Esneme', 'Stretching at Your Desk'), 4),
    ],
    atStart: 'registered',
  });

/**
 * What the catalogue entry and the dated run have in common; id, title, end and way of entry are
 * left to them. It is called once for each, so the two get separate unit objects. The const keeps
 * the cover's literal type, which would widen to string in an object made outside the call to
 * activity. The live classes are a week apart, on days 6 and 13 from today, from 14:00 to 16:00.
 */
const conversation = (say: Say) => ({
  cover: 'conversation' as const,
  startDate: inDays(-30),
  likeCount: 88,
  ...categoryOf(say),
  activityDescription: say(
    '<p>Geri bildirim vermek, hayır demek, anlaşmazlığı çözmek: hepsi <em>öğrenilebilir</em>.</p>',
    '<p>Giving feedback, saying no, settling a dispute: all of it <em>can be learnt</em>.</p>',
  ),
  content: [
    unit.page(say('Konuşmaya Hazırlık', 'Preparing the Talk'), 15, { isMust: true }),
    unit.virtualClass(
      say('Canlı Uygulama', 'Live Practice'),
      ['Deniz', 'Aral'],
      [
        { startsOn: inDays(6, 14), endsOn: inDays(6, 16) },
        { startsOn: inDays(13, 14), endsOn: inDays(13, 16) },
      ],
    ),
  ],
});

/** Stands in the catalogue without a date; registering leads into the next run. */
const conversations = (say: Say) =>
  activity({
    id: 1010,
    title: say('Zor Konuşmalar', 'Difficult Conversations'),
    endDate: never,
    dated: 1011,
    ...conversation(say),
  });
/**
 * Its id is the one that the catalogue entry gives as dated, so the two change together. It ends
 * in 21 days at 18:00, eight days after the second live class.
 */
const datedConversations = (say: Say) =>
  activity({
    id: 1011,
    title: say('Zor Konuşmalar · 2. Grup', 'Difficult Conversations · Group 2'),
    endDate: inDays(21, 18),
    entry: 'assigned',
    ...conversation(say),
  });

/**
 * withoutSkipping marks the course inside a finished unit and hands the same unit back. It suits
 * units that have a course, such as a video; an exam or a task has none, and Object.assign would
 * throw.
 */
const customers = (say: Say) =>
  activity({
    id: 1014,
    cover: 'customers',
    title: say('Müşteriyi Gerçekten Dinlemek', 'Really Listening to Customers'),
    startDate: inDays(-120),
    endDate: never,
    likeCount: 149,
    ...categoryOf(say),
    content: [
      unit.withoutSkipping(
        unit.video(say('İlk Otuz Saniye', 'The First Thirty Seconds'), 7, { isMust: true }),
      ),
      unit.page(say('Şikâyeti Fırsata Çevirmek', 'Turning a Complaint Around'), 20),
    ],
    surveyID: 7102,
  });

/**
 * Both conversation activities belong here: without the dated one, 1010 would lead to an id that
 * this list does not supply.
 */
export const people = [wellbeing, conversations, datedConversations, customers];
