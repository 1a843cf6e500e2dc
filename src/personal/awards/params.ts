import type { Badge, GamificationUser } from '@/net/gamification';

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
