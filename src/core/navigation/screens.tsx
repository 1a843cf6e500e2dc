import { Suspense, type ReactElement } from 'react';
import { screens } from '../feature';
import { Loading } from '../ui/Loading';
import { ComingScreen } from './ComingScreen';
import type { RouteName } from './routes';

export const screenOf = (name: RouteName) => screens[name] ?? ComingScreen;

/** A feature's screen is fetched when it is first opened. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <Suspense fallback={<Loading />}>{children}</Suspense>
);
