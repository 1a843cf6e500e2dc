/*
 * Makes the activities on health and safety, each in a different situation for its users: closing
 * soon, under way in a classroom, waiting for approval, or not yet open. The situation comes from
 * dates relative to now together with entry and atStart, so moving a date can change what an
 * activity is an example of. As in the other lists, functions are exported, and the dates are
 * worked out when these are called.
 */
import { activity } from './activity';
import type { Say } from './say';
import * as unit from './units';
import { inDays, inMinutes, never } from './when';

/**
 * Called anew for each activity, so no two of them share the category object.
 */
const categoryOf = (say: Say) => ({
  activityCategories: [{ title: say('İş Sağlığı ve Güvenliği', 'Health and Safety') }],
});

/** Compulsory, and soon over. */
const basics = (say: Say) =>
  activity({
    id: 1002,
    cover: 'safety',
    title: say('Temel İş Güvenliği Yenileme Eğitimi', 'Workplace Safety Refresher'),
    startDate: inDays(-25),
    endDate: inDays(5, 18),
    isMandatory: true,
    isNew: true,
    likeCount: 96,
    ...categoryOf(say),
    activityDescription: say(
      '<p>Yasal yenileme eğitimidir; <b>süresi dolmadan</b> tamamlanmalıdır.</p><table border="1" cellpadding="6"><tr><th>Alan</th><th>Koruyucu donanım</th></tr><tr><td>Fırın sahası</td><td>Isıya dayanıklı eldiven, yüz siperi</td></tr><tr><td>Depo</td><td>Baret, yelek, çelik burunlu ayakkabı</td></tr></table>',
      '<p>The law asks for this refresher: complete it <b>before it closes</b>.</p><table border="1" cellpadding="6"><tr><th>Area</th><th>What to wear</th></tr><tr><td>Quay</td><td>Helmet, life jacket, safety shoes</td></tr><tr><td>Warehouse</td><td>Helmet, vest, gloves</td></tr></table>',
    ),
    // Some editors hand their markup over like this.
    specialNote: say(
      '&lt;p&gt;Eğitim süresi &lt;b&gt;mesai saatinden&lt;/b&gt; sayılır.&lt;/p&gt;',
      '&lt;p&gt;The time counts as &lt;b&gt;working time&lt;/b&gt;.&lt;/p&gt;',
    ),
    content: [
      unit.video(say('Bir Dakika Dur, Düşün', 'Stop and Think'), 4, {
        isMust: true,
        ...unit.done(),
      }),
      unit.page(say('Riskleri Fark Etmek', 'Spotting Hazards'), 20, {
        isMust: true,
        ...unit.done(),
      }),
      unit.pdf(say('Kişisel Koruyucu Donanım Rehberi', 'Protective Equipment Guide'), 10, {
        pages: 500,
        hasPictures: true,
        isFree: true,
      }),
      unit.video(say('Ramak Kala Bildirimi', 'Reporting a Near Miss'), 6, {
        isMust: true,
        waits: true,
      }),
      unit.exam(say('Yenileme Sınavı', 'Refresher Exam'), 15, 80, { isMust: true, waits: true }),
    ],
    atStart: 'registered',
  });

/** A classroom course: one day was attended, one is on, one is to come. */
const firstAid = (say: Say) => {
  // The three days take place in one room, so hall and location are written once and spread into
  // each meeting. The spread copies just these two keys: the hall object itself is shared by all
  // three sessions, and changing it in one would change it in the others.
  const place = {
    hall: {
      hallName: say('Eğitim Salonu B', 'Training Room B'),
      facilityName: say('Mersin Fabrikası', 'Harbour Gate Building'),
      city: say('Mersin', 'Rotterdam'),
    },
    location: say(
      'Organize Sanayi Bölgesi 4. Cadde No: 12<br />33443 Akdeniz / Mersin',
      'Waalhaven Zuidzijde 19<br />3089 JH Rotterdam',
    ),
  };
  // The meetings become sessions 1, 2 and 3. The first was a week ago from 9:00 to 16:00, the
  // second began 45 minutes ago and has 180 left, and the third is a week away. The course opened
  // the day before the first and closes in 20 days, so all three fall within it. atStart repeats
  // the 6 and 2 of unit.begun because attended has to stand in the same object: spreading begun
  // beside a second atStart would keep only the later of the two.
  return activity({
    id: 1003,
    cover: 'firstaid',
    title: say('Sertifikalı İlk Yardım Eğitimi', 'Certified First Aid'),
    startDate: inDays(-8),
    endDate: inDays(20, 18),
    likeCount: 41,
    participantCommunicationStatus: 1,
    ...categoryOf(say),
    activityDescription: say(
      '<p>Üç günlük uygulamalı eğitim. Rahat kıyafetlerle gelmenizi öneririz.</p>',
      '<p>Three days of practice. Wear something comfortable.</p>',
    ),
    content: [
      unit.classroom(
        say('Uygulamalı İlk Yardım', 'First Aid in Practice'),
        ['Hakan', 'Tunç'],
        [
          { startsOn: inDays(-7, 9), endsOn: inDays(-7, 16), ...place },
          { startsOn: inMinutes(-45), endsOn: inMinutes(180), ...place },
          { startsOn: inDays(7, 9), endsOn: inDays(7, 16), ...place },
        ],
        { isMust: true, atStart: { completionStatus: 6, successStatus: 2, attended: [1] } },
      ),
      unit.pdf(say('İlk Yardım Cep Kitabı', 'First Aid Pocket Book'), 15, {
        pages: 12,
        fromZero: true,
      }),
    ],
    atStart: 'registered',
  });
};

/** An administrator has still to agree. */
const forklift = (say: Say) =>
  activity({
    id: 1006,
    cover: 'forklift',
    title: say('Forklift Operatörlüğü', 'Forklift Operator Licence'),
    startDate: inDays(-3),
    endDate: inDays(40, 18),
    likeCount: 58,
    ...categoryOf(say),
    activityDescription: say(
      '<p>Kontenjan <b>12 kişiyle</b> sınırlıdır; kayıtlar vardiya planına göre onaylanır.</p>',
      '<p>There are <b>12 places</b>; who gets one depends on the shifts.</p>',
    ),
    content: [
      unit.page(say('Yük Dengesi ve Devrilme', 'Load, Balance and Tipping'), 25, { isMust: true }),
      unit.video(say('Günlük Kontrol Listesi', 'The Daily Check'), 7),
      unit.exam(say('Teori Sınavı', 'Theory Exam'), 20, 75, { isMust: true }),
    ],
    entry: 'approval',
    atStart: 'waiting',
  });

/** Begins in two days. */
const fire = (say: Say) =>
  activity({
    id: 1013,
    cover: 'fire',
    title: say('Yangın Söndürme ve Tahliye', 'Fire Fighting and Evacuation'),
    startDate: inDays(2),
    endDate: never,
    isMandatory: true,
    likeCount: 12,
    ...categoryOf(say),
    content: [
      unit.video(say('Doğru Söndürücüyü Seçmek', 'Choosing the Right Extinguisher'), 6),
      unit.page(say('Tahliye Yolları', 'Ways Out'), 10),
    ],
    atStart: 'registered',
  });

/**
 * The exams in this group take two minutes a question, as unit.exam reckons: 15 questions give a
 * duration of 30 in the refresher, and 20 give 40 for the forklift. The passing scores, 80 and 75,
 * are set by hand. The featured lists name 1002 and 1003 from this group, so those two ids cannot
 * change alone.
 */
export const safety = [basics, firstAid, forklift, fire];
