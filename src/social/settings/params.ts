import type { SocialgroupDetail } from '@/net/records';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    CreateSocialgroup: {
      isNew: boolean;
      /** The group to change. */
      socialgroupDetail?: SocialgroupDetail;
      /** Leads on after the change. */
      refreshForUpdateGroup?: () => void;
    };
  }
}
