import { createElement, useSyncExternalStore, type ComponentType } from 'react';
import { createListeners } from './listeners';
import type { ModalKind } from './modal/kinds';
import type { RouteName } from './navigation/routes';

/** Drawn by core at its place, whichever screen is shown. */
type PartName =
  'Login' | 'Screens' | 'SignIn' | 'AwardsOverlay' | 'CongratsOverlay' | 'DetachVideoPlayer';

// A component's properties are checked where its feature declares them.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Drawn = ComponentType<any>;
type Table<K extends PropertyKey> = Partial<Record<K, Drawn>>;

/** What a feature adds to the app: its screens by route name, its dialogs by kind. */
export interface Feature {
  screens?: Table<RouteName>;
  dialogs?: Table<ModalKind>;
  parts?: Table<PartName>;
}

export const screens: Table<RouteName> = {};
export const dialogs: Table<ModalKind> = {};
const parts: Table<PartName> = {};

const { subscribe, tell } = createListeners();

/**
 * The first page is drawn without the features: their code is fetched, all at once, while it is
 * looked at. The start of the app stays as quick as it is however many features it gets.
 */
export function registerFeatures(features: readonly Feature[]): void {
  for (const feature of features) {
    Object.assign(screens, feature.screens);
    Object.assign(dialogs, feature.dialogs);
    Object.assign(parts, feature.parts);
  }
  tell();
}

interface PartProps {
  name: PartName;
  [property: string]: unknown;
}

/** Draws what a feature has for this place; nothing until the features are there. */
export function Part({ name, ...properties }: PartProps) {
  const part = useSyncExternalStore(subscribe, () => parts[name]);
  return part ? createElement(part, properties) : null;
}
