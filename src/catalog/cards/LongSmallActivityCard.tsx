/*
 * Draws an activity as a narrow card with a short score badge in the corner and, beneath the
 * frame, a survey notice if the activity calls for one. The state label is worked out once and
 * used both for the tags and for the line under the title. A tap reports to the parent before the
 * activity opens.
 */
import { View } from 'react-native';
import { useLanguage } from '@/core/language';
import { CardTags } from '@/core/ui/CardTags';
import { ScoreBadge } from '@/core/ui/ScoreBadge';
import type { ActivityRecord } from '@/net/records';
import { openOwnActivity } from '../openObject';
import { activityTags, TimeLeft } from './parts/ActivityState';
import { CardFrame } from './parts/CardFrame';
import { CardTitle } from './parts/CardTitle';
import { SurveyNotice } from './parts/SurveyNotice';
import { hasNotice, useCardSizes } from './sizes';
import { stateLabel } from './stateLabel';

interface Props {
  item: ActivityRecord;
  onPressItem?: () => void;
  /** The list holds what is over. */
  expired?: boolean;
}

/** Stands two to a row. */
export function LongSmallActivityCard({ item, onPressItem, expired }: Props) {
  useLanguage();
  const { narrow } = useCardSizes();
  // Undefined when there is nothing to tell. Otherwise it holds either a `tag` or what `TimeLeft`
  // needs, hence the `in` check. It is still drawn below the title when `expired` drops the tags
  // above.
  const label = stateLabel(item);
  const press = () => {
    onPressItem?.();
    openOwnActivity(item);
  };
  return (
    <View style={{ width: narrow.width }}>
      <CardFrame
        picture={item.largeImageFileName}
        size={narrow}
        onPress={press}
        corner={<ScoreBadge item={item} isOnPicture isShort />}
      >
        {!expired && <CardTags tags={activityTags(item, label)} />}
        <CardTitle isSmall lines={3}>
          {item.title}
        </CardTitle>
        {label && ('tag' in label ? <CardTags tags={[label.tag]} /> : <TimeLeft {...label} />)}
      </CardFrame>
      {hasNotice(item) && <SurveyNotice />}
    </View>
  );
}
