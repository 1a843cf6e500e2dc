/*
 * Draws one found item as a card with its picture, title, duration, likes and tags, and opens it
 * on a tap. The opening is left to openResult, which gets a callback that logs the object's id
 * together with the row's place.
 */
import { memo } from 'react';
import { CardRow, DurationAndLikes } from '@/catalog';
import { searchListType, unitType } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { getPriorityTag } from '@/core/rules';
import { showNumberOfLikes } from '@/core/rules/switches';
import { useThemeColors } from '@/core/ui';
import { CardTags } from '@/core/ui/CardTags';
import type { SearchResultItem } from '@/net/records';
import { logResult } from './logTap';
import { openResult } from './openResult';

interface Props {
  item: SearchResultItem;
  /** Its place in the list. */
  index: number;
  /**
   * The result list sets this during a refresh, so that a row about to be replaced can't be
   * opened.
   */
  disabled: boolean;
}

/** Something that the search has found. Tasks are only seen: they open from their activity. */
export const SearchResultRow = memo(function SearchResultRow({ item, index, disabled }: Props) {
  // Memo skips renders caused by the parent while the props stay equal, so only hooks called in
  // here can make the row render again by themselves.
  useLanguage();
  const { transparentText } = useThemeColors();
  const { expectedDuration, expectedDurationDay, numberOfLikes, userHasLiked } = item;
  // An item with an empty Activities array can't be opened. One without that field can, because
  // undefined === 0 is false.
  return (
    <CardRow
      picture={item.imageFileName}
      title={item.title.trim()}
      disabled={disabled || item.unitType === unitType.task || item.Activities?.length === 0}
      onPress={() => openResult(item, (objectID) => logResult(objectID, index))}
    >
      <DurationAndLikes
        item={{ expectedDuration, expectedDurationDay, numberOfLikes, userHasLiked }}
        color={transparentText}
        hasLikes={showNumberOfLikes(item, true)}
      />
      <CardTags tags={getPriorityTag(item, [], searchListType, true)} />
    </CardRow>
  );
});
