/*
 * Draws an offered object as a small picture card with its priority tags, a title of up to three
 * lines, and its duration and likes. The parent chooses which of the item's two pictures is used.
 * There is no fallback from one to the other here.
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
  /** Links have only a small picture. */
  useImageFileName?: boolean;
}

/** Something that a list of the home offers. */
export function SmallObjectCard({ item, onPressItem, useImageFileName }: Props) {
  useLanguage();
  const sizes = useCardSizes();
  const press = () => {
    // The parent hears of the tap before the object opens, so its report doesn't depend on what
    // opening does.
    onPressItem?.();
    openObject(item, routings.objectCard);
  };
  return (
    <CardFrame
      picture={useImageFileName ? item.imageFileName : item.largeImageFileName}
      size={sizes.small}
      onPress={press}
    >
      <CardTags tags={getPriorityTag(item)} />
      <CardTitle isSmall lines={3}>
        {item.title}
      </CardTitle>
      <DurationAndLikes item={item} color="white" />
    </CardFrame>
  );
}
