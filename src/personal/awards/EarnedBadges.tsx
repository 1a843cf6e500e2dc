/*
 * Shows the first earned badges in a grid, the number of the remaining ones, and a button to the
 * `Badges` screen. A press on a badge opens its dialog, while the other ways lead to that screen.
 * The loaded badges and user travel along as parameters, so the screen has something to show if
 * its own loading fails.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  fontFamily,
  GreyText,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import type { Gamification } from '@/net/gamification';
import { BadgePicture } from './BadgePicture';
import { badgesOf } from './shares';

/**
 * Five pictures and the count fill two rows of three. With 8 earned badges the sixth place says
 * `+3`; with exactly 5 it is left out.
 */
const shown = 5;

/** The first badges that the user has earned, and the way to the others. */
export function EarnedBadges({ user, badges }: Gamification) {
  const language = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  // The grid goes by the badges found here, the button at the end by the ids in `user.badges`.
  const earned = badgesOf(badges, user.badges);
  // The number is the tab to start on: 0 for the earned badges, 1 for the possible ones. The
  // notice that nothing is earned yet uses 1, since the first tab would be empty.
  const open = (fromEmpty: 0 | 1) =>
    void NavigationService.navigate('Badges', { badges, user, fromEmpty });
  // Without a list of badges the notice can't be pressed, as there is nothing to lead to; with a
  // list but nothing earned it can. `Boolean` turns a length of 0 into false, because a bare 0
  // would be rendered as text outside a `Text`, which React Native rejects.
  return (
    <>
      {!badges && <None text={language.noAwardAtAll} />}
      {badges && earned.length === 0 && (
        <Touchable onPress={() => open(1)}>
          <None text={language.noBadgeText} />
        </Touchable>
      )}
      {earned.length > 0 && (
        <View style={styles.grid}>
          {earned.slice(0, shown).map((item, place) => (
            <Touchable
              key={place}
              accessibilityLabel={item.title}
              onPress={() => store.dispatch(show(modals.badgeDetail, { item }))}
              style={styles.place}
            >
              <BadgePicture badge={item} size={size} />
            </Touchable>
          ))}
          {earned.length > shown && (
            <Touchable onPress={() => open(0)} style={styles.place}>
              <View style={styles.more}>
                <Text style={styles.moreText}>{`+${earned.length - shown}`}</Text>
              </View>
            </Touchable>
          )}
        </View>
      )}
      {Boolean(user.badges?.length) && (
        <Touchable onPress={() => open(0)} style={[styles.button, { borderColor: color }]}>
          <Text style={[styles.buttonText, { color }]}>{language.seeTheBadges}</Text>
        </Touchable>
      )}
    </>
  );
}

const None = ({ text }: { text: string }) => (
  <View style={styles.none}>
    <Image
      source={require('@assets/images/starIcon.png')}
      resizeMode="contain"
      tintColor={Colors.thirdColor}
      style={styles.icon}
    />
    <GreyText style={styles.noneText}>{text}</GreyText>
  </View>
);

/**
 * Shared by the pictures and the circle with the count, so they look alike in the grid. It has to
 * stand above `styles`, which reads it as the module loads.
 */
const size = designWidth / 6;

/**
 * `place` takes a third of the row, and `flexWrap` moves the fourth item to the next one.
 */
const styles = StyleSheet.create({
  grid: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap', rowGap: 20 },
  place: { alignItems: 'center', width: '33.3%' },
  more: {
    alignItems: 'center',
    backgroundColor: Colors.searchInputBack,
    borderRadius: size / 2,
    height: size,
    justifyContent: 'center',
    width: size,
  },
  moreText: { color: 'black', fontFamily: fontFamily.bold, fontSize: actuatedNormalize(20) },
  button: {
    alignItems: 'center',
    alignSelf: 'stretch',
    borderRadius: 7,
    borderWidth: 1,
    padding: 14,
  },
  buttonText: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
  none: { alignItems: 'center', gap: 16, paddingVertical: 24 },
  icon: { height: actuatedNormalize(70), width: actuatedNormalize(70) },
  noneText: { fontSize: actuatedNormalize(16), textAlign: 'center' },
});
