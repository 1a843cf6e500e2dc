import type { ReactNode } from 'react';
import { useLanguage } from '../language';
import { DialogButton } from './DialogButton';
import { DialogCard } from './DialogCard';
import { runThenHide } from './runThenHide';

export interface MenuEntry {
  label: string;
  /** Leaves the dialog open: `runThenHide` closes it. */
  onPress: () => unknown;
  disabled?: boolean;
  /** Stands after the label. */
  icon?: ReactNode;
}

interface Props {
  /** Those that aren't offered are left out. */
  entries: readonly (MenuEntry | false | null | undefined)[];
}

/** The dialog of all menus: a button for each thing that can be done, and Cancel. */
export function MenuDialog({ entries }: Props) {
  const { cancel } = useLanguage();
  const buttons = entries.map(
    (entry) =>
      entry && (
        <DialogButton
          key={entry.label}
          {...entry}
          look="outlined"
          onPress={() => void entry.onPress()}
        />
      ),
  );
  return (
    <DialogCard
      buttons={
        <>
          {buttons}
          <DialogButton label={cancel} look="plain" onPress={() => runThenHide()} />
        </>
      }
    />
  );
}
