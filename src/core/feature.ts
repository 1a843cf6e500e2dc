import { createElement, useSyncExternalStore, type ComponentType } from 'react';
import { createListeners } from './listeners';
import type { Dialog } from './modal/dialog';
import type { DataOf, ModalName } from './modal/kinds';
import type { RouteName } from './navigation/routes';

/**
 * What core draws at its place, whichever screen is shown, and the properties it hands over. A
 * feature that draws a part of another's adds its line as it does for a dialog.
 */
export interface PartProps {
  Login: { link?: object };
  Screens: object;
  AwardsOverlay: object;
  CongratsOverlay: object;
  ContentView: object;
  DetachedVideo: object;
  SilentReCaptcha: object;
}

/** Screens have no properties: `useParams` reads what they were opened with. */
type Screens = Record<RouteName, ComponentType>;
export type Dialogs = { [Name in ModalName]?: Dialog<DataOf<Name>> };
type Parts = { [Name in keyof PartProps]?: ComponentType<PartProps[Name]> };

/** What a feature adds to the app: its screens by route name, its dialogs by their names. */
export interface Feature {
  screens?: Partial<Screens>;
  dialogs?: Dialogs;
  parts?: Parts;
}

/** Whole once the features are there; nothing that reads it is drawn before. */
export const screens = {} as Screens;
export const dialogs: Dialogs = {};
const parts: Parts = {};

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

/** What a feature has for this place; nothing until the features are there. */
export const usePart = (name: keyof PartProps): ComponentType | undefined =>
  useSyncExternalStore(subscribe, () => parts[name]) as ComponentType | undefined;

export function Part<Name extends keyof PartProps>({
  name,
  ...properties
}: { name: Name } & PartProps[Name]) {
  const part = usePart(name);
  return part ? createElement(part, properties) : null;
}
