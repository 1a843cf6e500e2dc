/** Answers whether it is added. */
type AddLink = (address: string) => Promise<boolean>;

declare module '@/core/modal/kinds' {
  interface ModalData {
    addResource: { addFile: () => void; addLink: AddLink; hideFile?: boolean };
    addLink: { addLink: AddLink };
  }
}

/**
 * Keeps this a module, which `declare module` needs to extend the existing one.
 */
export {};
