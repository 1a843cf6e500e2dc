import { isMail } from '@/core/text';

export interface ContactForm {
  fullName: string;
  mail: string;
  /** Only asked for while the company is unknown. */
  companyName: string;
  message: string;
  aggrement: boolean;
}

export const emptyForm: ContactForm = {
  fullName: '',
  mail: '',
  companyName: '',
  message: '',
  aggrement: false,
};

export const longestMessage = 1000;

const isBlank = (text: string) => text.trim() === '';

export function canBeSent(form: ContactForm, companyIsKnown: boolean): boolean {
  const { fullName, mail, companyName, message, aggrement } = form;
  const needed = companyIsKnown ? [fullName, message] : [fullName, message, companyName];
  return aggrement && !needed.some(isBlank) && isMail(mail);
}

/** Nothing would be lost. */
export const isUntouched = ({ aggrement, ...texts }: ContactForm): boolean =>
  !aggrement && Object.values(texts).every(isBlank);

/** Whoever has just begun to type is not corrected yet. */
export const hasWrongMail = ({ mail }: ContactForm): boolean => mail.length > 3 && !isMail(mail);
