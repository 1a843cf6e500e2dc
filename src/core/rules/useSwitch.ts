import { useSyncExternalStore } from 'react';
import { store } from '../store';

/** The answer of a switch, such as `isCatalogModeOpen`; draws again only when it changes. */
export const useSwitch = <Answer extends boolean | number | string>(ask: () => Answer): Answer =>
  useSyncExternalStore(store.subscribe, ask);
