/*
 * Builds activity 1030, whose six tasks differ in their dates and in what is already done. Two
 * have been open for five days, two are completed and carry an answer, one closed thirty days ago
 * without being completed, and one opens in five days. These states hold only because the dates
 * are counted from the moment the activity is made; fixed dates would let them drift into one
 * another. The activity numbers the tasks in the order written here, 1030001 to 1030006, so a new
 * one at the end leaves the other ids alone. Everybody is registered from the start.
 */
import { activity } from './activity';
import type { Say } from './say';
import * as unit from './units';
import { inDays, never } from './when';

/**
 * The last digit of the id chooses the file: 6201 leads to resources/shift-1.txt and 6202 to
 * resources/shift-2.txt. Two ids with the same last digit would therefore share a file, though
 * each can have its own name. The size is written down and not measured, so it has to be changed
 * by hand together with the files.
 */
const note = (id: number, attachmentName: string) => ({
  id,
  attachmentName,
  fileType: 'text/plain',
  size: 26,
  fileUrl: `resources/shift-${id % 10}.txt`,
});

/** Tasks in every state. */
export const assignments = (say: Say) =>
  activity({
    id: 1030,
    cover: 'quality',
    title: say('Sahada Öğrenme Görevleri', 'Learning on the Floor'),
    startDate: inDays(-100),
    endDate: never,
    activityCategories: [{ title: say('Üretim ve Operasyon', 'Operations') }],
    content: [
      unit.task(say('Güvenlik Turu Raporu', 'Safety Walk Report'), say('Rapor', 'Report'), {
        unitStartDate: inDays(-5),
        unitEndDate: inDays(12, 18),
        assignment: {
          description: say(
            '<p>Bölümünü <strong>on dakika</strong> dolaş ve üç şeyi yaz:</p><ul><li>İyi giden bir şey</li><li>Riskli bir şey</li><li>Hemen düzeltebileceğin bir şey</li></ul>',
            '<p>Walk around your section for <strong>ten minutes</strong> and write down:</p><ul><li>one thing that goes well</li><li>one risk</li><li>one thing you can put right at once</li></ul>',
          ),
          files: [
            note(6201, say('Örnek Rapor.txt', 'Sample Report.txt')),
            note(6202, say('Kontrol Listesi.txt', 'Checklist.txt')),
          ],
        },
      }),
      unit.ownTask(say('Bir Ustayı İzle', 'Shadow a Colleague'), say('Uygulama', 'Practice'), {
        unitStartDate: inDays(-5),
        unitEndDate: inDays(30, 18),
        assignment: {
          description: say(
            '<p>Bir vardiya boyunca deneyimli bir arkadaşına eşlik et.</p>',
            '<p>Spend a shift with somebody who knows the job.</p>',
          ),
        },
      }),
      unit.ownTask(say('İş İzni Formunu Doldur', 'Fill In a Work Permit'), say('Form', 'Form'), {
        unitStartDate: inDays(-20),
        unitEndDate: inDays(30, 18),
        assignment: {
          description: say('<p>Örnek bir iş için.</p>', '<p>For a job of your choice.</p>'),
          answer: say('Kaynak işi için doldurdum.', 'I filled it in for a welding job.'),
        },
        ...unit.done(),
      }),
      unit.task(say('5S Öncesi ve Sonrası', '5S: Before and After'), say('Proje', 'Project'), {
        unitStartDate: inDays(-20),
        unitEndDate: inDays(30, 18),
        assignment: {
          description: say('<p>Bir dolap yeter.</p>', '<p>One cupboard will do.</p>'),
          answer: say(
            'Takım dolabını ayıkladım.<br />Fotoğraflar: https://portal.anadolucam.example/5s',
            'I sorted the tool cupboard.<br />Pictures: https://portal.northwind.example/5s',
          ),
        },
        ...unit.done(85),
      }),
      unit.ownTask(say('Öneri Kutusu', 'The Ideas Box'), say('Öneri', 'Idea'), {
        unitStartDate: inDays(-90),
        unitEndDate: inDays(-30, 18),
        assignment: { description: say('<p>Bir öneri yaz.</p>', '<p>Write down an idea.</p>') },
      }),
      unit.task(say('Sunumunu Hazırla', 'Prepare Your Talk'), say('Sunum', 'Talk'), {
        unitStartDate: inDays(5),
        unitEndDate: inDays(40, 18),
        assignment: { description: say('<p>Beş dakika.</p>', '<p>Five minutes.</p>') },
      }),
    ],
    atStart: 'registered',
  });
