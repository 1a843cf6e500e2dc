type Run = () => void;
/** Answers whether it was delivered. */
type Complain = (id: number, text: string) => Promise<boolean>;

declare module '@/core/modal/kinds' {
  interface ModalData {
    /** What can be done with a post or comment; comments have no pin. */
    postActions: {
      id: number;
      /** Deletes it, edits it, complains about it, pins it, unpins it. */
      func: Run;
      func2: Run;
      func3: Complain;
      func4?: Run;
      func5?: Run;
      userCanEdit?: boolean;
      userCanDelete?: boolean;
      userCanComplain?: boolean;
      userCanPin?: boolean;
      userIsPinned?: boolean;
    };
    complaint: { func: Complain; id: number };
    deleteConfirm: { func: Run };
  }
}

export {};
