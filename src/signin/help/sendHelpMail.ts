import { store } from '@/core/store';
import { triggerReGenerateReCaptchaToken } from '@/core/store/customization';
import { sendHelpMailForCompanyCodeNotAvaliable } from '@/net/helpMail';
import { sendHelpMailForCompanyCodeAvaliable } from '@/net/system';
import type { ContactForm } from './contactForm';

/** Answers whether the request was taken: by the customer's platform, or else by the maker. */
export async function sendHelpMail(form: ContactForm, companyIsKnown: boolean): Promise<boolean> {
  const { fullName, mail, message, companyName } = form;
  const RecapthchaToken = store.getState().customization.reCaptchaToken;
  try {
    if (companyIsKnown) {
      const { data } = await sendHelpMailForCompanyCodeAvaliable({
        NameSurname: fullName,
        Text: message,
        Mail: mail,
        RecapthchaToken,
      });
      return data === 'OK';
    }
    const result = await sendHelpMailForCompanyCodeNotAvaliable({
      NameSurname: encodeURIComponent(fullName),
      Text: encodeURIComponent(message),
      Mail: encodeURIComponent(mail),
      RecapthchaToken,
      CompanyName: encodeURIComponent(companyName),
    });
    return Number(result) === 1;
  } catch {
    return false;
  } finally {
    // A token serves once.
    store.dispatch(triggerReGenerateReCaptchaToken(true));
  }
}
