/*
 * Builds the menu for the course of a unit: recommend it, ask for it, ask for it for employees or
 * open its demo. Each entry depends on its own condition and is falsy when that fails. Two of them
 * lead to the Recommend screen with different parameters, while the user's own request goes out
 * from here and is answered with a further dialog.
 */
import { useLanguage } from '@/core/language';
import { openOutside } from '@/core/links/openOutside';
import { MenuDialog, modals, runThenHide, show, type DataOf } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { StyleVariables } from '@/core/ui';
import { requestForYourself } from '@/net/courseRequests';
import type { UnitRecord } from '@/net/records';

declare module '@/core/modal/kinds' {
  // The same key is declared in kinds.ts as well. TypeScript merges the two and demands identical
  // types, so a change here has to be made there too.
  interface ModalData {
    unitOtherActions: {
      unit: UnitRecord;
      /** The course as an object that can be recommended. */
      objectID?: number;
      courseId: number;
      /** The user may still ask for the course. */
      isRequested: boolean;
      /** The user has asked for it. */
      requestForMe: () => void;
    };
  }
}

const backDropOpacity = StyleVariables.backdropOpacity;

/** What else can be done with the course of a unit. */
export default function UnitOtherActionsModal({ data }: { data: DataOf<'unitOtherActions'> }) {
  const texts = useLanguage();
  const { unit, objectID, courseId, isRequested, requestForMe } = data;
  // A unit may come without a course; then all four conditions fail and none of these entries is
  // offered.
  const course = unit.course;
  // Both colleague entries go through here. courseID is written after the spread, so the
  // parameters passed in can't replace it.
  const chooseColleagues = (params: object) =>
    runThenHide(
      () => void NavigationService.navigate('Recommend', { ...params, courseID: course?.id }),
    );
  // The order matters: requestForMe tells the opener that the course has been asked for, so it may
  // run only after perform has returned a truthy result. A falsy one ends the function before the
  // opener is told or the success dialog is shown.
  const request = async () => {
    // The texts are renamed to the field names of the info dialog, so they can be passed on in
    // shorthand.
    const { failed: header, unexpectedError: text, ok: buttonText } = texts;
    const explain = () =>
      void store.dispatch(show(modals.info, { backDropOpacity, header, text, buttonText }));
    if (!(await perform(() => requestForYourself(courseId), explain))) return;
    requestForMe();
    const { requestDelivered, requestDeliveredToManager } = texts;
    const told = { header: requestDelivered, text: requestDeliveredToManager, buttonText };
    store.dispatch(show(modals.result, { backDropOpacity, ...told }));
  };
  return (
    <MenuDialog
      entries={[
        course?.canRecommendCourse && {
          label: texts.recommend,
          // Here objectID is the one from the dialog's data, which may be undefined; the entry is
          // offered all the same.
          onPress: () =>
            chooseColleagues({
              navigationHeaderTitle: texts.recommendThisContent,
              forRecommend: true,
              forSocialgroup: false,
              objectID,
            }),
        },
        course && isRequested && { label: texts.request, onPress: request },
        course?.canManagerRequest && {
          label: texts.requestFoEmployees,
          // Unlike the recommendation, this passes the course's own id as objectID, though the
          // screen is the same.
          onPress: () =>
            chooseColleagues({
              navigationHeaderTitle: texts.requestFoEmployees,
              forRequestForEmployees: true,
              objectID: courseId,
            }),
        },
        Boolean(course?.demoAddress) && {
          label: texts.openDemo,
          // The entry exists only for an address that isn't empty, so the fallback is there for
          // the type checker alone.
          onPress: () => openOutside(course?.demoAddress ?? ''),
        },
      ]}
    />
  );
}
