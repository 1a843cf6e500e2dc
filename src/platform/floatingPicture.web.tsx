import type { ReactNode } from 'react';

/** In a browser the floating window is all there is, and its videos show themselves. */
export const FloatingPicture = ({ children }: { children: ReactNode }) => children;
