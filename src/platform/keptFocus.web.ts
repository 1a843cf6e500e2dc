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
