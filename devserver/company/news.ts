/** A push that was sent, as the list of notifications shows it. */
export interface Notification {
  /**
   * The pushes and greetings made below leave out userID, pushID and pushUniqueID, so whoever
   * sends them to a person has to add these.
   */
  userID: number;
  pushID: number;
  /** The push number, by which a tap is reported. */
  pushUniqueID: number;
  /**
   * Also the position of the push's text in pushTexts, counted from 0.
   */
  pushType: number;
  isSeen: boolean;
  groupName: string;
  notificationText: string;
  sentDate: string;
  /**
   * Of these targets, a push made below has one at most.
   */
  activityID?: number | null;
  surveyID?: number | null;
  courseID?: number | null;
  socialGroupID?: number | null;
  groupTitle?: string | null;
}

export interface Announcement {
  id: number;
  companyCode: string;
  title: string;
  /**
   * Both dates may be null, as in the announcement about the canteen.
   */
  startDate: string | null;
  endDate: string | null;
  body: string;
  canBeApproved: boolean;
  notContinueWithoutApprove: boolean;
  /** Shown when this activity is opened. */
  activityID: number | null;
  /** Without it, for the whole company. */
  userIDs?: number[];
}

/** Must be read first; whoever it is for has it in a queue. */
export interface CompulsoryAnnouncement {
  /**
   * There is no company code here: the people listed in userIDs decide who gets it, and unlike in
   * an Announcement the list cannot be left out.
   */
  annID: number;
  userIDs: number[];
  name: string;
  startDate: string;
  endDate: string;
  message: string;
  mustApprove: boolean;
  mustReadBeforeClose: boolean;
}

const hour = 3_600_000;
/**
 * Negative hours lie in the past. The result is in UTC with a Z at its end, unlike the course
 * dates, which carry no zone. Days are counted as 24 hours: fromNow(24 * 30) is 720 hours ahead,
 * at the present time of day.
 */
const fromNow = (hours: number) => new Date(Date.now() + hours * hour).toISOString();

/**
 * hoursAgo is written as a positive number, and greetingsFor turns it round: 27 becomes a sentDate
 * 27 hours back.
 */
type Greeting = [hoursAgo: number, isSeen: boolean, groupName: string, notificationText: string];

/**
 * Keyed by company code. A company without an entry gets an empty list from greetingsFor. Each
 * list runs from the newest to the oldest.
 */
const greetings: Record<string, Greeting[]> = {
  anadolucam: [
    [2, false, 'İş Güvenliği', 'Fırın sahasında yeni koruyucu gözlük kuralı bugün başladı.'],
    [27, false, 'Cam Akademi', 'Bu ayın eğitim takvimi yayımlandı.'],
    [98, true, 'İnsan Kaynakları', 'Yıllık izin planlarınızı ay sonuna kadar girebilirsiniz.'],
  ],
  northwind: [
    [3, false, 'Yard safety', 'High winds expected tonight: secure empty containers by 18:00.'],
    [51, true, 'Northwind Academy', 'New courses for crane crews are open for registration.'],
  ],
};

/** What everybody in a company has been told lately: pushes that open nothing. */
export const greetingsFor = (
  companyCode: string,
): Pick<Notification, 'isSeen' | 'groupName' | 'notificationText' | 'sentDate'>[] =>
  (greetings[companyCode] ?? []).map(([hoursAgo, isSeen, groupName, notificationText]) => ({
    isSeen,
    groupName,
    notificationText,
    sentDate: fromNow(-hoursAgo),
  }));

/** Where a push of each type leads; the others open nothing. */
const targets: Partial<Record<number, Partial<Notification>>> = {
  7: { socialGroupID: 503 },
  8: { socialGroupID: 503 },
  9: {},
  11: { surveyID: 7002 },
  16: { socialGroupID: 503 },
  18: { courseID: 3_001_001 },
};
/**
 * Looked up before targets, so these types get no target. Any other type takes its entry there, or
 * activity 1001 if it has none: type 0 opens 1001, and type 11 opens survey 7002. The empty entry
 * of type 9 counts as an entry, so that push gets no target either.
 */
const aboutNothing = [2, 5, 14];

/** By push type. */
const pushTexts = [
  'Yeni bir eğitime kaydoldun.',
  'Eğitimin yarın başlıyor.',
  'Bu hafta bakım nedeniyle kısa kesintiler olabilir.',
  'Eğitimini bitirmek için az zamanın kaldı.',
  'Eğitimine yeni içerikler eklendi.',
  'Yeni eğitim dönemi başladı.',
  'Başvurun onaylandı, eğitime başlayabilirsin.',
  'Gönderine yorum yapıldı.',
  'Grubunda yeni bir gönderi var.',
  'Gruplarında neler olduğuna göz at.',
  'Kaldığın yerden devam etmeye ne dersin?',
  'Görüşünü bekleyen bir anket var.',
  'Oturumunun saati değişti.',
  'Eğitimini değerlendirir misin?',
  'Yılın Öğrenenleri listesi güncellendi.',
  'Sana bir eğitim önerildi.',
  'Bir gönderide senden söz edildi.',
  'Eğitiminde yeni bir yorum var.',
  'Yorumuna yanıt verildi.',
];

