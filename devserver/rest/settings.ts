import dayjs from 'dayjs';
import { written } from '../company/courses/when';
import { videoAddress } from '../addresses';
import { edition } from '../keys';
import type { HelpMail } from '../maker';
import { passesReCaptcha, reCaptchaError, reCaptchaSiteKey } from '../reCaptcha';
import { json } from '../replies';
import type { Area } from '../router';
import { now } from '../now';
import { refusal, openRoutes, userRoutes, type OpenCall } from './routes';

/** The asked codes that the server knows, in the order asked for. */
const chosen = (values: Record<number, string>, codes: unknown) =>
  (codes as number[]).flatMap((code) => {
    const value = values[code];
    return value === undefined ? [] : [{ code, value }];
  });

const variables = ({ request, company, address }: OpenCall) => ({
  ...company.variables,
  242: videoAddress(request),
  326: `${address}logos/dark.png`,
  327: `${address}logos/light.png`,
});

const menus = [
  'MainScreen Education Search SurveyBottom SocialGroup Other',
  'Profile Awards Leaderboards Recommendations Notifications Announcements SurveyList QrScreen',
  'Settings OtherAbout',
].flatMap((routes) => routes.split(' '));

/** What the company has switched on, its texts, languages and menus. */
export const settings: Area = (router) => {
  const open = openRoutes(router);
  open.post('Configuration/VariableListBeforeLogin', ({ request }) => {
    const { apiKey } = request.body as { apiKey?: string };
    return apiKey === edition.webServiceKey
      ? json({ 177: reCaptchaSiteKey })
      : refusal('The key is wrong.', 403);
  });
  open.post('Configuration/GetSystemTemplates', ({ request, company }) => {
    const asked = request.body as number[];
    const texts = company.texts.filter(({ id }) => asked.includes(id));
    return json(texts.map(({ id, text }) => ({ TemplateID: id, TemplateText: text })));
  });

  open.post('configuration/SendHelpMail', ({ request, company, world }) => {
    const { RecapthchaToken, ...mail } = request.body as HelpMail & { RecapthchaToken: unknown };
    if (!passesReCaptcha(world, company, RecapthchaToken)) return reCaptchaError();
    world.helpMails.push({ companyCode: company.code, ...mail });
    return json('OK');
  });

  const user = userRoutes(router);
  user.post('system/GetSystemVariables', (call) =>
    json(chosen(variables(call), call.request.body)),
  );
  user.post('system/GetSystemCustomizations', ({ request, company }) =>
    json(chosen(company.customizations, request.body)),
  );
  user.get('system/GetTextTemplates', ({ company }) => json(company.texts));
  user.get('system/GetCultureList', ({ company }) =>
    json(company.cultures.map((culture) => [culture])),
  );
  user.get('system/GetServerTime', ({ world }) => json(written(dayjs(now(world)))));
  user.get('users/GetMenuObjectIDForLogEvent', () =>
    json(menus.map((Route, index) => ({ Route, ObjectID: 501 + index }))),
  );
  user.get('mobilemenu', ({ company }) => json({ mobileMenu: company.mobileMenu }));
};
