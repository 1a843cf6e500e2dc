import { serviceConfig } from '@/core/edition';
import { callSoap } from './soapClient';
import type { HelpMail } from './system';

/** The maker's own service, wherever the client was led before. */
const central = { baseURL: serviceConfig.art_url };
const key = { WebServiceKey: serviceConfig.service_k };

/** The key that reCAPTCHA knows the help form by. */
export const getReCaptchaSiteKeySoap = () => callSoap('GetInfoForHelpMail', key, central);

/** Its texts come percent-encoded: the service decodes them. "1" means that it was sent. */
export const sendHelpMailForCompanyCodeNotAvaliable = (form: HelpMail & { CompanyName: string }) =>
  callSoap(
    'SendHelpMail',
    {
      ...key,
      NameSurname: form.NameSurname,
      Text: form.Text,
      Mail: form.Mail,
      RecapthchaToken: form.RecapthchaToken,
      CompanyName: form.CompanyName,
    },
    { ...central, params: { op: 'SendHelpMail' } },
  );
