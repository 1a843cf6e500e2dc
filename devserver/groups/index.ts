/*
 * Builds the six groups by handing a few particulars of each to a local helper, which adds
 * defaults and lets those particulars override them. Who belongs to a group is settled in one
 * `standings` map, filled from four fixed managers and from consecutive slices of `others`. Texts
 * go in as Turkish and English pairs through the `say` made for the company, while walls come from
 * `postsOf`, which needs the same group id so that its post ids fit the group.
 */
import { groupRegistrationStatusTypes as registration } from '../../src/core/enumerations/social';
import type { Colleague } from '../company/colleagues';
import type { Company } from '../company/companies';
import type { Activity } from '../company/courses/model';
import { sayFor } from '../company/courses/say';
import { inDays } from '../company/courses/when';
import type { Cover } from '../company/pictures';
import { groupPicture, link, plan, table } from './files';
import type { Group, Standing } from './model';
import { postsOf } from './posts';

/**
 * Groups that don't bring their own `onlyManagers` share this one object, so writing to it for one
 * group would change the others too. Replace it on the group instead.
 */
const free = { act: false, addResources: false, addFiles: false };

/** The groups that a company begins with; Murat and Grace manage them. */
export function groupsOf(company: Company, activities: readonly Activity[], others: Colleague[]) {
  const say = sayFor(company);
  const managers = [102, 201, 301, 401];
  const group = (
    id: number,
    cover: Cover,
    title: string,
    explanation: string,
    fields: Partial<Group> & { members: number; waiting?: number },
  ): Group => {
    const { members, waiting = 0, ...rest } = fields;
    // Managers go in first. `Map.set` replaces an earlier entry, so somebody in `others` with one
    // of these ids would end up as a member or as waiting.
    const standings = new Map<number, Standing>(managers.map((userID) => [userID, 'manager']));
    // For group 501 the first 143 of `others` become members and the next 3, at places 143 to 145,
    // wait. `slice` stops quietly at the end of a list that is too short, which gives fewer people
    // and no error.
    others.slice(0, members).forEach(({ userID }) => standings.set(userID, 'member'));
    others
      .slice(members, members + waiting)
      .forEach(({ userID }) => standings.set(userID, 'waiting'));
    // `rest` comes last so that an entry's fields win over the defaults; `members` and `waiting`
    // were taken out of it because they are only counts. The ids derive from the group's: 501 gets
    // the object 6000501, the picture 5010 and the cover 5011.
    return {
      ...{ id, objectID: 6_000_000 + id, title, explanation, standings },
      ...{ createdOn: inDays(-id), sendsMails: false, onlyManagers: free },
      ...{ picture: groupPicture(cover), cover: groupPicture(cover) },
      ...{ pictureID: id * 10, coverID: id * 10 + 1 },
      ...{ registration: registration.everyoneCanRegister, isPublic: true, usualStanding: 'none' },
      ...{ posts: [], resources: [], notifications: [] },
      ...rest,
    };
  };

  // Between them the entries use every `usualStanding` but 'manager'. Group 501 is the one with
  // resources, and posts on its wall refer to 7001 and 7003 by number, so change those in both
  // places.
  return [
    group(
      501,
      'environment',
      say('Doğa Yürüyüşçüleri', 'Weekend Hikers'),
      say(
        'Her ayın ilk pazarı yoldayız.<br />Yeni gelenler için kolay parkurlar da var.',
        'Out on the first Sunday of the month.<br />There are easy routes for newcomers too.',
      ),
      {
        // With the company's users they are 150.
        ...{ members: 143, waiting: 3, usualStanding: 'member' },
        registration: registration.registeringRequiresApproval,
        posts: postsOf(company, activities, 501, 100),
        resources: [
          table(7_001, say('Parkurlar.xlsx', 'Routes.xlsx')),
          plan(7_002, say('Buluşma saatleri.txt', 'Where we meet.txt')),
          link(7_003, 'https://portal.anadolucam.example/servis'),
        ].map((file) => ({ ...file, addedBy: 102 })),
        notifications: [
          {
            id: 1,
            text: say(
              'Murat Özdemir grup kaynaklarına &quot;Parkurlar&quot; &amp; saatleri ekledi.',
              'Murat Özdemir added &quot;Routes&quot; &amp; times to the resources.',
            ),
            date: inDays(-1, 14),
          },
          {
            id: 2,
            text: say('Ayşe Yılmaz gruba katıldı.', 'Ayşe Yılmaz has joined the group.'),
            date: inDays(-6, 10),
          },
        ],
      },
    ),
    group(
      502,
      'maintenance',
      say('Bakım Ustaları', 'Maintenance Crew'),
      say('Püf noktaları ve yedek parçalar.', 'Tricks of the trade and spare parts.'),
      {
        members: 41,
        registration: registration.registeringRequiresApproval,
        isPublic: false,
      },
    ),
    group(
      503,
      'wellbeing',
      say('Kitap Kulübü', 'Book Club'),
      say('Bu ay: Tutunamayanlar.', 'This month: The Old Man and the Sea.'),
      { members: 23, posts: postsOf(company, activities, 503, 3) },
    ),
    group(
      504,
      'quality',
      say('Kalite Elçileri', 'Quality Ambassadors'),
      say('Her hatta bir elçi.', 'One ambassador on every line.'),
      {
        ...{ members: 17, usualStanding: 'waiting', isPublic: false },
        registration: registration.registeringRequiresApproval,
      },
    ),
    group(
      505,
      'conversation',
      say('Mentorluk Masası', 'Mentoring Table'),
      say('Davetle katılınan küçük bir grup.', 'A small group, by invitation.'),
      {
        ...{ members: 8, usualStanding: 'invited', isPublic: false },
        registration: registration.memberCanOnlyInvite,
      },
    ),
    group(
      506,
      'welcome',
      say('Akademiden Haberler', 'News of the Academy'),
      say('Burada yalnızca yöneticiler yazar.', 'Only managers write here.'),
      {
        ...{ members: 96, usualStanding: 'member' },
        onlyManagers: { act: true, addResources: true, addFiles: true },
        posts: postsOf(company, activities, 506, 12),
      },
    ),
  ];
}
