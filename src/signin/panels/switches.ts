/** Servers send a flag as 1, "1" or true. */
export const isOn = (value: unknown): boolean => Number(value) === 1;
