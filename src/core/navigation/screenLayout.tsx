import { Suspense, type ReactElement } from 'react';
import { Loading } from '../ui/Loading';
import { PartBoundary } from '../ui/PartBoundary';

export const screenLayout = ({ children }: { children: ReactElement }) => (
  <PartBoundary>
    <Suspense fallback={<Loading />}>{children}</Suspense>
  </PartBoundary>
);
