/*
 * Makes the four activities about operations, each by a function that takes say and works out its
 * dates when it is called. The units come from the builders in units, and the shared category is
 * spread into each activity. Progress at the start is mostly written with unit.done(), but the
 * failed exam spells it out: done(45) would set successStatus to 1, whereas a score of 45 against
 * a pass mark of 60 needs 0.
 */
import { activity } from './activity';
import type { Say } from './say';
import * as unit from './units';
import { inDays, never } from './when';

/**
 * Spread into the activities below, so that they carry the same category title. A key of the same
 * name written after the spread would replace it.
 */
const categoryOf = (say: Say) => ({
  activityCategories: [{ title: say('Üretim ve Operasyon', 'Operations') }],
});

/** Completed, but the exam was failed. */
const energy = (say: Say) =>
  activity({
    id: 1012,
    cover: 'energy',
    title: say('Enerji Verimliliği', 'Saving Energy at Work'),
    startDate: inDays(-45),
    endDate: never,
    likeCount: 27,
    ...categoryOf(say),
    content: [
      unit.video(say('Enerji Nereye Gidiyor?', 'Where Does It All Go?'), 8, {
        delivery: 'page',
        ...unit.done(),
      }),
      unit.exam(say('Enerji Sınavı', 'Energy Exam'), 10, 60, {
        atStart: { completionStatus: 1, successStatus: 0, score: 45 },
      }),
    ],
    atStart: 'registered',
  });

/** Completed; nothing in it gives points. */
const quality = (say: Say) =>
  activity({
    id: 1016,
    cover: 'quality',
    title: say('5S ile Düzenli Çalışma Alanı', 'A Tidy Workplace with 5S'),
    startDate: inDays(-80),
    endDate: never,
    likeCount: 63,
    ...categoryOf(say),
    content: [
      unit.video(say('Ayıkla, Düzenle, Temizle', 'Sort, Straighten, Shine'), 9, {
        delivery: 'moved file',
        ...unit.done(),
      }),
      unit.pdf(say('5S Kontrol Formu', '5S Checklist'), 5, { pages: 3, isFree: true }, unit.done()),
    ],
    atStart: 'registered',
  });

/**
 * Has no atStart, neither for itself nor for its units, unlike the two before it. It opened 200
 * days ago and ends in the year 2100, so it is open.
 */
const environment = (say: Say) =>
  activity({
    id: 1015,
    cover: 'environment',
    title: say('Sıfır Atık: Küçük Adımlar', 'Zero Waste in Small Steps'),
    startDate: inDays(-200),
    endDate: never,
    likeCount: 71,
    ...categoryOf(say),
    content: [
      unit.video(say('Doğru Kutu Hangisi?', 'Which Bin Is It?'), 4),
      unit.page(say('Atığın Yolculuğu', 'Where Waste Travels'), 12),
    ],
  });

/** Registering asks an administrator. */
const maintenance = (say: Say) =>
  activity({
    id: 1017,
    cover: 'maintenance',
    title: say('Önleyici Bakıma Giriş', 'Introduction to Preventive Maintenance'),
    startDate: inDays(-10),
    endDate: inDays(60, 18),
    likeCount: 19,
    ...categoryOf(say),
    content: [
      unit.page(say('Arızadan Önce Bakım', 'Before It Breaks'), 25, { isMust: true }),
      unit.video(say('Titreşimi Dinlemek', 'Listening to Vibration'), 8),
    ],
    entry: 'approval',
  });

/**
 * Holds the functions, not finished activities: whoever uses the list calls each one with a Say. A
 * new activity has to be added here, as the functions are not exported by themselves.
 */
export const operations = [energy, quality, environment, maintenance];
