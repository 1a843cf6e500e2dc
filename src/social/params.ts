interface GroupParams {
  socialgroupId: number;
  /** As whoever opened the group knew it. */
  title?: string;
  /** Its members get the menu of the group. */
  showThreeDotIcon?: boolean;
  /** The back key goes one step back instead of to the list of groups. */
  fromPush?: boolean;
  /** The back key does nothing: the group was opened from outside the groups' tab. */
  closeHardwareBackPress?: boolean;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    SocialgroupContent: GroupParams;
  }
}

export {};
