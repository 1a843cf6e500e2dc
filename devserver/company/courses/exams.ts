/*
 * Builds activity 1031, a collection of exams that differ in one respect each: the rules of their
 * paper, the number of questions, the opening time or earlier tries. What an exam leaves out of
 * its paper is left to the usual behaviour. Nobody gets in by asking, since the entry is
 * 'assigned', but everybody is registered from the start.
 */
import { manyQuestions } from '../../exams/usualQuestions';
import { activity } from './activity';
import type { Unit } from './model';
import type { Say } from './say';
import * as unit from './units';
import { inDays, inMinutes, never } from './when';

/**
 * Takes only units that have an exam; for others the assignment throws. It changes the unit it is
 * given and returns the same one, so the call can stand directly in the list of contents.
 */
function triedBefore(exam: Unit): Unit {
  // Oldest first, with points as text. Together with the completed 80 they make three tries.
  exam.record.exam!.previousExamResults = [
    { onDate: inDays(-4, 10), points: '35' },
    { onDate: inDays(-2, 16), points: '55' },
  ];
  return exam;
}

/** Every way in which an exam can be taken. */
export const exams = (say: Say) =>
  activity({
    id: 1031,
    cover: 'safety',
    title: say('Sınav Merkezi', 'Exam Centre'),
    startDate: inDays(-5),
    endDate: never,
    likeCount: 8,
    activityCategories: [{ title: say('Sınavlar', 'Exams') }],
    content: [
      unit.exam(say('Her Türden Soru', 'Every Kind of Question'), 8, 60, {
        paper: {
          instruction: say(
            '<p>Sorular arasında dilediğin gibi gezinebilirsin.</p>',
            '<p>You can move between the questions as you like.</p>',
          ),
        },
      }),
      unit.exam(say('Geri Dönüş Yok', 'No Way Back'), 6, 60, {
        paper: { noWayBack: true, noCopying: true },
      }),
      unit.exam(say('Ara Vermeden', 'Without a Break'), 4, 50, { paper: { noBreak: true } }),
      unit.exam(say('İki Yüz Soru', 'Two Hundred Questions'), 200, 70, {
        paper: { questions: manyQuestions(200) },
      }),
      unit.exam(say('Bir Dakika Sonra Başlıyor', 'Opens in a Minute'), 5, 60, {
        unitStartDate: inMinutes(1),
        unitEndDate: inDays(3),
      }),
      triedBefore(unit.exam(say('Üçüncü Deneme', 'Third Time Lucky'), 5, 60, unit.done(80))),
    ],
    entry: 'assigned',
    atStart: 'registered',
  });
