/** A browser scrolls to the line that is being written by itself. */
export const useKeyboardInsets = () => ({});
