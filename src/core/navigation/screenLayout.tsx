import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { Suspense, useEffect, type ReactElement } from 'react';
import { takeFocused } from '@/platform/keptFocus';
import { screenNotShown } from '../session/unshownSurveys';
import { HeaderBackButton } from '../ui/headers';
import { Loading } from '../ui/Loading';
import { PartBoundary } from '../ui/PartBoundary';

interface Props {
  children: ReactElement;
  route: { name: string; params?: object };
  options: object;
  navigation: Pick<NavigationProp<ParamListBase>, 'setOptions' | 'addListener'>;
}

/** Whoever comes back by the keys goes on where they left. */
function ReturningFocus({ navigation }: Pick<Props, 'navigation'>) {
  useEffect(() => {
    let giveBack: (() => void) | undefined;
    const stopBlur = navigation.addListener('blur', () => (giveBack = takeFocused()));
    const stopFocus = navigation.addListener('focus', () => giveBack?.());
    return () => {
      stopBlur();
      stopFocus();
    };
  }, [navigation]);
  return null;
}

export function screenLayout({ children, route, options, navigation }: Props) {
  const fail = () => {
    screenNotShown(route);
    const mayLeave = !(route.params && 'closeHeaderLeft' in route.params);
    // It broke before it had a header of its own.
    if (mayLeave && !('headerLeft' in options))
      navigation.setOptions({ headerLeft: () => <HeaderBackButton /> });
  };
  return (
    <PartBoundary onFail={fail}>
      <ReturningFocus navigation={navigation} />
      <Suspense fallback={<Loading />}>{children}</Suspense>
    </PartBoundary>
  );
}
