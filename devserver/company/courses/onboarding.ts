/*
 * Builds the welcome course of one company as a single activity: a folder for the first day, one
 * for the first week, and an exam at the end. Texts go through say, while the company's name and
 * code are worked into the title and the web addresses. Dates are counted from the moment of the
 * call, so sessions stay past, running or still to come whenever the course is built. The units
 * are made first, with id 0, and then handed to activity in the order in which they stand.
 */
import type { Company } from '../companies';
import { activity } from './activity';
import type { Say } from './say';
import * as unit from './units';
import { inDays, inMinutes, never } from './when';

/**
 * The media type of an .xlsx file. unit.file stores it as fileInfo.fileType apart from the file
 * name, so it has to suit the name in both languages.
 */
const spreadsheet = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';

/** Everything that a course can hold, half done. */
export const onboarding = (say: Say, { name, code }: Company) => {
  // A folder is just a title with its entries, and an entry may itself be a folder, as the rights
  // and duties are below.
  const { folder } = unit;
  // Shows three states side by side. done() without a score gives completionStatus 1 and
  // successStatus 2, begun gives 6 and 2, and the units without atStart bring no progress of their
  // own. unit() keeps atStart beside the record, whereas isMust goes into the record.
  const firstDay = folder(
    say('İlk Günüm', 'My First Day'),
    unit.video(say('Genel Müdürümüzden Hoş Geldin Mesajı', 'A Welcome from Our CEO'), 3, {
      isMust: true,
      ...unit.done(),
    }),
    unit.page(say('Tesislerimizi Tanıyalım', 'A Walk Around Our Sites'), 15, {
      isMust: true,
      ...unit.begun,
    }),
    unit.podcast(say('Kahve Molası: Ekibin İlk Günleri', 'Coffee Break: First-Day Stories'), 12),
    folder(
      say('Haklarım ve Sorumluluklarım', 'My Rights and Duties'),
      unit.pdf(
        say('Çalışan El Kitabı', 'Employee Handbook'),
        20,
        { pages: 8, times: 'page-1:4,page-3:6' },
        { isMust: true },
      ),
      unit.file(
        say('Servis Güzergâhları', 'Shuttle Timetable'),
        say('servis-guzergahlari.xlsx', 'shuttle-timetable.xlsx'),
        52_078,
        spreadsheet,
      ),
    ),
  );
  // The place of a meeting in its list becomes its sessionNo, so one put in front renumbers those
  // after it. The fourth question hour began 20 minutes ago and has 100 left; the fifth begins in
  // 10 minutes, so the two overlap. All six get the status NOT_STARTED from meetings, even those
  // that are over, since a Meeting has no field for it. Both teachers must be spelt as in the list
  // of instructors, or instructorNamed throws and the course is not built.
  const firstWeek = folder(
    say('İlk Haftam', 'My First Week'),
    unit.video(say('Birlikte Nasıl Çalışıyoruz?', 'How We Work Together'), 8, {
      unitStartDate: inMinutes(1),
    }),
    unit.slides(say('Vizyonumuz ve Değerlerimiz', 'Our Vision and Values'), 10),
    unit.app(say('Vardiya Planlayıcı', 'Shift Planner'), 5, {
      address: `https://planner.${code}.example/`,
    }),
    unit.classroom(
      say('Yeni Arkadaşlar Buluşması', 'Newcomers’ Get-Together'),
      ['Ayşe', 'Korkmaz'],
      [
        {
          startsOn: inDays(3, 10),
          endsOn: inDays(3, 12),
          hall: {
            hallName: say('Konferans Salonu', 'Conference Room 2'),
            facilityName: say('Merkez Bina', 'Head Office'),
            city: say('İstanbul', 'Rotterdam'),
          },
          location: say(
            'İş Kuleleri, Kule 3<br />34330 Levent / İstanbul',
            'Waalhaven Zuidzijde 19<br />3089 JH Rotterdam',
          ),
        },
      ],
    ),
    unit.virtualClass(
      say('İnsan Kaynakları ile Soru-Cevap', 'Questions and Answers with HR'),
      ['Zeynep', 'Kaya'],
      [
        { startsOn: inDays(-11, 10), endsOn: inDays(-11, 11) },
        {
          startsOn: inDays(-4, 10),
          endsOn: inDays(-4, 11),
          watchers: [{ name: 'Murat', surname: say('Özdemir', 'de Vries') }],
          archiveList: [
            {
              id: 1,
              title: say('Kaydın tamamı', 'The whole recording'),
              downloadUrl: `https://meet.${code}.example/recordings/1`,
              recordingPassword: 'Sor-Bakalim-7',
            },
            { id: 2, title: say('Sohbet dökümü', 'What was written'), downloadUrl: '' },
          ],
        },
        { startsOn: inMinutes(-200), endsOn: inMinutes(-140) },
        { startsOn: inMinutes(-20), endsOn: inMinutes(100) },
        { startsOn: inMinutes(10), endsOn: inMinutes(130) },
        { startsOn: inDays(5, 10), endsOn: inDays(5, 11) },
      ],
      { atStart: { attended: [1] } },
    ),
    unit.task(
      say('Kendini Ekibine Tanıt', 'Introduce Yourself to Your Team'),
      say('Sunum', 'Talk'),
    ),
  );
  // Other data refers to 1001 by number: a featured list, the announcements for this activity and
  // the pushes without a target of their own. The course opened twelve days ago at 9:00, a day
  // before the first question hour. Its exam has 10 questions, hence a duration of 20, and its
  // pass mark of 70 is repeated in the summary text, so change both together. The shift notes get
  // the ids 6103 and 6104, which keeps them clear of 6102, the portal link.
  return activity({
    id: 1001,
    cover: 'welcome',
    title: say(`${name} Ailesine Hoş Geldin`, `Welcome to ${name}`),
    startDate: inDays(-12),
    endDate: never,
    isMandatory: true,
    commentsOpen: true,
    participantCommunicationStatus: 1,
    likeCount: 214,
    timeSpentOn: 1260,
    activityCategories: [{ title: say('Oryantasyon', 'Onboarding') }],
    companies: [{ companyCode: code, companyName: name }],
    activityDescription: say(
      '<p><strong>Aramıza hoş geldin!</strong> Bu program ilk haftanda sana eşlik edecek: önce tesislerimizi ve ekipleri tanıyacak, sonra günlük işlerin nasıl yürüdüğünü göreceksin.</p><ul><li>Bir günde bitirmen gerekmiyor; kaldığın yerden devam edebilirsin.</li><li><span style="color:#d35400">Zorunlu içerikler</span> bayrakla işaretlidir.</li><li>Takıldığın yerde <a href="mailto:akademi@anadolucam.example">Akademi ekibine</a> yazabilirsin.</li></ul>',
      '<p><strong>Good to have you with us!</strong> This programme keeps you company in your first week: meet the sites and the crews first, then see how a day on the quay runs.</p><ul><li>There is no need to finish in one day; you can always go on where you stopped.</li><li><span style="color:#d35400">Compulsory units</span> carry a flag.</li><li>Stuck? Write to <a href="mailto:academy@northwind.example">the Academy team</a>.</li></ul>',
    ),
    summary: {
      value: say(
        '<h3>Neler öğreneceksin?</h3><ol><li>Şirketimizin hikâyesi ve değerleri</li><li>Çalışan hakları, izinler, servis ve yemek</li><li>Güvenli çalışma kuralları</li></ol><p>Program sonundaki sınavda <strong>70 puan</strong> yeterlidir.</p>',
        '<h3>What you will learn</h3><ol><li>Our story and our values</li><li>Your rights, leave, shuttles and meals</li><li>How to work safely</li></ol><p>You pass the final exam with <strong>70 points</strong>.</p>',
      ),
    },
    content: [
      firstDay,
      firstWeek,
      unit.exam(say('Oryantasyon Değerlendirme Sınavı', 'Onboarding Exam'), 10, 70, {
        isMust: true,
        waits: true,
      }),
    ],
    atStart: 'registered',
    surveyID: 7101,
    resources: [
      // Two files can have one name.
      ...[1, 2].map((shift) => ({
        id: 6102 + shift,
        attachmentName: say('Vardiya Notları.txt', 'Shift Notes.txt'),
        fileType: 'text/plain',
        size: 26,
        fileUrl: `resources/shift-${shift}.txt`,
      })),
      {
        id: 6105,
        attachmentName: say('Servis Haritası.html', 'Shuttle Map.html'),
        fileType: 'text/html',
        size: 96,
        fileUrl: 'resources/map.html',
      },
      {
        id: 6101,
        attachmentName: say('Yerleşim Planı.webp', 'Site Map.webp'),
        fileType: 'image/webp',
        size: 8102,
        fileUrl: 'images/courses/environment.webp',
        previewUrl: 'images/courses/environment.webp',
        isImage: true,
      },
      {
        id: 6102,
        attachmentName: say('Çalışan Portalı', 'Employee Portal'),
        fileType: 'url',
        size: -1,
        fileUrl: `https://portal.${code}.example/`,
      },
    ],
  });
};
