import { dialogs } from '../feature';
import type { Appearance, Dialog } from './dialog';
import { modals, type ModalKind, type ModalName } from './kinds';

const names = Object.keys(modals) as ModalName[];

/** Nothing for a number that no dialog has. */
export function dialogOf(kind?: ModalKind | null): Dialog<object> | undefined {
  const name = names.find((each) => modals[each] === kind);
  return name && (dialogs[name] as Dialog<object> | undefined);
}

export function appearanceOf(
  kind?: ModalKind | null,
  data?: { backDropOpacity?: number } | null,
): Appearance {
  const { backdropOpacity = 0.5, frame = 'standard', locked = false } = dialogOf(kind) ?? {};
  return { backdropOpacity: data?.backDropOpacity || backdropOpacity, frame, locked };
}
