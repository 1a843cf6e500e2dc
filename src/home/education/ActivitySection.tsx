/*
 * Shows a list of activities as a horizontal strip and, when the list is long enough, a link to
 * all of it. The caller supplies the records and what a press does; the flags choose the kind of
 * card and are passed on to the ActivityList screen.
 */
import {
  activityStripHeight,
  LongSmallActivityCard,
  MediumActivityCard,
  useCardSizes,
} from '@/catalog';
import { editionConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import type { ActivityRecord } from '@/net/records';
import { HorizontalListSection } from '../sections/HorizontalListSection';

interface Props {
  title: string;
  activities: readonly ActivityRecord[];
  /** One of the user's own lists, or the id of a featured one. */
  listType: number;
  /**
   * Tells that listType is the id of a featured list; the ActivityList screen receives it as
   * isDynamic.
   */
  isFeatured?: boolean;
  isOngoing?: boolean;
  isExpired?: boolean;
  isPast?: boolean;
  onPressItem: (item: ActivityRecord, index: number) => void;
  /** The same from the whole list. */
  onPressInAll?: (item: ActivityRecord, index: number) => void;
  onSeeAll?: () => void;
}

/** The beginning of a list of activities, with the way to the rest. */
export function ActivitySection(props: Props) {
  const { title, activities, isPast = false, isOngoing, isExpired, onPressItem } = props;
  const { seeAll } = useLanguage();
  const { narrow, wide } = useCardSizes();
  // The caller's onSeeAll runs before the navigation starts. The full list gets onPressInAll, or
  // the handler of the strip when there is none.
  const open = () => {
    props.onSeeAll?.();
    void NavigationService.navigate('ActivityList', {
      screenTitle: title,
      listType: props.listType,
      isFilter: true,
      isDynamic: props.isFeatured,
      success: isOngoing || props.isFeatured,
      expired: isExpired,
      seeAllSortIsClosed: isPast,
      onPressItem: props.onPressInAll ?? onPressItem,
    });
  };
  // The link appears only above the limit: if that were 10, a list of 10 would have none and a
  // list of 11 would. Past activities use narrow cards in pairs, others the wide card, and the
  // height must be computed from the same size.
  return (
    <HorizontalListSection
      title={title}
      items={activities}
      hasPairs={isPast}
      height={activityStripHeight(isPast ? narrow : wide, activities)}
      more={activities.length > editionConfig.seeAllLimit ? { text: seeAll, open } : undefined}
      renderCard={(item, index) => {
        const press = () => onPressItem(item, index);
        return isPast ? (
          <LongSmallActivityCard item={item} expired={isExpired} onPressItem={press} />
        ) : (
          <MediumActivityCard item={item} success={isOngoing} onPressItem={press} />
        );
      }}
    />
  );
}
