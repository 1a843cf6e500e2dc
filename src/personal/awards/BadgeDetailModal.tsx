/*
 * Shows one badge in a dialog: its picture, title, progress and description, then a row for each
 * of its causes. The dialog's data is typed here under `badgeDetail`, and tiles elsewhere open it
 * by dispatching `show` with that kind. `blackFilter` governs two things at once, the lock on the
 * picture and whether the LinkedIn button may appear.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { openOutside } from '@/core/links/openOutside';
import { DialogCard, DialogTitle, type DataOf } from '@/core/modal';
import { areBadgesForLinkedin } from '@/core/rules/switches';
import { useSwitch } from '@/core/rules/useSwitch';
import { actuatedNormalize, Colors, designWidth, fontFamily, Text, Touchable } from '@/core/ui';
import type { BadgeCause, Badge } from '@/net/gamification';
import { BadgePicture } from './BadgePicture';
import { BadgeProgress } from './BadgeProgress';
import { Sums } from './Sums';

/**
 * Merges an entry into the `ModalData` interface of the modal module, which is what
 * `DataOf<'badgeDetail'>` looks up. It exists for the type checker and adds nothing at run time.
 */
declare module '@/core/modal/kinds' {
  interface ModalData {
    badgeDetail: {
      item: Badge;
      /** It isn't earned yet. */
      blackFilter?: boolean;
    };
  }
}

/** What a badge is given for, and how far the user has come. */
export default function BadgeDetailModal({ data }: { data: DataOf<'badgeDetail'> }) {
  // A caller may leave `blackFilter` out, as the grid of earned badges does; undefined then means
  // earned.
  const { item, blackFilter } = data;
  const { linkedinUrl } = item;
  // The hook stands first, so it runs on each render. Behind `!blackFilter &&` it would be skipped
  // for locked badges, which React's rules for hooks forbid.
  const isForLinkedin = useSwitch(areBadgesForLinkedin) && !blackFilter;
  // The button needs the switch, an earned badge and an address together. `Boolean` around the
  // description keeps an empty text from becoming a bare child of the `View`, where React Native
  // accepts no text.
  return (
    <DialogCard
      buttons={isForLinkedin && linkedinUrl ? <LinkedinButton address={linkedinUrl} /> : null}
    >
      <View style={styles.top}>
        <BadgePicture
          badge={item}
          size={designWidth / 4}
          lockSize={blackFilter ? designWidth / 20 : undefined}
        />
        <DialogTitle numberOfLines={1} style={styles.title}>
          {item.title}
        </DialogTitle>
        <BadgeProgress badge={item} width={designWidth / 2} height={20} color="black" />
        {Boolean(item.description) && (
          <Text numberOfLines={15} style={styles.description}>
            {item.description}
          </Text>
        )}
      </View>
      {item.causes.map((cause, place) => (
        <Cause key={place} {...cause} />
      ))}
    </DialogCard>
  );
}

/**
 * The colours and the check mark follow `isCompleted`, not a comparison of the two scores. The box
 * for the mark is drawn even when it is empty, so the sums of finished and unfinished causes line
 * up.
 */
function Cause({ title, userScore, totalScore, isCompleted }: BadgeCause) {
  const color = isCompleted ? doneColor : 'black';
  return (
    <View style={styles.cause}>
      <Text numberOfLines={1} style={[styles.causeTitle, { color }]}>
        {title}
      </Text>
      <Sums
        reached={userScore}
        needed={totalScore}
        color={color}
        restColor={isCompleted ? doneColor : Colors.inactiveTextColor}
      />
      <View style={styles.check}>
        {isCompleted && (
          <Image
            testID="completed"
            source={require('@assets/images/checkIcon.png')}
            resizeMode="contain"
            tintColor={Colors.taskCompleteButtonColor}
            style={styles.check}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The label gives screen readers the wording without the "in" of the drawn sign. `void` shows that
 * the press doesn't wait for the address to open.
 */
function LinkedinButton({ address }: { address: string }) {
  const { addToLinkedin } = useLanguage();
  return (
    <Touchable
      accessibilityLabel={addToLinkedin}
      onPress={() => void openOutside(address)}
      style={styles.linkedin}
    >
      <Text style={styles.in}>in</Text>
      <Text style={styles.linkedinText}>{addToLinkedin}</Text>
    </Touchable>
  );
}

/**
 * For a completed cause this colours the title and both halves of the sums.
 */
const doneColor = '#55b507';
const linkedinColor = '#0073b1';

/**
 * `check` sizes both the box and the image inside it, so they must stay equal for the mark to fill
 * its place. `in` reverses the button's colours.
 */
const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: 12, marginBottom: 16, marginTop: 12 },
  title: { color: 'black', fontFamily: fontFamily.bold, fontSize: actuatedNormalize(20) },
  description: { color: 'black', fontSize: actuatedNormalize(15), textAlign: 'center' },
  cause: { alignItems: 'center', flexDirection: 'row', gap: 10, paddingVertical: 6 },
  causeTitle: { flex: 1, fontSize: actuatedNormalize(15) },
  check: { height: 16, width: 16 },
  linkedin: {
    alignItems: 'center',
    backgroundColor: linkedinColor,
    borderRadius: 7,
    flexDirection: 'row',
    gap: 10,
    justifyContent: 'center',
    padding: 12,
  },
  in: {
    backgroundColor: 'white',
    borderRadius: 3,
    color: linkedinColor,
    fontFamily: fontFamily.bold,
    paddingHorizontal: 4,
  },
  linkedinText: {
    color: 'white',
    flexShrink: 1,
    fontFamily: fontFamily.semiBold,
    fontSize: actuatedNormalize(15),
  },
});
