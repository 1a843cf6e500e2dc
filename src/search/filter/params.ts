declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** The text that is looked for; empty while everything is listed. */
    SearchFilter: { keyword?: string };
    SearchSort: { keyword?: string };
  }
}

export {};
