import type { Person } from '../company/people';
import { photoAddress } from '../keys';
import { json } from '../replies';
import type { Area } from '../router';
import { gamificationOf } from './badges';
import { refusal, onNewServers, userRoutes, type Call } from './routes';

const userRecord = (person: Person) => ({
  id: person.userID,
  name: person.userName,
  surname: person.userSurname,
  title: person.title,
  PhotoURL: photoAddress(person.userID),
  PhotoID: person.userID,
  badges: [],
});

/** Only colleagues are shown. */
function answerUser(call: Call) {
  const { request, world, company } = call;
  const person = world.people.find(
    ({ userID, companyCode }) =>
      String(userID) === request.params.id && companyCode === company.code,
  );
  if (!person) return refusal('No such user.', 404);
  const user = userRecord(person);
  if (request.query.get('include') !== 'userAttributes') {
    if (company.customizations[14] !== '1') return json({ user, badges: [] });
    const { standing, badges } = gamificationOf({ ...call, person });
    return json({ user: { ...user, ...standing }, badges });
  }
  const userAttributes = [{ name: 'title', value: person.title }];
  return json({
    user: { ...user, userAttributes },
    userAttributes,
    courseStats: {},
    yearlyCourseStats: {},
    isAdmin: false,
    formCode: null,
    isManager: world.people.some(({ managerID }) => managerID === person.userID),
  });
}

export const users: Area = (router) => {
  const { get } = userRoutes(router);
  get('users/:id', answerUser);
  get('users/UserID/:id', onNewServers(answerUser));
};
