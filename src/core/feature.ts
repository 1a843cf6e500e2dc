import type { ComponentType } from 'react';
import type { ModalKind } from './modal/kinds';
import type { RouteName } from './navigation/routes';
import { deferred } from './ui/deferred';

/** Loaded when it is first opened, so that a feature costs nothing at the start of the app. */
// A component's properties are checked where its feature declares them.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Part = () => Promise<{ default: ComponentType<any> }>;

/** Drawn above the screens, whichever is shown. */
type PartName = 'AwardsOverlay' | 'CongratsOverlay' | 'DetachVideoPlayer';

/** What a feature adds to the app: its screens by route name, its dialogs by kind. */
export interface Feature {
  screens?: Partial<Record<RouteName, Part>>;
  dialogs?: Partial<Record<ModalKind, Part>>;
  parts?: Partial<Record<PartName, Part>>;
}

// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Registry<K extends PropertyKey> = Partial<Record<K, ComponentType<any>>>;

export const screens: Registry<RouteName> = {};
export const dialogs: Registry<ModalKind> = {};
export const parts: Registry<PartName> = {};

export function registerFeatures(features: readonly Feature[]): void {
  for (const feature of features) {
    for (const [route, load] of Object.entries(feature.screens ?? {}))
      screens[route as RouteName] = deferred(load);
    for (const [kind, load] of Object.entries(feature.dialogs ?? {}))
      dialogs[Number(kind) as ModalKind] = deferred(load);
    for (const [name, load] of Object.entries(feature.parts ?? {}))
      parts[name as PartName] = deferred(load);
  }
}
