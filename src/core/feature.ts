import { createElement, Suspense, type ComponentType } from 'react';
import type { ModalKind } from './modal/kinds';
import type { RouteName } from './navigation/routes';
import { deferred } from './ui/deferred';

/** Drawn by core at its place, whichever screen is shown. */
type PartName =
  'SignedInScreens' | 'SignIn' | 'AwardsOverlay' | 'CongratsOverlay' | 'DetachVideoPlayer';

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

const registry: Required<Feature> = { screens: {}, dialogs: {}, parts: {} };

export function registerFeatures(features: readonly Feature[]): void {
  for (const { screens, dialogs, parts } of features) {
    Object.assign(registry.screens, screens);
    Object.assign(registry.dialogs, dialogs);
    Object.assign(registry.parts, parts);
  }
}

let fetchFeatures = async (): Promise<unknown> => undefined;

/**
 * The first page is drawn without the features: their code is fetched, all at once, while it is
 * looked at. The start of the app stays as quick as it is however many features it gets.
 */
export function setFeatureSource(source: () => Promise<unknown>): void {
  fetchFeatures = source;
}

const Nothing = () => null;
const awaited = new Map<string, Drawn>();

/** What a feature has registered; before that, a component that waits for it. */
function find(table: keyof Feature, name: RouteName | ModalKind | PartName, missing: Drawn): Drawn {
  const look = () => (registry[table] as Table<typeof name>)[name];
  const key = `${table} ${name}`;
  // Whoever began to wait goes on with the same component: another one would start afresh.
  const found = awaited.get(key) ?? look();
  if (found) return found;
  const waiting = deferred(async () => {
    await fetchFeatures();
    return { default: look() ?? missing };
  });
  awaited.set(key, waiting);
  return waiting;
}

export const screenOf = (name: RouteName, missing: Drawn = Nothing): Drawn =>
  find('screens', name, missing);
export const dialogOf = (kind: ModalKind, missing: Drawn): Drawn => find('dialogs', kind, missing);

/** Draws what a feature has for this place; nothing until the features are there. */
export const Part = ({ name, ...properties }: { name: PartName; [property: string]: unknown }) =>
  createElement(Suspense, null, createElement(find('parts', name, Nothing), properties));
