type AddLink = (address: string) => void;

declare module '@/core/modal/kinds' {
  interface ModalData {
    39: { addFile: () => void; addLink: AddLink; hideFile?: boolean };
    40: { addLink: AddLink };
  }
}

export {};
