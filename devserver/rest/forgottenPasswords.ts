/*
 * Helps people who need something other than their password, or something besides it, to sign in.
 * The two open routes go through `checked`, which tests the key and the reCAPTCHA before it looks
 * for the person. The two-factor routes are for a user who is already known: one sends a code and
 * the other spends it.
 */
import { codeMinutes, goodCode, sendCode, spendCode } from '../codes';
import type { Person } from '../company/people';
import { edition } from '../keys';
import { passesReCaptcha, reCaptchaError } from '../reCaptcha';
import { json, text, type Reply } from '../replies';
import type { Area } from '../router';
import { openRoutes, refusal, userRoutes, type OpenCall } from './routes';

interface PasswordRequest {
  apiKey?: string;
  userInfo?: string;
  recaptchaToken?: string | null;
  mobileUUID?: string;
}

/** Nobody is called so. The other answers are those of the person. */
const unknownUser = 1;

/**
 * Hands the answer the request's body and the person, who is undefined when nobody matches, so
 * each answer has to allow for that.
 */
const checked =
  (answer: (call: OpenCall, asked: PasswordRequest, person?: Person) => Reply) =>
  (call: OpenCall): Reply => {
    const { request, world, company } = call;
    const asked = request.body as PasswordRequest;
    if (asked.apiKey !== edition.webServiceKey) return refusal('The key is wrong.', 400);
    if (!passesReCaptcha(world, company, asked.recaptchaToken)) return reCaptchaError();
    // The people of all companies are in one list, so the user code counts only together with the
    // company's code.
    const person = world.people.find(
      ({ companyCode, userCode }) => companyCode === company.code && userCode === asked.userInfo,
    );
    return answer(call, asked, person);
  };

/** For whoever has no password at hand, or needs more than one to sign in. */
export const forgottenPasswords: Area = (router) => {
  const open = openRoutes(router);
  open.post(
    'password/ForgotPassword',
    checked((_call, _asked, person) => json(person ? person.forgotPassword : unknownUser)),
  );
  // Who asks isn't told whether there is such a user.
  open.post(
    'password/OneTimePassword',
    checked(({ world }, { mobileUUID }, person) => {
      if (person && goodCode(world, { kind: 'oneTime', userID: person.userID }))
        return text(`The last one-time password is good for ${codeMinutes} minutes.`, 403);
      if (person) sendCode(world, person, 'oneTime', mobileUUID);
      return json(true);
    }),
  );

  const user = userRoutes(router);
  user.get('system/SendTwoFactorValidationCode', ({ world, person }) => {
    sendCode(world, person, 'twoFactor');
    return json(true);
  });
  user.get('system/ValidateTwoFactorValidationCode', ({ request, world, person }) => {
    const typed = request.query.get('code') ?? '';
    // Naming the kind keeps a one-time password from being asked for here.
    const choice = { kind: 'twoFactor', userID: person.userID } as const;
    // Compares with undefined rather than testing for truth, so any other value that spendCode
    // gives counts as success and is answered with 1.
    return json(spendCode(world, choice, typed) === undefined ? 0 : 1);
  });
};
