/**
 * Adds the data of the editOrDelete dialog to the shared ModalData, so that show and DataOf know
 * its type.
 */
declare module '@/core/modal/kinds' {
  interface ModalData {
    editOrDelete: { changeFunc: () => void; deleteFunc: (text: string) => void };
  }
}

/**
 * Makes this a module, so that the declaration above extends the existing one instead of standing
 * for it.
 */
export {};
