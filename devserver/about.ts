/*
 * Tells whoever tries the app out whether the development server is up and who can sign in, with a
 * password and a remark on each account.
 */
import type { Person } from './company/people';
import { json } from './replies';
import type { Area } from './router';
import { now } from './now';
import type { World } from './world';

/**
 * The first remark that fits wins, so what stands in the way of signing in comes before language
 * and role: a blocked manager is just "blocked".
 */
function remark(person: Person, world: World): string {
  if (person.userIsBlocked) return 'blocked';
  if (person.hasTwoFactorValidation) return 'needs a second code: see /__dev/logs';
  const company = world.companyOf(person);
  if (company.beforeLogin[248] === 1) return "signs in on the company's own page";
  if (person.dontAskOldPass) return 'must set a new password';
  if (person.passwordExpired) return 'password has expired';
  if (world.compulsoryAnnouncements.some(({ userIDs }) => userIDs.includes(person.userID)))
    return 'has an announcement to confirm';
  if (person.userLanguageCode === 4) return 'reads Arabic';
  // Being a manager isn't stored; it follows from being named in somebody's `managerID`.
  return world.people.some(({ managerID }) => managerID === person.userID) ? 'manager' : 'employee';
}

/** Who can sign in, for whoever tries the app out. */
export const accounts = (world: World) =>
  world.people.map((person) => ({
    company: person.companyCode,
    user: person.userCode,
    password: person.password,
    name: `${person.userName} ${person.userSurname}`,
    remark: remark(person, world),
  }));

export const about: Area = (router) => {
  router.get('/health', (_, world) => json({ ready: true, now: now(world).toISOString() }));
  router.get('/accounts', (_, world) => json(accounts(world)));
};
