/*
 * Draws a suggested object as a row with its picture, title and facts. A tap calls the parent and
 * then opens the object with the routing for suggestions. Tasks are shown like the rest, but their
 * row is disabled.
 */
import { unitType } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import type { ObjectListItem } from '@/net/records';
import { openObject } from '../openObject';
import { routings } from '../routing';
import { CardRow } from './parts/CardRow';
import { ObjectFacts } from './parts/ObjectFacts';

interface Props {
  item: ObjectListItem;
  /** Called before anything opens. */
  onPress?: () => void;
}

/** A row for something that the server suggests. */
export function SuggestionCard({ item, onPress }: Props) {
  useLanguage();
  const open = () => {
    onPress?.();
    openObject(item, routings.suggestion);
  };
  return (
    <CardRow
      picture={item.largeImageFileName}
      title={item.title}
      disabled={item.unitType === unitType.task}
      onPress={open}
    >
      <ObjectFacts item={item} />
    </CardRow>
  );
}
