import { NavigationService } from '@/core/navigation';
import { StyleVariables } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';

const goBack = () => void NavigationService.goBack();

/** Nobody leaves a forced page before the password is set. */
export function usePasswordHeader(title: string, forced: boolean): void {
  const back = forced ? false : goBack;
  useHeader({ title, titleSize: StyleVariables.largeHeaderText, back });
}
