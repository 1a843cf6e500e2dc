import type { Person } from '../company/people';
import { photoAddress } from '../keys';
import { courseStatistics } from '../learning/statistics';
import { json } from '../replies';
import type { Area } from '../router';
import type { World } from '../world';
import { gamificationOf } from './badges';
import { onNewServers, onOldServers, refusal, userRoutes, type Call } from './routes';

const userRecord = (world: World, person: Person) => ({
  id: person.userID,
  name: person.userName,
  surname: person.userSurname,
  title: person.title,
  PhotoURL: photoAddress(person.userID),
  PhotoID: world.photos.get(person.userID) ?? person.userID,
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
  const user = userRecord(world, person);
  if (request.query.get('include') !== 'userAttributes') {
    if (company.customizations[14] !== '1') return json({ user, badges: [] });
    const { standing, badges } = gamificationOf(call, person);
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

/** The body is the id of a picture that this person has sent. */
function changePhoto({ request, world, person }: Call) {
  const id = Number(request.body);
  const upload = world.uploads.get(id);
  const isOwnPicture = upload?.userID === person.userID && upload.file.type.startsWith('image/');
  if (isOwnPicture) world.photos.set(person.userID, id);
  return json({ isSuccess: isOwnPicture });
}

export const users: Area = (router) => {
  const { get, put } = userRoutes(router);
  get('users/:id', answerUser);
  get('users/coursestats', (call) =>
    call.request.query.get('id') === String(call.person.userID)
      ? json(courseStatistics(call))
      : refusal('These are the statistics of somebody else.', 403),
  );
  put('users', onOldServers(changePhoto));
  put('users/PutPhoto', onNewServers(changePhoto));
  get('users/UserID/:id', onNewServers(answerUser));
};
