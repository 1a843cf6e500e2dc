/*
 * Draws a row for either a suggested object or the user's own activity, and `progress` tells
 * which. Own activities show score and progress, the others their facts. A tap is logged first and
 * then takes one of two ways: an own activity opens directly, while another object opens through
 * the shared routing, extended with where it was suggested and the screen it was tapped on.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { unitType } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { hasUserStarted } from '@/core/rules';
import { ProgressBar } from '@/core/ui/ProgressBar';
import { ScoreBadge } from '@/core/ui/ScoreBadge';
import type { ActivityRecord, ObjectListItem } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { keyOfItem } from '../lists/keyOfItem';
import { openObject, openOwnActivity } from '../openObject';
import { routings } from '../routing';
import { clickLogOf, type CardPlace } from './clickLog';
import { CardRow } from './parts/CardRow';
import { ObjectFacts } from './parts/ObjectFacts';
import { progressColors } from './progressColors';

interface CommonProps extends CardPlace {
  /** Leaves out the tag that says "Course". */
  closeEducationTag?: boolean;
  /** The small picture. */
  useImageFileName?: boolean;
  /** Without the margins at the sides. */
  itemForCongrats?: boolean;
  itemPressDisabled?: boolean;
  /**
   * Where the items were suggested, as `whereASimilarEducationalSuggestionsIsMade` counts; the
   * server learns of the click.
   */
  suggestionPlace?: number;
  /**
   * Gets the activity's own `id` with `progress`, and otherwise the key that `keyOfItem` gives.
   */
  setPressedItemId?: (id: number) => void;
}

/**
 * `progress` is the discriminant: testing it on the props tells TypeScript which kind of item they
 * hold.
 */
type Props = CommonProps &
  (
    | { item: ObjectListItem; progress?: false }
    /** The user's own activity, with how far they have come. */
    | { item: ActivityRecord; progress: true }
  );

function press(props: Props): void {
  const { item, fromScreen, suggestionPlace } = props;
  sendClickUserLog(clickLogOf(item, props));
  // From here on `props.item` is used, because the check narrows it, while the `item` taken out
  // above keeps the type of both kinds.
  if (props.progress) {
    props.setPressedItemId?.(props.item.id);
    openOwnActivity(props.item);
  } else {
    // Handed to `openObject` instead of being called here, unlike the own activity above, whose id
    // is reported straight away.
    const onOpen = () => props.setPressedItemId?.(keyOfItem(props.item));
    const more = { suggestionPlace, onOpen, listParams: { fromScreen } };
    // `more` is spread last, so its fields win over those of the same name in the shared routing.
    openObject(props.item, { ...routings.recommendedItem, ...more });
  }
}

/** A row for something that the user could do next. */
export const RecommendedItemCard = memo(function RecommendedItemCard(props: Props) {
  const { item, itemForCongrats, itemPressDisabled, useImageFileName } = props;
  useLanguage();
  // An item without a `unitType` doesn't count as a task. A task's row is disabled whatever
  // `itemPressDisabled` says.
  const isTask = 'unitType' in item && item.unitType === unitType.task;
  return (
    <CardRow
      picture={useImageFileName ? item.imageFileName : item.largeImageFileName}
      title={item.title}
      disabled={itemPressDisabled || isTask}
      isWide={itemForCongrats}
      onPress={() => press(props)}
    >
      {props.progress ? (
        <Reached activity={props.item} />
      ) : (
        <ObjectFacts item={props.item} closeEducationTag={props.closeEducationTag} />
      )}
    </CardRow>
  );
});

/**
 * A started activity without a percentage gets a bar at 0; one that isn't started gets no bar,
 * just the badge.
 */
function Reached({ activity }: { activity: ActivityRecord }) {
  return (
    <>
      <View style={styles.score}>
        <ScoreBadge item={activity} />
      </View>
      {hasUserStarted(activity.completionStatus) && (
        <ProgressBar
          colors={progressColors(activity)}
          percentage={activity.completionPercentage ?? 0}
        />
      )}
    </>
  );
}

/**
 * In a row the badge takes the width of its content, where a column would by default stretch it.
 */
const styles = StyleSheet.create({
  score: { flexDirection: 'row' },
});
