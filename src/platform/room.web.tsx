import type { ReactNode } from 'react';

/** A browser keeps its own buttons and the keyboard off the page. */
export const SystemRoom = ({ children }: { children: ReactNode }) => children;
export const KeyboardRoom = SystemRoom;
