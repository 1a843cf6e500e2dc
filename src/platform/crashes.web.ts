/** A browser's crashes are not collected. */
export function setCrashAttribute(_name: string, _value: string): void {}
