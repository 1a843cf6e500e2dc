/*
 * Makes three activities on digital skills that stand at different points: one with all its units
 * completed and a certificate, one that ended ten days ago with only the first of three units
 * completed, and one that nobody has registered to yet. None of them names an entry, so activity
 * makes all three 'open', and the last also gets its atStart of 'none' from there. Its type 0
 * replaces the usual 1, which means that the user is asked before being registered.
 */
import { activity } from './activity';
import type { Say } from './say';
import * as unit from './units';
import { inDays, never } from './when';

/**
 * Spread into each of the three, so that their topic is the same text. aboutTopicOf compares
 * exactly this title, and for 1004 it therefore finds 1005 and 1007 as well; a different wording
 * in one of them would take it out of that list.
 */
const categoryOf = (say: Say) => ({
  activityCategories: [{ title: say('Dijital Beceriler', 'Digital Skills') }],
});

/** Completed, with a certificate. */
const security = (say: Say) =>
  activity({
    id: 1004,
    cover: 'security',
    title: say('Bilgi Güvenliği Farkındalığı', 'Information Security Awareness'),
    startDate: inDays(-60),
    endDate: never,
    isMandatory: true,
    certificate: true,
    likeCount: 173,
    timeSpentOn: 3140,
    commentsOpen: true,
    ...categoryOf(say),
    activityDescription: say(
      '<p>Oltalama e-postalarını tanıyın, parolalarınızı koruyun, şüpheli durumları <em>hemen</em> bildirin.</p>',
      '<p>Recognise phishing, look after your passwords and report what looks odd <em>at once</em>.</p>',
    ),
    content: [
      unit.video(say('Oltaya Gelmeyin', 'Don’t Take the Bait'), 5, {
        isMust: true,
        delivery: 'stream',
        ...unit.done(),
      }),
      unit.page(say('Güçlü Parolalar', 'Strong Passwords'), 15, {
        isMust: true,
        ...unit.done(100),
      }),
      unit.podcast(say('Bir Sızıntının Anatomisi', 'Anatomy of a Leak'), 18, unit.done()),
      unit.exam(say('Farkındalık Sınavı', 'Awareness Exam'), 12, 70, {
        isMust: true,
        ...unit.done(92),
      }),
    ],
    atStart: 'registered',
  });

/** Ended before it was completed. */
const privacy = (say: Say) =>
  activity({
    id: 1005,
    cover: 'privacy',
    title: say('Kişisel Verilerin Korunması (KVKK)', 'Handling Personal Data (GDPR)'),
    startDate: inDays(-70),
    endDate: inDays(-10, 18),
    isMandatory: true,
    likeCount: 34,
    ...categoryOf(say),
    content: [
      unit.page(say('Kişisel Veri Nedir?', 'What Is Personal Data?'), 15, {
        isMust: true,
        ...unit.done(),
      }),
      unit.pdf(
        say('Aydınlatma Metni', 'Privacy Notice'),
        5,
        { pages: 3, seconds: 1 },
        { isMust: true },
      ),
      unit.exam(say('KVKK Sınavı', 'GDPR Exam'), 10, 70, { isMust: true }),
    ],
    atStart: 'registered',
  });

/** Anybody may register; it has a teaser. */
const spreadsheets = (say: Say) =>
  activity({
    id: 1007,
    type: 0,
    cover: 'spreadsheet',
    title: say('Excel’de Özet Tablolar', 'Pivot Tables in Excel'),
    startDate: inDays(-90),
    endDate: never,
    isNew: true,
    likeCount: 327,
    teaserAddress: 'teasers/1007',
    ...categoryOf(say),
    companies: [
      { companyCode: 'mavi', companyName: say('Mavi Defter Eğitim', 'Blue Notebook Learning') },
      { companyCode: 'atolye', companyName: say('Veri Atölyesi', 'Data Workshop') },
    ],
    activityDescription: say(
      '<p>Binlerce satırı <strong>üç tıklamada</strong> rapora dönüştürün.</p><p>&nbsp;</p><p>Kimler için?</p><ul><li>Üretim ve kalite raporu hazırlayanlar</li><li>Formüllerle vakit kaybetmek istemeyenler</li></ul>',
      '<p>Turn thousands of rows into a report with <strong>three clicks</strong>.</p><p>&nbsp;</p><p>Who is it for?</p><ul><li>Anyone who reports on cargo or quality</li><li>Anyone who is tired of formulas</li></ul>',
    ),
    content: [
      unit.rated(unit.video(say('İlk Özet Tablom', 'My First Pivot Table'), 9, { isMust: true })),
      unit.file(
        say('Alıştırma Dosyası', 'Practice File'),
        say('uretim-2024.xlsx', 'cargo-2024.xlsx'),
        52_078,
        'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
      ),
      unit.rated(unit.video(say('Dilimleyiciler ve Grafikler', 'Slicers and Charts'), 11)),
      unit.task(say('Kendi Raporunu Hazırla', 'Build Your Own Report'), say('Proje', 'Project')),
    ],
  });

/**
 * These are functions and not finished activities: activitiesOf calls them with the company's say,
 * and their dates are counted at that moment. The order here is kept in the company's list, and
 * with it in lists that choicesFrom doesn't sort. The ended activity stays among the open ones
 * there, because that choice looks at entry and not at dates.
 */
export const office = [security, privacy, spreadsheets];
