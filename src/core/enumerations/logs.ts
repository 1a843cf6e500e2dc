/* Codes of the usage logs. */
import type { ValueOf } from './valueOf';

/** The pages of click logs. */
export const LogPagesEnumaration = {
  AnaSayfa: 0,
  Arama_AutoComplete: 1,
  Katalog_Ana_Sayfasi: 2,
  Katalog_Arama: 3,
  Nesne_Listesi_Detay_Sayfasi: 4,
  Egitimlerim_Devam_Ettiklerim_Sekmesi: 5,
  Egitimlerim_Baslamadiklarim_Sekmesi: 6,
  Egitimlerim_Bitirdiklerim_Sekmesi: 7,
  Egitimlerim_Suresi_Gecenler_Sekmesi: 8,
  Egitimlerim_One_Cikanlar_Sekmesi: 9,
  Egitimlerim_Favorilerim_Sekmesi: 10,
  Egitimlerim_Tumu_Sekmesi: 11,
  Etkinlik_Detay_Sayfasi: 12,
  Etkinlik_Cekmecesi: 13,
  Icerik_Cekmecesi_Sayfasi: 14,
  Egitim_Talepleri: 15,
  Sosyal_Gruplar: 16,
  Egitim_Gecmisim: 17,
  Egitim_Takvimi: 18,
  Oneriler_Kim_Neyi_Onerdi: 19,
  Ogrenme_Yollarim_Sayfasi: 20,
  Ogrenme_Yolu_Detay_Sayfasi: 21,
  Kullanici_Menusu: 22,
  Egitim_Onay_Durumlari: 23,
  Anketler: 24,
  Koleksiyon: 25,
  Gorev_Degerlendirme: 26,
  Gorev_Degerlendirme_Detay_Sayfasi: 27,
  Egitim_Teaseri: 28,
  Etkinlik_Detay_Sayfasi_Egitim_Ozeti: 29,
  Etkinlik_Detay_Sayfasi_Hakkinda: 30,
} as const;

/** The special lists of the home screen in click logs. */
export const SpecialListLogEnum = {
  /** Continue where you left off. */
  Kaldigin_Yerden_Devam_Et: 0,
  /** Special for you. */
  Sana_Ozel: 1,
  /** Upcoming sessions. */
  Yakindaki_Oturumlar: 2,
  /** My learning paths. */
  Ogrenme_Yollarim: 3,
  /** Links. */
  Baglantilar: 4,
} as const;

/** What the time spent on a screen counts for. */
export const LogScreenTimeEnum = {
  Anasayfa: 'home',
  Nesne_Listesi_Detay_Sayfasi: 'object_list',
  Sana_Ozel: 'special_for_you',
  Baglantilar: 'link',
  Koleksiyon: 'collection',
  Egitimlerim: 'courses',
  Sinav: 'exam',
  Etkinlik_Detay: 'activity_detail',
  Icerik_Detay: 'unit_detail',
  Arama: 'search',
  Grup: 'social_group',
  Diger: 'other_menu',
  Anket: 'survey',
  Oneriler: 'recommendations',
  Duyurular: 'announcements',
  Profil: 'profile',
  Kazandiklarim: 'awards',
  Zirvedekiler: 'leaders',
  Bildirimler: 'notifications',
  Ayarlar: 'settings',
  Hakkinda: 'about',
  Ogrenme_Yollarim: 'learning_path_detail',
} as const;
/**
 * Made of the values, such as 'home', and not of the keys, such as `Anasayfa`. It is also the key
 * type of the record of routes below: a new category without its list of routes there does not
 * compile, and neither does a list under an unknown category. The routes themselves are plain
 * strings, so the compiler notices neither a misspelt route nor one that stands under two
 * categories. After renaming a screen, change its entry there by hand; 'ExamResult', for example,
 * must match the route's name exactly to count as 'exam'.
 */
export type ScreenTimeCategory = ValueOf<typeof LogScreenTimeEnum>;

/** The routes of each category; time on any other route is not counted. */
export const LogScreenTimeScreenTitles: Readonly<Record<ScreenTimeCategory, readonly string[]>> = {
  home: ['MainScreen'],
  object_list: ['ObjectListAllItems', 'ListDetail'],
  special_for_you: ['SpecialForYou'],
  link: ['Links'],
  collection: ['CollectionDetail'],
  courses: ['Education', 'ActivityList', 'ActivityListFilter', 'ActivityListSort'],
  exam: ['ExamDetail', 'Exam', 'ExamResultDetail', 'ExamResult'],
  activity_detail: [
    'ActivityDetail',
    'RegisteredUsers',
    'InteractiveWebView',
    'AssignTrainingToTheTeam',
  ],
  unit_detail: ['UnitDetail'],
  search: ['Search', 'SearchFilter', 'SearchSort'],
  social_group: [
    'SocialGroupScreen',
    'CreateSocialgroup',
    'SocialgroupContent',
    'PostDetail',
    'Members',
    'SocialgroupList',
    'CustomFullscreenVideo',
    'ListOfUsersLikedComment',
  ],
  other_menu: ['Other', 'QrScreen'],
  survey: ['SurveyScreen', 'SurveyList', 'SurveyDetail', 'Survey', 'SurveyActivityParticipation'],
  recommendations: ['Recommendations'],
  announcements: ['Announcements', 'Announcement', 'CompulsoryAnnouncement'],
  profile: ['Profile'],
  awards: ['Awards', 'Badges'],
  leaders: ['Leaderboards'],
  notifications: ['Notifications'],
  settings: [
    'Settings',
    'SettingsFoundation',
    'SettingsPassword',
    'SettingsLanguage',
    'SettingsAppearance',
    'SettingsNotification',
    'SettingsCellular',
    'CreatePassword',
  ],
  about: ['OtherAbout'],
  learning_path_detail: ['LearningPathDetail'],
};
