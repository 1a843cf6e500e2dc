import type { ReactNode } from 'react';
import { Failure } from './Failure';
import { Loading } from './Loading';
import type { useLoad } from './useLoad';

interface Props<T> {
  from: Pick<ReturnType<typeof useLoad<T>>, 'load' | 'reload'>;
  children: (value: T) => ReactNode;
}

/** Draws what was loaded; before that the wait, or what went wrong with another try. */
export function Loaded<T>({ from: { load, reload }, children }: Props<T>): ReactNode {
  if (load.state === 'loading') return <Loading />;
  if (load.state === 'failed') return <Failure reason={load.reason} retry={reload} />;
  return children(load.value);
}
