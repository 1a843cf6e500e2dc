import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { suggestionListType, unitType } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { getPriorityTag, hasUserStarted, TagTypes, type ExtraTag } from '@/core/rules';
import {
  actuatedNormalize,
  designWidth,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { CardTags } from '@/core/ui/CardTags';
import { ProgressBar } from '@/core/ui/ProgressBar';
import { ScoreBadge } from '@/core/ui/ScoreBadge';
import type { ActivityRecord, ObjectListItem } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { openObject, openOwnActivity } from '../openObject';
import { routings } from '../routing';
import { clickLogOf, type CardPlace } from './clickLog';
import { CardPicture } from './parts/CardPicture';
import { DurationAndLikes } from './parts/DurationAndLikes';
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
  /** Something is about to open. */
  interestFunc?: () => void;
  setPressedItemId?: (id: number) => void;
}

type Props = CommonProps &
  (
    | { item: ObjectListItem; progress?: false }
    /** The user's own activity, with how far they have come. */
    | { item: ActivityRecord; progress: true }
  );

function press(props: Props): void {
  const { item, fromScreen, suggestionPlace } = props;
  sendClickUserLog(clickLogOf(item, props));
  const onOpen = () => {
    props.interestFunc?.();
    props.setPressedItemId?.(item.id);
  };
  if (props.progress) {
    onOpen();
    openOwnActivity(props.item);
  } else {
    const more = { suggestionPlace, onOpen, listParams: { fromScreen } };
    openObject(props.item, { ...routings.recommendedItem, ...more });
  }
}

/** A row for something that the user could do next. */
export const RecommendedItemCard = memo(function RecommendedItemCard(props: Props) {
  const { item, itemForCongrats, itemPressDisabled, useImageFileName } = props;
  useLanguage();
  const { primaryTextColor } = useThemeColors();
  const isTask = 'unitType' in item && item.unitType === unitType.task;
  return (
    <Touchable
      disabled={itemPressDisabled || isTask}
      onPress={() => press(props)}
      style={[styles.row, !itemForCongrats && styles.margins]}
    >
      <View style={styles.picture}>
        <CardPicture path={useImageFileName ? item.imageFileName : item.largeImageFileName} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.title, { color: primaryTextColor }]}>
          {item.title}
        </Text>
        {props.progress ? (
          <Reached activity={props.item} />
        ) : (
          <Facts item={props.item} closeEducationTag={props.closeEducationTag} />
        )}
      </View>
    </Touchable>
  );
});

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

const courseTag: ExtraTag = { tagType: TagTypes.tip, texts: [suggestionListType.activity] };

function Facts({ item, closeEducationTag }: { item: ObjectListItem; closeEducationTag?: boolean }) {
  const { thirdGray } = useThemeColors();
  return (
    <>
      <DurationAndLikes item={item} color={thirdGray} />
      <CardTags tags={getPriorityTag(item, closeEducationTag ? [courseTag] : [])} />
    </>
  );
}

const side = Math.round(designWidth * 0.165);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 14, paddingVertical: 8 },
  margins: { marginHorizontal: '5%' },
  picture: { borderRadius: 10, height: side, overflow: 'hidden', width: side },
  texts: { flex: 1, gap: 6 },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
  score: { flexDirection: 'row' },
});
