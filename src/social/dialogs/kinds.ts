declare module '@/core/modal/kinds' {
  interface ModalData {
    25: { changeFunc: () => void; deleteFunc: (text: string) => void };
  }
}

export {};
