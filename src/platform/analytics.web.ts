/** What is viewed in a browser is told to no one. */
export function logViewItem(_item: Record<string, string>): void {}
