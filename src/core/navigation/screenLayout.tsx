import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { Suspense, type ReactElement } from 'react';
import { screenNotShown } from '../session/unshownSurveys';
import { HeaderBackButton } from '../ui/headers';
import { Loading } from '../ui/Loading';
import { PartBoundary } from '../ui/PartBoundary';

interface Props {
  children: ReactElement;
  route: { name: string; params?: object };
  options: object;
  navigation: Pick<NavigationProp<ParamListBase>, 'setOptions'>;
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
      <Suspense fallback={<Loading />}>{children}</Suspense>
    </PartBoundary>
  );
}
