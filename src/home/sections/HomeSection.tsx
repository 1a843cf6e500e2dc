/*
 * Turns one section of the home screen into a carousel of announcements or a titled strip of
 * cards. The section passes through a boundary that can reload it alone, then its type picks the
 * component, and for cards also the title, the pairing and the text that leads to the rest.
 * Presses on cards, on announcements and on that text all leave through the same `onPress`.
 */
import { memo, useMemo } from 'react';
import { editionConfig } from '@/core/edition';
import { MainScreenListType } from '@/core/enumerations';
import { useLanguage, type LanguageKey } from '@/core/language';
import { PartBoundary } from '@/core/ui/PartBoundary';
import type { ObjectListItem, ObjectListRecord, ShowcaseAnnouncement } from '@/net/records';
import { recommendationView } from '@/net/suggestions';
import { HomeCard, useStripHeight, type HomeItem, type HomeListType } from '@/catalog';
import type { PressedItemInfo } from '../pressedItem';
import { reloadSection } from '../refreshSections';
import type { Section } from './sectionRules';
import { HorizontalListSection } from './HorizontalListSection';
import { openAll } from './openAll';
import { ShowcaseCarousel } from './ShowcaseCarousel';

interface Props {
  /**
   * The memo compares this by identity, so a section that hasn't changed should come as the same
   * object.
   */
  section: Section;
  /** Must stay the same, or every card is drawn again. */
  onPress: (info: PressedItemInfo) => void;
}

const { showcaseAnnouncements, continueWhereYouLeftOff, specialForYou, linksList } =
  MainScreenListType;
/**
 * Five items of these types take three positions, the last of them half empty.
 */
const pairs: readonly number[] = [
  MainScreenListType.pinnedLists,
  MainScreenListType.unpinnedLists,
  linksList,
];
/** The server's own lists bring their titles along. */
const titles: Partial<Record<number, LanguageKey>> = {
  [MainScreenListType.upcomingSessions]: 'myUpcomingSessions',
  [MainScreenListType.learningPaths]: 'myLearningPaths',
  [continueWhereYouLeftOff]: 'continueWhereIStay',
  [specialForYou]: 'suggestionsPerson',
  [linksList]: 'links',
};
/** Sessions have no further list, and the courses have a tab of their own. */
const moreTexts: Partial<Record<number, LanguageKey | null>> = {
  [MainScreenListType.upcomingSessions]: null,
  [continueWhereYouLeftOff]: 'viewAllMyCourses',
};

/** A link comes as a list of its own. */
const linksOf = (lists: ObjectListRecord[]) =>
  lists.flatMap(({ objectItems }) => objectItems.slice(0, 1));

/** Views of what was recommended are counted. */
function reportView(item: HomeItem): void {
  // Only the suggestions get here, which is why the cast holds. An item without a code is not
  // counted, and a failed request is dropped so that it leaves no unhandled rejection.
  const { recommendationCode } = item as ObjectListItem;
  if (recommendationCode) void recommendationView([recommendationCode]).catch(() => undefined);
}

/** One section of the home screen; what breaks it leaves the others alone. */
export const HomeSection = memo(function HomeSection(props: Props) {
  const { section } = props;
  return (
    <PartBoundary data={section.data} onRetry={() => void reloadSection(section)}>
      <SectionContent {...props} />
    </PartBoundary>
  );
});

function SectionContent({ section, onPress }: Props) {
  const { type, id, data } = section;
  // The branch picks a component instead of leaving early from one, because the hooks of
  // CardSection have to run in the same order on each drawing.
  if (type !== showcaseAnnouncements) return <CardSection section={section} onPress={onPress} />;
  return (
    <ShowcaseCarousel
      data={data as ShowcaseAnnouncement[]}
      onPressItem={() => onPress({ listType: type, listId: id })}
    />
  );
}

function CardSection({ section, onPress }: Props) {
  const { id, data } = section;
  const type = section.type as HomeListType;
  const language = useLanguage();
  const titleKey = titles[type];
  // A title from the table goes before the one that came with the section.
  const title = titleKey ? (language[titleKey] as string) : section.title;
  // linksOf builds a new array on each call. The memo keeps `items` the same object while the data
  // is the same, and HorizontalListSection tells a newly loaded list by just that.
  const items = useMemo(
    () => (type === linksList ? linksOf(data as ObjectListRecord[]) : data) as HomeItem[],
    [type, data],
  );
  // Null and a missing entry differ here: upcoming sessions have null and get no link, while a
  // type that isn't in the table falls back to 'seeAll'. A plain `??` would mix the two up.
  const moreKey = type in moreTexts ? moreTexts[type] : 'seeAll';
  // A list with exactly as many items as the limit has no link yet. For links the count is that of
  // the single links taken from their lists.
  const hasMore = moreKey && items.length > editionConfig.seeAllLimit;
  const height = useStripHeight(type, items);
  // The shown title goes along, so that the screen of the whole list has the same heading as the
  // section.
  const open = () => {
    onPress({ listType: type, listId: id, seeAllPressed: true });
    openAll({ ...section, title });
  };
  return (
    <HorizontalListSection
      title={title}
      items={items}
      hasPairs={pairs.includes(type)}
      hasLinks={type === linksList}
      height={height}
      more={hasMore ? { text: language[moreKey] as string, open } : undefined}
      getFocusedItem={type === specialForYou ? reportView : undefined}
      renderCard={(item, index) => (
        <HomeCard type={type} item={item} list={id} order={index} onPressItem={onPress} />
      )}
    />
  );
}
