import { memo } from 'react';
import { MainScreenListType, suggestionListType } from '@/core/enumerations';
import type {
  ActivityRecord,
  LearningPathSummary,
  ObjectListItem,
  UpcomingSessionEntry,
} from '@/net/records';
import type { HomeItem, HomeListType } from './homeItems';
import { LargeSuggestionCard } from './LargeSuggestionCard';
import { LearningPathCard } from './LearningPathCard';
import { pathOfItem } from './learningPath';
import { MediumActivityCard } from './MediumActivityCard';
import { SessionCard } from './SessionCard';
import { SmallObjectCard } from './SmallObjectCard';

interface PressedItem {
  listType: HomeListType;
  listId: number;
  /** The activity, course, path or whatever else the card opens; a link has none. */
  contentId?: number;
  activeItem: HomeItem;
  index: number;
}

interface Props {
  type: HomeListType;
  /** Of the kind that the section's type holds; of a link's list its first item. */
  item: HomeItem;
  /** The section's id. */
  list: number;
  /** The item's place in its section. */
  order: number;
  /** Called before the card opens its target. Must stay the same, or every card is drawn again. */
  onPressItem?: (pressed: PressedItem) => void;
}

/** The card that a section of the home draws for one of its items. */
export const HomeCard = memo(function HomeCard({ type, item, list, order, onPressItem }: Props) {
  const report = (contentId?: number) => () =>
    onPressItem?.({ listType: type, listId: list, contentId, activeItem: item, index: order });

  switch (type) {
    case MainScreenListType.continueWhereYouLeftOff: {
      const activity = item as ActivityRecord;
      return <MediumActivityCard item={activity} onPressItem={report(activity.id)} />;
    }
    case MainScreenListType.upcomingSessions: {
      const session = item as UpcomingSessionEntry;
      return <SessionCard item={session} onPressItem={report(session.ActivityID)} />;
    }
    case MainScreenListType.learningPaths: {
      const path = item as LearningPathSummary;
      return <LearningPathCard item={path} onPressItem={report(path.ID)} />;
    }
    default: {
      const object = item as ObjectListItem;
      const isLink = type === MainScreenListType.linksList;
      const onPress = report(isLink ? undefined : object.referenceID);
      if (type === MainScreenListType.specialForYou)
        return <LargeSuggestionCard item={object} onPressItem={onPress} />;
      if (object.objectType === suggestionListType.learningPath)
        return <LearningPathCard item={pathOfItem(object)} isSmallCard onPressItem={onPress} />;
      return <SmallObjectCard item={object} useImageFileName={isLink} onPressItem={onPress} />;
    }
  }
});
