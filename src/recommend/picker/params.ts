export interface PickerParams {
  navigationHeaderTitle?: string;
  /** What the chosen ones are chosen for: one of the three. */
  forRecommend?: boolean;
  forRequestForEmployees?: boolean;
  forInviteToGroup?: boolean;
  /** What is recommended, where it isn't the content of a unit. */
  forSocialgroup?: boolean;
  forActivity?: boolean;
  /** Of what is recommended, or the id of the course that is requested. */
  objectID?: number;
  /** Whoever can't see this course isn't listed. */
  courseID?: number;
  groupID?: number;
  socialgroupObjectID?: number;
  idOfTheSocialGroupToBeProcessed?: number;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    Recommend: PickerParams;
  }
}
