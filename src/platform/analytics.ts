/** No analytics service is part of the app yet: what is viewed leaves the device with no one. */
export function logViewItem(_item: Record<string, string>): void {}
