import { NavigationService } from '@/core/navigation';
import { isSocialGroupsClosed } from '@/core/session/switches';

/** Without social groups the list has a tab of its own. */
export const openSurveyList = (): void =>
  void (isSocialGroupsClosed()
    ? NavigationService.navigate('Home', { screen: 'Shared' })
    : NavigationService.navigate('SurveyList'));
