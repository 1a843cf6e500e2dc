/*
 * Makes up the comments that a company starts with: a long conversation under one activity and a
 * short one on a task. Both come from the same writer, which repeats a few everyday sentences and
 * puts one comment of each special kind at the end. Ids and authors are computed, so they are the
 * same at each start, while the times count back from now.
 */
import type { Company } from '../company/companies';
import { unitsIn, type Activity } from '../company/courses/model';
import { sayFor, type Say } from '../company/courses/say';
import { inMinutes } from '../company/courses/when';
import { picture, table } from '../groups/files';
import type { ActivityComment } from './model';

type Draft = Partial<ActivityComment> & { text: string };

const embed =
  '<iframe width="560" height="315" src="https://www.youtube.com/embed/aqz-KE-bpKQ"></iframe>';

/**
 * `write` goes round these by place. Answers fall on every fifth place from 3 on, so their usual
 * text is the fourth.
 */
const chat = (say: Say): string[] => [
  say('Çok işime yaradı, teşekkürler.', 'This helped me a lot, thank you.'),
  say('İkinci bölümü tekrar izleyeceğim.', 'I will watch the second part again.'),
  say('Sertifika ne zaman geliyor?', 'When does the certificate arrive?'),
  say('Bizim hatta da aynısı oluyor.', 'It is the same on our line.'),
  say('Örnekler çok iyi seçilmiş.', 'The examples are well chosen.'),
];

/** The newest ones, one of every kind; each is sent after those before it. */
const varied = (say: Say, first: number): Draft[] => [
  {
    text: say('Ek dosyayı buraya bırakıyorum.', 'I leave the list here.'),
    files: [table(first + 501, say('Liste.xlsx', 'List.xlsx'))],
  },
  { text: say('İzlemeye değer.', 'Worth watching.'), embedCode: embed },
  {
    text: say('Sahadan dört kare.', 'Four pictures from the floor.'),
    files: (['safety', 'quality', 'energy', 'maintenance'] as const).map((cover, place) =>
      picture(first + 510 + place, cover),
    ),
  },
  {
    text: say(
      'Bu eğitimi üçüncü kez açıyorum ve her seferinde yeni bir şey öğreniyorum. İlkinde yalnızca kuralları aklımda tutmuştum; şimdi nedenlerini de anlıyorum. Yeni başlayanlara önerim: acele etmeyin, her bölümden sonra sahaya çıkıp gördüklerinizi not alın & ekibinizle konuşun. Sorusu olan bana yazabilir, öğle aralarında yemekhanedeyim.',
      'I open this training for the third time, and learn something new each time. At first I only remembered the rules; now I see the reasons, too. My advice to newcomers: take your time, go out after every part, write down what you see & talk about it with your team. Whoever has a question may write to me, I am in the canteen at noon.',
    ),
  },
  {
    isHtml: true,
    text: say(
      '<p>Sorular için @[1#102#Murat Özdemir#5f0c102#5000102] orada.<br />Görüşürüz!</p>',
      '<p>For questions, ask @[1#102#Murat Özdemir#5f0c102#5000102].<br />See you!</p>',
    ),
  },
];

/** Two hundred under one activity, with answers that come before what they answer; some on a task. */
export function commentsOf(company: Company, activities: readonly Activity[]): ActivityComment[] {
  const say = sayFor(company);
  const texts = chat(say);
  const write = (about: number, count: number, first: number): ActivityComment[] => {
    // Files get ids from first + 501 on, clear of the comments' own, which end at first + 199.
    const special = varied(say, first);
    return Array.from({ length: count }, (_, place) => {
      const id = first + place;
      // Places 3, 8, 13 and so on. An odd place answers the comment before it, an even one the
      // comment after it: 3 answers 2, but 8 answers 9.
      const isAnswer = place % 5 === 3;
      // Times are squared distances from the end: of 200, the first is 40,000 minutes old and the
      // last one minute. The special drafts are spread last to override the usual fields. They
      // fill places 195 to 199; earlier indexes are negative and add nothing. With a count of 2,
      // only the last two drafts appear.
      return {
        ...{ id, objectID: id, about, companyCode: company.code, author: 50_000 + (id % 40) },
        ...{ text: texts[place % texts.length]!, isHtml: false, likes: place % 4, files: [] },
        writtenOn: inMinutes(-((count - place) ** 2)),
        ...(isAnswer && { repliesTo: place % 2 ? id - 1 : id + 1 }),
        ...special[place - (count - special.length)],
      };
    });
  };
  const busy = activities.find(({ record }) => record.id === 1001);
  // The first unit with a task, whichever activity it is in.
  const task = activities
    .flatMap(({ content }) => unitsIn(content))
    .find(({ record }) => record.task)?.record.task;
  // A company without activity 1001, or without a task, simply gets fewer comments.
  return [
    ...(busy ? write(busy.record.objectID, 200, 9_000_000) : []),
    ...(task ? write(task.objectID!, 2, 9_100_000) : []),
  ];
}
