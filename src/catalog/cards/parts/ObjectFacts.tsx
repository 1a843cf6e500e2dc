/*
 * Puts the time and likes of an item on one line and its tags below, in the theme's color for
 * faint text.
 */
import { suggestionListType } from '@/core/enumerations';
import { getPriorityTag, TagTypes, type ExtraTag } from '@/core/rules';
import { useThemeColors } from '@/core/ui';
import { CardTags } from '@/core/ui/CardTags';
import type { ObjectListItem } from '@/net/records';
import { DurationAndLikes } from './DurationAndLikes';

/**
 * Handed to getPriorityTag only when closeEducationTag is set; otherwise that gets an empty list.
 */
const courseTag: ExtraTag = { tagType: TagTypes.tip, texts: [suggestionListType.activity] };

interface Props {
  item: ObjectListItem;
  /** Leaves out the tag that says "Course". */
  closeEducationTag?: boolean;
  /**
   * When left undefined, DurationAndLikes decides by the item.
   */
  hasLikes?: boolean;
}

/** What a row says of an item below its title. */
export function ObjectFacts({ item, closeEducationTag, hasLikes }: Props) {
  const { transparentText } = useThemeColors();
  return (
    <>
      <DurationAndLikes item={item} color={transparentText} hasLikes={hasLikes} />
      <CardTags tags={getPriorityTag(item, closeEducationTag ? [courseTag] : [])} />
    </>
  );
}
