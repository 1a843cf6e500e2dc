/*
 * Offers the same course three times, as activities with their own ids and dates. The harness page
 * has a fixed course number, which the numbering in activity keeps, so it is one course in all
 * three groups, though its units are 1021001, 1022001 and 1023001. The video gets another course
 * number in each group.
 */
import { activity } from './activity';
import type { Say } from './say';
import * as unit from './units';
import { inDays } from './when';

/** One course on different dates; only a learning path offers it. */
const run = (id: number, group: number, firstDay: number) => (say: Say) =>
  activity({
    id,
    cover: 'maintenance',
    title: say(`Yüksekte Çalışma · ${group}. Grup`, `Working at Heights · Group ${group}`),
    startDate: inDays(firstDay),
    endDate: inDays(firstDay + 14, 18),
    isMandatory: group === 1,
    activityCategories: [{ title: say('İş Sağlığı ve Güvenliği', 'Health and Safety') }],
    activityDescription: say(
      '<p>Emniyet kemeri, ankraj noktası, kurtarma planı.</p>',
      '<p>Harness, anchor point, rescue plan.</p>',
    ),
    content: [
      unit.shared(3_021_001)(
        unit.page(say('Emniyet Kemeri Kontrolü', 'Checking Your Harness'), 15, { isMust: true }),
      ),
      unit.video(say('Ankraj Noktaları', 'Anchor Points'), 6),
    ],
    entry: 'path',
  });

/**
 * The runs last 14 days and don't overlap: days -2 to 12, 20 to 34 and 45 to 59.
 */
export const heights = [run(1021, 1, -2), run(1022, 2, 20), run(1023, 3, 45)];
