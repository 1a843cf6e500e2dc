import type { LoginStatus } from '../panels/loginStatus';

/** Where the login screen can be led. */
export interface LoginView {
  setPage: (page: 'boarding' | 'login') => void;
  /** The panel that stands behind the login button. */
  setStartStatus: (status: LoginStatus) => void;
  setLoading: (loading: boolean) => void;
  /** The company's own sign-in page takes the screen. */
  setIsInCompanyLogin: (isOpen: boolean) => void;
}

/** What the link that opened the screen carried. */
export interface LinkParameters {
  token?: string;
  companyCode?: string;
  activityID?: string;
  groupID?: string;
  tab?: string;
  course?: string;
  learningPathID?: string;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    Login: LinkParameters;
  }
}
