import type { Badge, GamificationUser } from '@/net/gamification';

declare module '@/core/modal/kinds' {
  interface ModalData {
    badgeDetail: {
      item: Badge;
      /** It isn't earned yet. */
      blackFilter?: boolean;
    };
  }
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    Badges: {
      badges?: Badge[];
      user?: GamificationUser;
      /** 1 opens the badges that can still be earned. */
      fromEmpty?: 0 | 1;
    };
  }
}
