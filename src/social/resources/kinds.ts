type AddLink = (address: string) => void;

declare module '@/core/modal/kinds' {
  interface ModalData {
    addResource: { addFile: () => void; addLink: AddLink; hideFile?: boolean };
    addLink: { addLink: AddLink };
  }
}

export {};
