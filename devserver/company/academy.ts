/*
 * Builds a large catalogue of courses out of a few trainings that the company already has. A tree
 * of areas, subjects and places is laid out first; every lowest shelf then gets one course for
 * each audience of its place. Each course borrows the record and content of a model training,
 * under a title, ids and shelves of its own and with all progress removed. Everything follows from
 * positions in the two tables below, so inserting a row shifts the ids after it.
 */
import type { Company } from './companies';
import { unitsIn, type Activity, type Entry } from './courses/model';
import { sayFor } from './courses/say';

type Texts = readonly [turkish: string, english: string];

/**
 * 15 areas with three subjects each. With two places and five audiences for each, that makes 450
 * courses.
 */
const areas: [name: Texts, subjects: Texts[]][] = [
  [
    ['Finans', 'Finance'],
    [
      ['Bütçe Hazırlama', 'Planning a Budget'],
      ['Maliyetleri Okumak', 'Understanding Costs'],
      ['Fatura Süreci', 'Handling Invoices'],
    ],
  ],
  [
    ['Satış', 'Sales'],
    [
      ['Müzakere Teknikleri', 'Negotiation'],
      ['Teklif Yazma', 'Writing Offers'],
      ['Fuarlara Hazırlık', 'Trade Fairs'],
    ],
  ],
  [
    ['Müşteri Deneyimi', 'Customer Experience'],
    [
      ['Şikâyetleri Dinlemek', 'Listening to Complaints'],
      ['Telefonda İletişim', 'On the Phone'],
      ['Geri Bildirim Toplama', 'Collecting Feedback'],
    ],
  ],
  [
    ['Lojistik', 'Logistics'],
    [
      ['Depo Düzeni', 'An Orderly Warehouse'],
      ['Forklift Kullanımı', 'Driving a Forklift'],
      ['Sevkiyat Planlama', 'Planning Shipments'],
    ],
  ],
  [
    ['Kalite', 'Quality'],
    [
      ['Hata Analizi', 'Finding Root Causes'],
      ['Ölçüm Aletleri', 'Measuring Tools'],
      ['İç Denetim', 'Internal Audits'],
    ],
  ],
  [
    ['Çevre ve Sürdürülebilirlik', 'Environment and Sustainability'],
    [
      ['Atık Yönetimi', 'Managing Waste'],
      ['Enerji Tasarrufu', 'Saving Energy'],
      ['Karbon Ayak İzi', 'Our Carbon Footprint'],
    ],
  ],
  [
    ['Bakım', 'Maintenance'],
    [
      ['Arıza Bulma', 'Tracing Faults'],
      ['Hidrolik Sistemler', 'Hydraulics'],
      ['Yağlama', 'Lubrication'],
    ],
  ],
  [
    ['Liderlik', 'Leadership'],
    [
      ['Zor Konuşmalar', 'Difficult Conversations'],
      ['Hedef Belirleme', 'Setting Goals'],
      ['Ekip Kurma', 'Building a Team'],
    ],
  ],
  [
    ['İnsan Kaynakları', 'Human Resources'],
    [
      ['Mülakat Teknikleri', 'Interviewing'],
      ['İşe Alıştırma', 'Welcoming Newcomers'],
      ['Vardiya Planlama', 'Planning Shifts'],
    ],
  ],
  [
    ['Hukuk', 'Law'],
    [
      ['Kişisel Verilerin Korunması', 'Data Protection'],
      ['Sözleşme Okuma', 'Reading Contracts'],
      ['Etik Kurallar', 'Our Code of Conduct'],
    ],
  ],
  [
    ['Veri', 'Data'],
    [
      ['Tablolarla Çalışma', 'Working with Spreadsheets'],
      ['Grafik Hazırlama', 'Drawing Charts'],
      ['Sorgu Yazma', 'Writing Queries'],
    ],
  ],
  [
    ['Tasarım', 'Design'],
    [
      ['Sunum Hazırlama', 'Better Slides'],
      ['Teknik Resim', 'Technical Drawing'],
      ['Fotoğraf Çekme', 'Taking Photographs'],
    ],
  ],
  [
    ['Satın Alma', 'Purchasing'],
    [
      ['Tedarikçi Seçimi', 'Choosing Suppliers'],
      ['Stok Yönetimi', 'Managing Stock'],
      ['Gümrük İşlemleri', 'Customs'],
    ],
  ],
  [
    ['Sağlıklı Yaşam', 'Wellbeing'],
    [
      ['Uyku Düzeni', 'Sleeping Well'],
      ['Masa Başında Hareket', 'Moving at the Desk'],
      ['Stresle Baş Etme', 'Coping with Stress'],
    ],
  ],
  [
    ['Proje Yönetimi', 'Project Management'],
    [
      ['Risk Planlama', 'Planning for Risks'],
      ['Verimli Toplantılar', 'Meetings that Matter'],
      ['Zaman Yönetimi', 'Managing Time'],
    ],
  ],
];

