/** Rules that bring the app's font into a page of its own. */
export interface PageFont {
  regular: string;
  /** Only for texts with something bold in them: the rules are long. */
  bold: string;
}

/** Web views find the system's faces. */
export const loadPageFont = async (): Promise<PageFont> => ({ regular: '', bold: '' });
