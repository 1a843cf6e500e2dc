import { serviceConfig } from '@/core/edition';
import { callSoap } from './soapClient';
import type { HelpMail } from './system';

/** The maker's own service. */
const central = serviceConfig.art_url;
const key = { WebServiceKey: serviceConfig.service_k };

/** The key that reCAPTCHA knows the help form by. */
export const getReCaptchaSiteKeySoap = () => callSoap(central, 'GetInfoForHelpMail', key);

/** Its texts come percent-encoded: the service decodes them. "1" means that it was sent. */
export const sendHelpMailForCompanyCodeNotAvaliable = (form: HelpMail & { CompanyName: string }) =>
  callSoap(
    central,
    'SendHelpMail',
    {
      ...key,
      NameSurname: form.NameSurname,
      Text: form.Text,
      Mail: form.Mail,
      RecapthchaToken: form.RecapthchaToken,
      CompanyName: form.CompanyName,
    },
    { op: 'SendHelpMail' },
  );
