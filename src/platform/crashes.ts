/** Crash reports are not collected yet; the attributes would tell them apart by company. */
export function setCrashAttribute(_name: string, _value: string): void {}
