import { NavigationService } from '@/core/navigation';
import { isSocialGroupsClosed } from '@/core/rules/switches';

/** Without social groups the list has a tab of its own. */
export function openSurveyList(): void {
  if (!isSocialGroupsClosed()) void NavigationService.navigate('SurveyList');
  else if (!NavigationService.returnToHeld())
    void NavigationService.navigate('Home', { screen: 'Shared' });
}
