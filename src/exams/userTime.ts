/** The exam servers want the device's wall clock, read as if it were UTC, in milliseconds. */
export const userTime = (now = new Date()): number =>
  now.getTime() - now.getTimezoneOffset() * 60_000;
