/** The order of the tabs, and what they are called in code. */
export const tabs = { content: 0, about: 1, other: 2 } as const;
