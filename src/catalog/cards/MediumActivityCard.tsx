/*
 * Draws one of the user's activities as a picture card with its score, state, tags and title, and
 * a progress bar once the user has started. `success` goes on to `stateLabel`, which then leaves
 * out some labels: a sent activity that is still running reads "COMPLETED" elsewhere and gets no
 * label here. `expired` takes away the tags but not the label.
 */
import { View } from 'react-native';
import { useLanguage } from '@/core/language';
import { hasUserStarted } from '@/core/rules';
import { ProgressBar } from '@/core/ui/ProgressBar';
import { ScoreBadge } from '@/core/ui/ScoreBadge';
import type { ActivityRecord } from '@/net/records';
import { openOwnActivity } from '../openObject';
import { StateAndTags } from './parts/ActivityState';
import { CardFrame } from './parts/CardFrame';
import { CardTitle } from './parts/CardTitle';
import { SurveyNotice } from './parts/SurveyNotice';
import { progressColors } from './progressColors';
import { hasNotice, useCardSizes, type CardSize } from './sizes';
import { stateLabel } from './stateLabel';

interface Props {
  item: ActivityRecord;
  /**
   * Gets the activity, so one handler can serve a whole list; a handler that takes no argument
   * fits as well.
   */
  onPressItem: (item: ActivityRecord) => void;
  /** The list holds what the user is busy with. */
  success?: boolean;
  /** The list holds what is over. */
  expired?: boolean;
  /** Where it doesn't stand in a strip. */
  size?: CardSize;
}

/** An activity that the user takes part in. */
export function MediumActivityCard({ item, onPressItem, success, expired, size }: Props) {
  useLanguage();
  // The default size; a `size` from the parent goes before it.
  const { wide } = useCardSizes();
  const press = () => {
    onPressItem(item);
    openOwnActivity(item);
  };
  return (
    <View>
      <CardFrame
        picture={item.largeImageFileName}
        size={size ?? wide}
        onPress={press}
        corner={<ScoreBadge item={item} isOnPicture />}
      >
        <StateAndTags activity={item} label={stateLabel(item, success)} hasTags={!expired} />
        <CardTitle lines={2}>{item.title}</CardTitle>
        {hasUserStarted(item.completionStatus) && (
          <ProgressBar
            colors={progressColors(item)}
            percentage={item.completionPercentage ?? 0}
            color="white"
          />
        )}
      </CardFrame>
      {hasNotice(item) && <SurveyNotice />}
    </View>
  );
}
