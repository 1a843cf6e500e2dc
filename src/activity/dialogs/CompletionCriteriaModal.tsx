/*
 * Lists in a dialog what an activity asks for, first to be completed and then to be passed. The
 * criteria come with the dialog's data, and nothing is loaded or changed here. `markOf` derives a
 * mark from a criterion's status and from whether its list can still be fulfilled, and `Row` draws
 * that mark as a bullet, a check or a cross beside the text and the ratio.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { DialogButton, DialogCard, DialogHeader, runThenHide, type DataOf } from '@/core/modal';
import { actuatedNormalize, Colors, fontFamily, Text } from '@/core/ui';
import type { Criterion, CompletionRules } from '@/net/activities';

declare module '@/core/modal/kinds' {
  interface ModalData {
    completionCriteria: CompletionRules & { isActivityExpired: boolean; isFailed: boolean };
  }
}

/**
 * An `open` criterion isn't met but still can be; a `lost` one can't.
 */
type Mark = 'met' | 'lost' | 'open';

/** `isLost` says that what isn't met by now can't be met any more. */
const markOf = ({ Status }: Criterion, isLost: boolean): Mark =>
  Status ? 'met' : isLost ? 'lost' : 'open';

/** What the activity asks for, and how much of it the user has done. */
export default function CompletionCriteriaModal({ data }: { data: DataOf<'completionCriteria'> }) {
  const texts = useLanguage();
  const { CompletionPart, SuccessionPart, isActivityExpired, isFailed } = data;
  // The caller says when a list is lost: expiry settles both, a failure only the second. For a
  // failed activity that hasn't expired, an unmet criterion is `open` in the first list and `lost`
  // in the second.
  const rows = (criteria: readonly Criterion[], isLost: boolean) =>
    criteria.map((criterion, index) => (
      <Row key={index} criterion={criterion} mark={markOf(criterion, isLost)} />
    ));
  return (
    <DialogCard
      buttons={<DialogButton label={texts.downloadModalClose} onPress={() => runThenHide()} />}
    >
      <DialogHeader style={styles.header}>
        {texts.activityCompletionModalCompleteHeader}
      </DialogHeader>
      {rows(CompletionPart, isActivityExpired)}
      <DialogHeader style={styles.header}>
        {texts.activityCompletionModalSucceedHeader}
      </DialogHeader>
      {rows(SuccessionPart, isActivityExpired || isFailed)}
    </DialogCard>
  );
}

/**
 * There is no entry for `open`: `Row` handles it first, which also narrows `mark` to the keys
 * found here.
 */
const icons = {
  met: { source: require('@assets/images/checkIcon.png'), tintColor: Colors.primaryGreen },
  lost: { source: require('@assets/images/closeIcon.png'), tintColor: Colors.primaryRed },
};

/**
 * The criterion's `Text` is renamed because it would hide the component of that name. Whitespace
 * is taken out of the ratio, so "3 / 5" is shown as "3/5".
 */
function Row({ criterion: { Text: text, Ratio }, mark }: { criterion: Criterion; mark: Mark }) {
  const { completedShort, failed } = useLanguage();
  return (
    <View style={styles.row}>
      <View style={styles.mark}>
        {mark === 'open' ? (
          <Text style={styles.text}>•</Text>
        ) : (
          <Image
            {...icons[mark]}
            accessibilityLabel={mark === 'met' ? completedShort : failed}
            resizeMode="contain"
            style={styles.icon}
          />
        )}
      </View>
      <Text style={[styles.text, styles.criterion]}>
        {text} <Text style={styles.ratio}>{Ratio.replace(/\s/g, '')}</Text>
      </Text>
    </View>
  );
}

/**
 * Icon, text and line height all derive from this size. The mark's box is as high as one line,
 * which keeps the mark level with the first line of a longer text.
 */
const size = actuatedNormalize(16);

const styles = StyleSheet.create({
  header: { fontSize: actuatedNormalize(19), marginBottom: 10 },
  row: { flexDirection: 'row', gap: 10, paddingVertical: 5 },
  mark: { alignItems: 'center', height: size * 1.35, justifyContent: 'center', width: size },
  icon: { height: size, width: size },
  text: { color: 'black', fontSize: size, lineHeight: size * 1.35 },
  criterion: { flex: 1, minWidth: 0 },
  ratio: { fontFamily: fontFamily.bold },
});
