import { NavigationService } from '../navigation';
import { onceClear, untilClear } from '../navigation/arrivals';
import { isSocialGroupsClosed } from '../rules/switches';
import { store } from '../store';
import { clearSSOParameters } from '../store/parametersCameFromSSO';
import { ask } from '../session/ask';
import { commentsOf, getActivityInfoForNavigation, navigateToActivityDetail } from './openActivity';
import { openUnitOfCourse } from './openUnitOfCourse';

const forget = () => store.dispatch(clearSSOParameters());

async function openActivity(id: number, withComments: boolean): Promise<void> {
  forget();
  const info = await ask(() => getActivityInfoForNavigation(id), { isQuiet: true });
  if (!info) return;
  const { activity, activityId, headerShown, title, fromSuggested } = info;
  const comments = withComments ? commentsOf(activity) : null;
  await onceClear(() =>
    navigateToActivityDetail(activityId, headerShown, title, fromSuggested, withComments, comments),
  );
}

/** Opens what the link of the sign-in led to. */
export async function verifyAndNavigateWhenCameWithSSO(): Promise<void> {
  // A compulsory survey may have come first.
  await untilClear();
  const { target, tabName, ...ids } = store.getState().parametersCameFromSSO;
  const withComments = tabName === 'comments';
  if (target === 'activity' && ids.activityID) {
    await openActivity(Number(ids.activityID), withComments);
  } else if (target === 'course' && ids.courseID) {
    forget();
    await openUnitOfCourse(Number(ids.courseID), { goToComments: withComments }, { isQuiet: true });
  } else if (target === 'learningPath' && ids.learningPathID) {
    forget();
    void NavigationService.navigate('LearningPathDetail', { id: Number(ids.learningPathID) });
  } else if (target === 'group' && ids.groupID) {
    // The list of the groups opens the one that is kept.
    if (isSocialGroupsClosed()) forget();
    else void NavigationService.navigate('Home', { screen: 'Shared' });
  }
}
