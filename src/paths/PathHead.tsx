/*
 * Draws the top of a learning path: its picture, darkened by a gradient, with the titles on it,
 * and a card that lies half over the picture's lower edge. The card tells the estimated time, the
 * likes and how many courses are completed. Everything is read from the `path` record, and parts
 * without a value are left out. `change` and `reload` are not used here but go through to
 * `PathLikes`, the one part that alters the record.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CardPicture, estimatedTimeText, LearningPathProgress } from '@/catalog';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { getTags } from '@/core/rules';
import { store } from '@/core/store';
import {
  actuatedNormalize,
  designWidth,
  fontFamily,
  rtlTransform,
  Text,
  Touchable,
  useIsDark,
  useThemeColors,
} from '@/core/ui';
import { CardTags } from '@/core/ui/CardTags';
import type { LearningPathRecord } from '@/net/records';
import { LinearGradient } from '@/platform/gradient';
import { PathLikes } from './PathLikes';
import type { useLearningPath } from './useLearningPath';

/**
 * Both functions come from the hook's own return type, so a change of their signature there
 * reaches this component at once.
 */
interface Props extends Pick<ReturnType<typeof useLearningPath>, 'change' | 'reload'> {
  path: LearningPathRecord;
}

/** The path's picture, with the state of the whole path on its lower edge. */
export function PathHead({ path, ...rest }: Props) {
  // The wrapper around the clock is drawn even without a time: the line spreads its children
  // apart, and with a single child the likes would move to the start. The progress is left out
  // when `TotalCourseNumber` is missing or 0, while a missing `CompletedCourseNumber` counts as 0.
  const { mildBackground, primaryTextColor, halfGray } = useThemeColors();
  // On black, light gray would look full.
  const emptyColor = useIsDark() ? halfGray : 'rgb(239, 239, 239)';
  // An empty result hides the clock together with the text, so no icon is left standing alone.
  const time = estimatedTimeText(path);
  return (
    <>
      <View style={styles.picture}>
        <CardPicture path={path.Image} />
        <LinearGradient colors={['rgba(0,0,0,0.4)', '#000000']} style={StyleSheet.absoluteFill} />
        <Titles path={path} />
      </View>
      <View style={[styles.card, { backgroundColor: mildBackground }]}>
        <View style={styles.line}>
          <View style={styles.time}>
            {!!time && (
              <>
                <Image
                  source={require('@assets/images/clockIcon.png')}
                  tintColor={primaryTextColor}
                  style={styles.clock}
                />
                <Text style={[styles.text, { color: primaryTextColor }]}>{time}</Text>
              </>
            )}
          </View>
          <PathLikes path={path} {...rest} />
        </View>
        {!!path.TotalCourseNumber && (
          <LearningPathProgress
            completed={path.CompletedCourseNumber ?? 0}
            total={path.TotalCourseNumber}
            defaultColor={emptyColor}
            defaultTextColor={primaryTextColor}
            completionStatus={path.CompletionStatus ?? 0}
          />
        )}
      </View>
    </>
  );
}

/**
 * The text is white in light and dark mode alike, since it lies on the gradient and not on the
 * theme's background. The description itself isn't shown here: it is HTML, which the `description`
 * dialog draws, and without one there is no button to open it.
 */
function Titles({ path: { IsNew, Title, Description } }: Pick<Props, 'path'>) {
  const { readMore } = useLanguage();
  return (
    <View style={styles.titles}>
      {IsNew && <CardTags tags={[getTags().newTag]} />}
      <Text accessibilityRole="header" style={styles.title}>
        {Title}
      </Text>
      {!!Description && (
        <Touchable
          hitSlop={8}
          onPress={() => store.dispatch(show(modals.description, { description: Description }))}
          style={styles.more}
        >
          <Text style={styles.moreText}>{readMore}</Text>
          <Image
            source={require('@assets/images/chevronIcon.png')}
            tintColor="white"
            style={[styles.arrow, rtlTransform]}
          />
        </Touchable>
      )}
    </View>
  );
}

/**
 * With a `designWidth` of 400 this is 120. The picture then keeps 60 free at its bottom and the
 * card moves up by 60, so the card's upper half covers that strip and not the titles. Both styles
 * must go on using the same value.
 */
const cardHeight = designWidth * 0.3;

/**
 * Heights are minimums, so long titles make the picture grow upwards from the card's edge, and
 * large text makes the card grow downwards without changing the overlap.
 */
const styles = StyleSheet.create({
  picture: {
    justifyContent: 'flex-end',
    minHeight: designWidth * 0.75,
    paddingBottom: cardHeight / 2,
  },
  titles: {
    alignItems: 'flex-start',
    gap: 8,
    paddingHorizontal: designWidth / 20,
    paddingVertical: actuatedNormalize(18),
  },
  title: { color: 'white', fontFamily: fontFamily.bold, fontSize: actuatedNormalize(26) },
  more: { alignItems: 'center', flexDirection: 'row', gap: 4, minHeight: 28 },
  moreText: { color: 'white', fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
  arrow: { height: 14, width: 14 },
  card: {
    alignSelf: 'center',
    borderRadius: 15,
    boxShadow: '0 2px 12px rgba(0,0,0,0.2)',
    gap: 12,
    justifyContent: 'center',
    marginTop: -cardHeight / 2,
    minHeight: cardHeight,
    padding: 20,
    width: '90%',
  },
  line: { alignItems: 'center', flexDirection: 'row', gap: 12, justifyContent: 'space-between' },
  time: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 7 },
  clock: { height: 18, width: 18 },
  text: { flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
});
