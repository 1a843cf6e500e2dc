/** Rules that bring the app's font into a page of its own. Web views find the system's faces. */
export const loadPageFont = async (): Promise<string> => '';
