/*
 * Draws a suggested object as a large picture card with its priority tags, a title of up to two
 * lines, and its duration and likes. A tap runs the parent's callback and then opens the object
 * with the routing meant for large suggestions.
 */
import { useLanguage } from '@/core/language';
import { getPriorityTag } from '@/core/rules';
import { CardTags } from '@/core/ui/CardTags';
import type { ObjectListItem } from '@/net/records';
import { openObject } from '../openObject';
import { routings } from '../routing';
import { CardFrame } from './parts/CardFrame';
import { CardTitle } from './parts/CardTitle';
import { DurationAndLikes } from './parts/DurationAndLikes';
import { useCardSizes } from './sizes';

interface Props {
  item: ObjectListItem;
  onPressItem?: () => void;
}

export function LargeSuggestionCard({ item, onPressItem }: Props) {
  useLanguage();
  const sizes = useCardSizes();
  const press = () => {
    // Comes first, so that the parent has its report before the object opens.
    onPressItem?.();
    openObject(item, routings.largeSuggestion);
  };
  return (
    <CardFrame picture={item.largeImageFileName} size={sizes.large} onPress={press}>
      <CardTags tags={getPriorityTag(item)} />
      <CardTitle lines={2}>{item.title}</CardTitle>
      <DurationAndLikes item={item} color="white" isSpread />
    </CardFrame>
  );
}