/** One push of every type, for whoever tries them out. */
export const pushesOfEveryType = (): Omit<Notification, 'userID' | 'pushID' | 'pushUniqueID'>[] =>
  pushTexts.map((notificationText, pushType) => ({
    ...(aboutNothing.includes(pushType) ? {} : (targets[pushType] ?? { activityID: 1001 })),
    pushType,
    isSeen: false,
    groupName: 'Cam Akademi',
    notificationText,
    sentDate: fromNow(-120 - pushType),
  }));

/** For one person: whoever else opens the activity has nothing in the way. */
const forFirstActivity = (['Baret', 'Gözlük', 'Eldiven'] as const).map((thing, place) => ({
  id: 9201 + place,
  companyCode: 'anadolucam',
  title: `${thing} kuralı`,
  startDate: fromNow(-24),
  endDate: fromNow(24 * 30),
  body: `<p>${thing} takmadan sahaya girilmez.</p>`,
  canBeApproved: place !== 1,
  notContinueWithoutApprove: place === 1,
  activityID: 1001,
  userIDs: [101],
}));

/**
 * A function, so that the dates of the entries written out here are counted from each call. The
 * three for the first activity are made once, when the module loads: their dates count from then,
 * and each call returns the same three objects. The others cover the possible periods: 9003 has no
 * dates, 9001 runs from two days ago for another 20 days, and 9002 ended 38 days ago.
 */
export const announcements = (): Announcement[] => [
  ...forFirstActivity,
  {
    id: 9003,
    companyCode: 'anadolucam',
    title: 'Yemekhane görüşleri',
    startDate: null,
    endDate: null,
    body: '<p>Önerilerinizi her zaman bekliyoruz.</p>',
    canBeApproved: false,
    notContinueWithoutApprove: false,
    activityID: null,
  },
  {
    id: 9001,
    companyCode: 'anadolucam',
    title: 'Yeni vardiya düzeni',
    startDate: fromNow(-48),
    endDate: fromNow(24 * 20),
    body: '<p>Üretim hatlarında <b>üçlü vardiya</b> düzenine geçiyoruz.</p><ul><li>Sabah: 07.00–15.00</li><li>Akşam: 15.00–23.00</li><li>Gece: 23.00–07.00</li></ul><p>Servis saatleri buna göre değişti.</p>',
    canBeApproved: true,
    notContinueWithoutApprove: false,
    activityID: null,
  },
  {
    id: 9002,
    companyCode: 'anadolucam',
    title: 'Kütüphane bakım çalışması',
    startDate: fromNow(-24 * 40),
    endDate: fromNow(-24 * 38),
    body: '<p>Eğitim kütüphanesi hafta sonu bakımdaydı. Anlayışınız için teşekkür ederiz.</p>',
    canBeApproved: false,
    notContinueWithoutApprove: false,
    activityID: null,
  },
  {
    id: 9101,
    companyCode: 'northwind',
    title: 'Gate 4 closed for resurfacing',
    startDate: fromNow(-20),
    endDate: fromNow(24 * 9),
    body: '<p>Please enter through <b>Gate 2</b> until the work is done. Allow ten more minutes in the morning.</p>',
    canBeApproved: false,
    notContinueWithoutApprove: false,
    activityID: null,
  },
];

/**
 * All three are for user 105, the oldest first, with starts 5, 4 and 3 hours ago. They differ in
 * what they ask: the first has both flags set, the second only mustReadBeforeClose, and the third
 * neither. Keep the three combinations when changing the texts, as each occurs just once.
 */
export const compulsoryAnnouncements = (): CompulsoryAnnouncement[] => [
  {
    annID: 9501,
    userIDs: [105],
    name: 'Depo acil durum planı',
    startDate: fromNow(-5),
    endDate: fromNow(24 * 30),
    message:
      '<p>Toplanma noktası artık <b>kuzey otoparkı</b>. Alarm çaldığında forkliftinizi durdurun, anahtarı üzerinde bırakın ve en yakın çıkıştan ilerleyin.</p>',
    mustApprove: true,
    mustReadBeforeClose: true,
  },
  {
    annID: 9502,
    userIDs: [105],
    name: 'Forklift hız sınırı',
    startDate: fromNow(-4),
    endDate: fromNow(24 * 30),
    message: '<p>Depo içinde hız sınırı <b>8 km/s</b>.</p>',
    mustApprove: false,
    mustReadBeforeClose: true,
  },
  {
    annID: 9503,
    userIDs: [105],
    name: 'Yeni soyunma odası',
    startDate: fromNow(-3),
    endDate: fromNow(24 * 30),
    message: '<p>Dolap numaranızı danışmadan öğrenebilirsiniz.</p>',
    mustApprove: false,
    mustReadBeforeClose: false,
  },
];
