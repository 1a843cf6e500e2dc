import type { TextInput, View } from 'react-native';

const asField = (field: unknown) => field as HTMLTextAreaElement;

export const putCaretAtEnd = (field: TextInput, text: string): void =>
  asField(field).setSelectionRange(text.length, text.length);

const refused = ['copy', 'cut', 'paste', 'dragstart', 'drop', 'contextmenu'];
const refuse = (event: Event) => event.preventDefault();

function unselect({ target }: Event): void {
  const field = asField(target);
  const end = field.selectionEnd;
  if (field.selectionStart !== end) field.setSelectionRange(end, end);
}

/** A press on the view itself, not on what it holds, would take the focus from its field. */
function keepFocus(event: Event): void {
  if (event.target === event.currentTarget) event.preventDefault();
}

/** For the `ref` of a view: nothing inside can be selected, taken along or brought in. */
export function preventCopying(view: View | null): void {
  const element = view as unknown as HTMLElement | null;
  if (!element) return;
  for (const name of refused) element.addEventListener(name, refuse);
  element.addEventListener('select', unselect);
  element.addEventListener('mousedown', keepFocus);
  element.style.userSelect = 'none';
}

/** The style of a field that grows with its text. */
export const growing = { fieldSizing: 'content' };
