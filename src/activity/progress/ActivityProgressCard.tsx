/*
 * Draws the card with an activity's likes, score and progress, each part only when it applies. The
 * card decides which parts are there, and they all work from the same activity record. progressOf
 * turns that record into a message, colours and flags; a press on the progress part opens the
 * criteria dialog with the loaded rules and those flags.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { areActivityLikesOpen } from '@/core/rules/switches';
import { store } from '@/core/store';
import { Colors, designWidth, Touchable } from '@/core/ui';
import { LikeButton } from '@/core/ui/LikeButton';
import { ProgressBar } from '@/core/ui/ProgressBar';
import { ScoreBadge } from '@/core/ui/ScoreBadge';
import type { CompletionRules } from '@/net/activities';
import type { ActivityRecord } from '@/net/records';
import { progressOf } from './progressTexts';
import { ProgressMessage } from './ProgressMessage';
import { useLike } from './useLike';

interface Props {
  activity: ActivityRecord;
  /** The completion and success rules, once they are loaded. */
  completionBarProperty: CompletionRules | null;
}

/** The strip below the slot: likes, score and progress. */
export function ActivityProgressCard({ activity, completionBarProperty }: Props) {
  // Passed as an initialiser, so the switch is read once on mount and the likes don't come or go
  // while the card is up.
  const [likeable] = useState(areActivityLikesOpen);
  const hasScore = activity.score != null;
  // Only an explicit false hides the progress; a record that leaves isRegistered out still shows
  // it.
  const hasProgress = activity.isRegistered !== false;
  // Without this an empty card would still take up its vertical padding, 12 above and 12 below.
  if (!likeable && !hasScore && !hasProgress) return null;
  return (
    <View style={styles.card}>
      {(likeable || hasScore) && (
        <View style={styles.line}>
          {likeable ? <Likes activity={activity} /> : <View />}
          <ScoreBadge item={activity} />
        </View>
      )}
      {hasProgress && <ProgressPart activity={activity} rules={completionBarProperty} />}
    </View>
  );
}

/**
 * A component of its own because useLike is a hook: the card can leave the likes out without
 * changing the order of its own hooks.
 */
function Likes({ activity }: { activity: ActivityRecord }) {
  const { likes } = useLanguage();
  const { userHasLiked: isLiked = false, likeCount = 0 } = activity;
  const text = `${likeCount} ${likes}`;
  return <LikeButton isLiked={isLiked} label={text} text={text} onPress={useLike(activity)} />;
}

function ProgressPart({
  activity,
  rules,
}: {
  activity: ActivityRecord;
  rules: CompletionRules | null;
}) {
  const progress = progressOf(activity);
  const { isActivityExpired, isFailed } = progress;
  // Until the rules are loaded there is nothing to show, and the touch is disabled as well. The
  // two flags come after the spread, so they would win over rules of the same name.
  const showCriteria = () =>
    rules &&
    store.dispatch(show(modals.completionCriteria, { ...rules, isActivityExpired, isFailed }));
  return (
    <Touchable disabled={!rules} onPress={showCriteria} style={styles.progress}>
      <View style={styles.messageLine}>
        <ProgressMessage {...progress} />
        <Image
          source={require('@assets/images/infoIcon.png')}
          tintColor={Colors.primaryGray}
          style={styles.info}
        />
      </View>
      <ProgressBar colors={progress.bar} percentage={activity.completionPercentage ?? 0} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, paddingHorizontal: designWidth / 18, paddingVertical: 12 },
  line: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  progress: { gap: 7 },
  messageLine: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  info: { height: 14, width: 14 },
});
