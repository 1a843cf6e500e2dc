/*
 * Tells the rules for passwords and changes the password of the signed-in person. The same list of
 * rules supplies the texts shown beforehand and the checks made later, so the two can't drift
 * apart. Each change ends in setPassword; changePassword puts a check of a second token and of the
 * old password before it.
 */
import type { Person } from '../company/people';
import { json } from '../replies';
import type { Area } from '../router';
import { hasRunOut } from '../tokens';
import { onNewServers, userRoutes, type Call } from './routes';

const rules: {
  turkish: string;
  english: string;
  holds: (wanted: string, old: string) => boolean;
}[] = [
  {
    turkish: 'En az 8 karakter olmalı',
    english: 'At least 8 characters',
    holds: (wanted) => wanted.length >= 8,
  },
  {
    turkish: 'Büyük ve küçük harf içermeli',
    english: 'Capital and small letters',
    // Unicode classes instead of A-Z and a-z, so that letters such as Ş or ı count as well.
    holds: (wanted) => /\p{Lu}/u.test(wanted) && /\p{Ll}/u.test(wanted),
  },
  {
    turkish: 'En az bir rakam içermeli',
    english: 'At least one digit',
    holds: (wanted) => /\d/.test(wanted),
  },
  {
    turkish: 'Önceki paroladan farklı olmalı',
    english: 'Different from the last one',
    holds: (wanted, old) => wanted !== old,
  },
];

/**
 * The company's first culture decides; with another one first, or with none, the texts are
 * English.
 */
const languageOf = ({ company }: Call) =>
  company.cultures[0]?.CultureCode === 'tr-TR' ? 'turkish' : 'english';

function setPassword(call: Call, person: Person, wanted: string) {
  const language = languageOf(call);
  // Collects each broken rule rather than stopping at the first. "abc" in place of "Old12345"
  // fails on length, on capitals and on digits, so the message has three parts. Such a refusal is
  // a normal reply with isSuccess false.
  const broken = rules.filter(({ holds }) => !holds(wanted, person.password));
  if (broken.length)
    return json({ isSuccess: false, message: broken.map((rule) => rule[language]).join('<br />') });
  // Sets the new password and clears both flags in one go, on the person object that the world
  // holds.
  Object.assign(person, { password: wanted, passwordExpired: false, dontAskOldPass: false });
  const message = { turkish: 'Parolanız değiştirildi.', english: 'Your password was changed.' };
  return json({ isSuccess: true, message: message[language] });
}

interface PasswordChange {
  oldPassword: string;
  newPassword: string;
  MobileToken: string;
}

function changePassword(call: Call) {
  const { request, world, person } = call;
  const { oldPassword, newPassword, MobileToken } = request.body as PasswordChange;
  const session = world.tokens.get(MobileToken);
  // The access token has already been checked by userRoutes; this second one must be of the soap
  // service, belong to the same person and still be valid. An unknown token fails the first test,
  // so the later ones have a session to read.
  if (session?.service !== 'soap' || session.userID !== person.userID || hasRunOut(world, session))
    return json('InvalidToken', 500);
  if (oldPassword !== person.password) {
    const message = {
      turkish: 'Geçerli parola yanlış.',
      english: 'The current password is wrong.',
    };
    return json({ isSuccess: false, message: message[languageOf(call)] });
  }
  return setPassword(call, person, newPassword);
}

export const passwords: Area = (router) => {
  const { get, post } = userRoutes(router);
  get('users/GetPasswordSettings', (call) =>
    json({
      CanUpdatePassword: true,
      PasswordRequirements: rules.map((rule) => rule[languageOf(call)]),
    }),
  );
  post('users/UpdateUserPassword', (call) => {
    const { NewPassword } = call.request.body as { NewPassword: string };
    return setPassword(call, call.person, NewPassword);
  });
  post('users/UpdatePassword', onNewServers(changePassword));
  // The same handler without the restriction to new servers, so this path answers on both kinds.
  post('users', changePassword);
};
