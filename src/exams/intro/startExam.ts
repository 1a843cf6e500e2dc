import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import type { ParamsOf } from '@/core/navigation/routes';
import { store } from '@/core/store';
import { fontFamily } from '@/core/ui';

const refuse = (text: string) =>
  void store.dispatch(show(modals.info, { header: language.whyNotReached, text }));

/** A heading without the exclamation marks, whose first one Spanish puts before the word. */
const calmWarning = () => language.warning.replace(/^¡/, '').split(/[!！]/)[0]?.trimEnd();

/** Opens the exam, unless its course has expired; one that allows no break asks first. */
export function startOrContiuneToExam(exam: ParamsOf<'Exam'>, examDiscontinue: boolean): void {
  const { course } = exam.unit;
  if (course?.isExpired) return refuse(language.isExpired);
  if (course?.expireErrorExist) return refuse(language.expireErrorExist);
  const open = () => void NavigationService.navigate('Exam', exam);
  if (!examDiscontinue) return open();
  store.dispatch(
    show(modals.confirm, {
      header: calmWarning(),
      text: language.examDontAbandonWarning,
      textStyle: { fontFamily: fontFamily.regular },
      buttonText: language.confirmAndContinue,
      func: open,
    }),
  );
}
