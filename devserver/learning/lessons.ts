/*
 * Serves short step-by-step lessons as self-contained web pages and takes in the progress those
 * pages post back. Both routes go through `answer`, which finds the company, the unit and the
 * person from the address and gives a 404 when one is missing. For the page, the stored progress
 * decides which step it opens on and whether the lesson counts as done. The page's script posts to
 * `progress` beside it with the same query string, so the POST finds the same person and hands the
 * body to `storeCourseData`.
 */
import { findCompany } from '../addresses';
import { sayFor, type Say } from '../company/courses/say';
import { html, nothing, text, type Reply } from '../replies';
import type { Area, DevRequest } from '../router';
import type { World } from '../world';
import { storeCourseData, type Learner } from './courseData';
import { enrolmentOf, findUnit } from './enrolments';
import { escape } from './pages';
import { titleOf } from './units';

/**
 * The length of this list sets the score the page reports: with three steps the first press sends
 * 33, the second 67 and the last 100 with status C.
 */
const stepsOf = (say: Say) => [
  say('Önce etrafına bak: Ne görüyorsun?', 'Look around first: what do you see?'),
  say('Sonra ekibine sor: Onlar ne biliyor?', 'Then ask your team: what do they know?'),
  say('Şimdi kendin dene. Hazırsan bitir.', 'Now try it yourself. Finish when you are ready.'),
];

interface Lesson {
  title: string;
  picture: string;
  steps: string[];
  /**
   * Zero-based index into `steps`; the page treats a value equal to the length as finished.
   */
  begin: number;
  /** Going through it again takes nothing back. */
  wasDone: boolean;
  say: Say;
}

/**
 * Texts enter the script as literals made by `JSON.stringify`, while `begin` and `wasDone` are
 * written in bare. With `wasDone` set, each press sends C and 100, so a repeat can't lower the
 * result.
 */
const page = ({ title, picture, steps, begin, wasDone, say }: Lesson) =>
  html(`<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${escape(title)}</title><style>
body{margin:0 auto;max-width:560px;padding:24px;font:19px/1.5 system-ui;color:#26323f;background:#f6f4ef}
img{width:100%;border-radius:20px}h1{font-size:28px;line-height:1.2;margin:20px 0 8px}p{min-height:3em;margin:0 0 20px}
button{font:inherit;font-weight:600;width:100%;padding:14px;border:0;border-radius:14px;color:#fff;background:#2f4b66}
</style><img alt="" src="../../${picture}"><h1>${escape(title)}</h1><p></p><button></button><script>
const steps = ${JSON.stringify(steps)}, text = document.querySelector('p'), button = document.querySelector('button')
let step = ${begin}
const tell = (isDone) => fetch('progress' + location.search, { method: 'POST', keepalive: true,
  body: '[core]\\nlesson_status=' + (isDone ? 'C' : 'I') + '\\nlesson_location=' + step + '\\nscore=' + (isDone ? 100 : Math.round(100 * step / steps.length)) + '\\ntime=00:00:30\\n' })
function draw() {
  const isDone = step >= steps.length
  text.textContent = isDone ? ${JSON.stringify(say('Tamamladın. Pencereyi kapatabilirsin.', 'All done. You can close this window.'))} : steps[step]
  button.hidden = isDone
  button.textContent = step === steps.length - 1 ? ${JSON.stringify(say('Bitir', 'Finish'))} : ${JSON.stringify(say('Devam', 'Next'))}
}
button.onclick = () => { step++; tell(${wasDone} || step === steps.length); draw() }
draw()
</script>`);

/** Interactive content: pages that tell by themselves how far somebody has come. */
export const lessons: Area = (router) => {
  const answer =
    (reply: (learner: Learner, found: NonNullable<ReturnType<typeof findUnit>>) => Reply) =>
    ({ params, query }: DevRequest, world: World) => {
      const company = findCompany(world, params.company);
      // A missing `u` turns into 0 and unreadable text into NaN, which equals no ID.
      const person = world.people.find(({ userID }) => userID === Number(query.get('u')));
      const found = company && findUnit(world, company, ({ id }) => id === Number(params.unit));
      return found && person
        ? reply({ world, company, person }, found)
        : text('No such content.', 404);
    };

  router.get(
    '/:company/content/:unit/index.html',
    answer(({ world, company, person }, { activity, unit }) => {
      const say = sayFor(company);
      const steps = stepsOf(say);
      const reached = enrolmentOf(world, person, activity).progress.get(unit.record.id);
      // The remainder sends a finished lesson back to the start: a stored 3 of three steps gives
      // 0, a stored 2 stays 2. No bookmark gives NaN, which `|| 0` also turns into the first step.
      const begin = Number(reached?.bookmark?.location) % steps.length || 0;
      const wasDone = reached?.completionStatus === 1;
      const picture = activity.record.largeImageFileName ?? '';
      return page({ title: titleOf(unit.record) ?? '', picture, steps, begin, wasDone, say });
    }),
  );
  router.post('/:company/content/:unit/progress', (request, world) =>
    answer((learner, { unit }) => {
      // The address carries the unit's `id`, but progress is stored under its `unitID`.
      storeCourseData(learner, unit.record.unitID, String(request.body));
      return nothing();
    })(request, world),
  );
};
