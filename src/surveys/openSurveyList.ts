import { NavigationService } from '@/core/navigation';
import { isSocialGroupsClosed } from '@/core/rules/switches';

/** From a survey's form. Without social groups the list has a tab of its own. */
export function openSurveyList(): void {
  // After a push the list may not be beneath the form and its intro, and would open above them.
  NavigationService.doubleGoBack();
  if (!isSocialGroupsClosed()) void NavigationService.navigate('SurveyList');
  else if (!NavigationService.returnToHeld())
    void NavigationService.navigate('Home', { screen: 'Shared' });
}
