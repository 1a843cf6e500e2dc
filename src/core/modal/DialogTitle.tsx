import { createContext, useContext } from 'react';
import type { TextProps } from 'react-native';
import { Text } from '../ui';

export const titleId = 'dialog-title';

/** Another dialog lies over this one. */
export const Covered = createContext(false);

/** The text that a dialog is read out by. */
export function DialogTitle(props: TextProps) {
  const id = useContext(Covered) ? undefined : titleId;
  return <Text id={id} accessibilityRole="header" {...props} />;
}
