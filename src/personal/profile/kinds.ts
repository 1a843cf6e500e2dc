import type { CurrentUserRecord } from '@/net/records';

declare module '@/core/modal/kinds' {
  interface ModalData {
    profilePhoto: {
      /** Whether the user is being loaded again. */
      func0: (isLoading: boolean) => void;
      func1: (loaded: { profile: CurrentUserRecord; loading: false }) => void;
    };
  }
}