/**
 * The order matters twice: it numbers the lowest shelves, and `academyOf` finds the audiences of a
 * shelf by it.
 */
const places: [name: Texts, audiences: Texts[]][] = [
  [
    ['Ofiste', 'In the Office'],
    [
      ['Uzmanlar', 'Specialists'],
      ['Asistanlar', 'Assistants'],
      ['Yöneticiler', 'Managers'],
      ['Yeni Başlayanlar', 'Newcomers'],
      ['Mühendisler', 'Engineers'],
    ],
  ],
  [
    ['Sahada', 'On Site'],
    [
      ['Operatörler', 'Operators'],
      ['Vardiya Amirleri', 'Shift Leaders'],
      ['Teknisyenler', 'Technicians'],
      ['Stajyerler', 'Trainees'],
      ['Depo Ekibi', 'Warehouse Crews'],
    ],
  ],
];

/** A part of the tree that the whole offer is sorted into. */
export interface Shelf {
  id: number;
  title: string;
  below: Shelf[];
}

/** Three levels: 3000, 3010, 3011. */
export function shelvesOf(company: Company): Shelf[] {
  const say = sayFor(company);
  return areas.map(([area, subjects], one) => {
    // Hundreds count the areas, tens the subjects and ones the places: the second area's third
    // subject on site is 3100, 3130, 3132. More than nine subjects or places would run into the
    // next number.
    const id = 3000 + one * 100;
    const below = subjects.map((subject, two) => ({
      id: id + (two + 1) * 10,
      title: say(...subject),
      below: places.map(([place], three) => ({
        ...{ id: id + (two + 1) * 10 + three + 1, title: say(...place), below: [] },
      })),
    }));
    return { id, title: say(...area), below };
  });
}

export interface AcademyCourse {
  activity: Activity;
  /** The shelves that it stands on, from the top down. */
  shelves: number[];
}

/** Nobody has begun these. */
const untouched = (content: Entry[]): Entry[] =>
  content.map((entry) =>
    'record' in entry
      ? { ...entry, atStart: undefined }
      : { ...entry, content: untouched(entry.content) },
  );

/** Some of their ids are those of collections, too. */
const firstID = 301;

/**
 * What can only be found by searching: the content of the company's usual training, made for
 * others.
 */
export function academyOf(company: Company, activities: readonly Activity[]): AcademyCourse[] {
  const say = sayFor(company);
  // Models are open to enter, have no dates and hold fewer than 30 units. At least one training
  // must pass, or there is no model to copy from below.
  const models = activities.filter(
    ({ entry, dated, content }) => entry === 'open' && !dated && unitsIn(content).length < 30,
  );
  // Flattens the tree to its 90 lowest shelves, each with its parents. Places alternate: even
  // indexes are in the office, odd ones on site.
  const shelves = shelvesOf(company).flatMap((area) =>
    area.below.flatMap((subject) => subject.below.map((place) => ({ area, subject, place }))),
  );
  // The remainder finds the place again, as `shelvesOf` went through `places` in the same order.
  // Index 1 is on site and gives "Planning a Budget: Operators" on shelves 3000, 3010 and 3012.
  const drafts = shelves.flatMap(({ area, subject, place }, index) =>
    places[index % places.length]![1].map((audience) => ({
      title: `${subject.title}: ${say(...audience)}`,
      activityCategories: [{ title: area.title }],
      shelves: [area.id, subject.id, place.id],
    })),
  );
  return drafts.map(({ title, activityCategories, shelves: ids }, place) => {
    // Ten courses in a row share a model: the two places of one subject with their five audiences.
    // Places 0 to 9 take the first model, 10 to 19 the next, and after the last it starts over.
    const model = models[Math.floor(place / 10) % models.length]!;
    // Ids run from 301 to 750, and the object ids below from 6,000,301 to 6,000,750.
    const id = firstID + place;
    // A new object, so that the title and ids of the model itself stay as they are.
    const record = {
      ...model.record,
      id,
      title,
      objectID: 6_000_000 + id,
      isMandatory: false,
      activityCategories,
    };
    // Scattered but the same at each start: 0, 37, 74, then 111 % 101 = 10. The count stays
    // between 0 and 100.
    record.likeCount = (place * 37) % 101;
    // Works on copies of the entries, so the usual training keeps its progress while the course
    // starts with none.
    const content = untouched(model.content);
    return { activity: { ...model, record, content, atStart: 'none' }, shelves: ids };
  });
}
