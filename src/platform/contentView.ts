/** How long the user was in the window of web content. */
export interface ContentViewTime {
  /** Milliseconds since 1970. */
  LeaveTime: number | string;
  /** Milliseconds, despite its name. */
  TotalSeconds: number | string;
}

/** The time since the last question; nothing when the window was not opened. */
export const getWebViewTimeLog = async (): Promise<ContentViewTime | null> => null;
