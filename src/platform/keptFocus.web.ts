/** A browser has forgotten it by the time that a page tells of being covered. */
let last: HTMLElement | undefined;
addEventListener('focusin', ({ target }) => {
  if (target instanceof HTMLElement) last = target;
});

/** For a page that is being covered: gives what had the focus its focus back. */
export function takeFocused(): (() => void) | undefined {
  const focused = last;
  // A field would bring up the keyboard.
  if (!focused || focused.matches('input, textarea, [contenteditable]')) return undefined;
  return () => {
    const isFree = !document.activeElement || document.activeElement === document.body;
    if (isFree && focused.isConnected) focused.focus({ preventScroll: true });
  };
}

const focusable = 'button, input, textarea, a[href], [contenteditable], [tabindex="0"]';

/** For what opens above something else in the same window: its first control takes the focus. */
export function focusInside(view: unknown): void {
  if (!(view instanceof HTMLElement) || view.contains(document.activeElement)) return;
  view.querySelector<HTMLElement>(focusable)?.focus({ preventScroll: true });
}
