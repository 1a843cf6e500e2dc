/** The storage of other sites is the browser's. */
export const SiteEraser = () => null;
