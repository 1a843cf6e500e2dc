/*
 * Turns a press on a course into what follows from it. `stepFor` decides on the step, and the
 * function returned here carries it out: a message, a choice of dates, a registration or the
 * opening of a run. Registering ends in `open` too, once the server has given an id. The unfolded
 * courses are kept before the page is left or reloaded.
 */
import { askToResume, registeredActivity } from '@/activity';
import { LogPagesEnumaration } from '@/core/enumerations';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { perform } from '@/core/session/ask';
import { getAwards } from '@/core/session/awards';
import { isCatalogModeOpen } from '@/core/rules/switches';
import { store } from '@/core/store';
import { registerToActivity } from '@/net/activities';
import type { LearningPathActivity as Run, LearningPathCourse as Course } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { stepFor } from './courses';

const tellThatItWaits = () =>
  store.dispatch(
    show(modals.info, { header: language.info, text: language.waitConfirmFromAdminister }),
  );

const tellThatItIsClosed = () =>
  store.dispatch(
    show(modals.info, {
      header: language.register,
      text: language.courseNotOpenForRegistration,
      buttonText: language.ok,
      hasLightButton: true,
      smallSpaceHeaderBetweenText: true,
    }),
  );

interface Options {
  courses: readonly Course[];
  /** Keeps what is unfolded over the next load. */
  keepOpened: () => void;
  reload: () => Promise<void>;
}

/** Opens a course in the run that is right for the user, or leads them to one. */
export function onPressCourse({ courses, keepOpened, reload }: Options) {
  // A run that still waits for confirmation only gets the message: nothing is logged, kept or
  // opened.
  function open(run: Run, course: Course): void {
    if (run.RegisteredActivityType === 0 && run.UserActivityStatus === 2) {
      tellThatItWaits();
      return;
    }
    // `ItemOrder` counts from 0, in the order of the page.
    sendClickUserLog({
      ItemOrder: courses.findIndex(({ Id }) => Id === course.Id),
      Page: LogPagesEnumaration.Ogrenme_Yolu_Detay_Sayfasi,
      ObjectID: run.ObjectID,
    });
    // Has to come before leaving, as the path is loaded again on return and would otherwise unfold
    // its default course.
    keepOpened();
    void NavigationService.navigate('ActivityDetail', {
      activityId: run.ID,
      fromSuggested: run.IsRegistered === false,
      headerShown: true,
      title: run.Name,
    });
  }

  async function register(run: Run, course: Course, reset?: false): Promise<void> {
    await perform(
      async () => {
        const { data } = await registerToActivity(run.ID, null, reset);
        // Without an id the registration still has to be confirmed. With one, the copy carries the
        // new id and `IsRegistered: true`, so `open` passes `fromSuggested` as false.
        const activityId = registeredActivity(data);
        if (activityId === undefined) tellThatItWaits();
        else open({ ...run, ID: activityId, IsRegistered: true }, course);
      },
      () => void store.dispatch(show(modals.error, { text: language.unexpectedError })),
    );
    // Needed here as well, since `open` keeps nothing when the registration waits. It precedes
    // `reload`, which reads what was kept.
    keepOpened();
    void reload();
    if (!isCatalogModeOpen()) void getAwards();
  }

  return (course: Course, isRegisterButton = false): void => {
    // The mode is asked at each press, not when the page is drawn.
    const step = stepFor(course, isRegisterButton, isCatalogModeOpen());
    switch (step.does) {
      case 'explain':
        tellThatItIsClosed();
        break;
      case 'offerDates':
        store.dispatch(
          show(modals.courseRegistration, {
            item: course,
            // A chosen date is opened, not registered to; `fromSuggested` tells the next page if
            // the user isn't in it.
            redirectToActivity: (run: Run) => open(run, course),
          }),
        );
        break;
      case 'open':
        open(step.run, course);
        break;
      case 'register':
        void register(step.run, course);
        break;
      // Registration starts only once the dialog calls back, and its `reset` goes to the server
      // unchanged.
      case 'askToResume':
        askToResume((reset) => void register(step.run, course, reset));
    }
  };
}
