/*
 * Shows the user's name, photo, level, points and badges on one scrolling page. `Awards` sets the
 * header, reports the view and passes the state of `useGamification` to `Loaded`, which gets a
 * function that draws `Standing` from the loaded value. `Standing` works out one percentage from
 * the earned and the existing badges and uses it for both the ring and the bar. The photo comes
 * from the store and not from the loaded value.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useAppSelector } from '@/core/store';
import {
  actuatedNormalize,
  Colors,
  designHeight,
  designWidth,
  fontFamily,
  Text,
  useIsDark,
  useThemeColors,
} from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { Loaded } from '@/core/ui/Loaded';
import { ProgressTrack } from '@/core/ui/ProgressBar';
import { UserPhoto } from '@/core/ui/UserPhoto';
import type { Gamification } from '@/net/gamification';
import { gaSendView } from '@/net/usageLogs';
import { EarnedBadges } from './EarnedBadges';
import { GradientRing } from './GradientRing';
import { Level } from './Level';
import { percentOf } from './shares';
import { Sums } from './Sums';
import { useGamification } from './useGamification';

/**
 * The ring and the bar share this pair, so both run through the same colours.
 */
const { successProgressStartColor: beginColor, successProgressEndColor: endColor } = Colors;

/** The user's level, points and badges. */
export default function Awards() {
  const { awards } = useLanguage();
  const { backgroundColor } = useThemeColors();
  useHeader({ title: awards, titleSize: designHeight / 27.5 });
  // The empty dependency list sends the view once per mount and not again when the data arrives.
  useEffect(() => gaSendView('Achievement'), []);
  const gamification = useGamification();
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <Loaded from={gamification}>{(value) => <Standing {...value} />}</Loaded>
    </View>
  );
}

function Standing({ user, badges }: Gamification) {
  const language = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  const isDark = useIsDark();
  const photo = useAppSelector((state) => state.userInfo.user?.PhotoURL);
  // `user.badges` holds the ids of what was earned, `badges` the badges themselves. A missing list
  // counts as 0, so both numbers can be used without further checks.
  const earned = user.badges?.length ?? 0;
  const total = badges?.length ?? 0;
  const percentage = percentOf(earned, total);
  // With `||`, an empty text falls back to the general word as well; `??` would keep it.
  const point = language.pointForCongrats || language.point;
  // Parts without content are left out: the ring when the user has no list of badges, the points
  // when they are exactly 0, the bar until one badge is earned. An empty list still gets a ring,
  // filled by 0 of the total.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text style={[styles.name, { color }]}>{`${user.name} ${user.surname}`}</Text>
      <View style={styles.top}>
        <View style={styles.ring}>
          {user.badges && (
            <GradientRing
              size={ringSize}
              width={2}
              fill={percentage}
              segments={16}
              beginColor={beginColor}
              endColor={endColor}
              backgroundColor={isDark ? 'rgba(255, 255, 255, 0.2)' : undefined}
              style={styles.drawnRing}
            />
          )}
          <UserPhoto path={photo} size={designWidth / 4} />
        </View>
        <Level user={user} />
      </View>
      {user.points !== 0 && (
        <Text style={[styles.points, { color }]}>{`${user.points} ${point}`}</Text>
      )}
      {earned > 0 && (
        <View style={styles.progress}>
          <Text style={[styles.label, { color }]}>{language.badges}</Text>
          <ProgressTrack
            colors={[beginColor, endColor]}
            percentage={percentage}
            height={20}
            trackColor={Colors.searchInputBack}
          />
          <Sums
            reached={earned}
            needed={total}
            color={earned === total ? Colors.thirdColor : 'black'}
            restColor="black"
            style={styles.count}
          />
        </View>
      )}
      <EarnedBadges user={user} badges={badges} />
    </ScrollView>
  );
}

/**
 * Slightly wider than the photo: at a design width of 350 the ring measures 100 and the photo
 * 87.5, which leaves 6.25 on each side, 2 of it for the ring's stroke. It must stand above
 * `styles`, which reads it while the module loads.
 */
const ringSize = designWidth / 3.5;

/**
 * `drawnRing` and `count` are taken out of the flow: the ring lies around the photo without
 * pushing it aside, and the sums lie over the end of the bar.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { alignItems: 'center', gap: 20, paddingHorizontal: '7.5%', paddingVertical: 24 },
  name: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(22), textAlign: 'center' },
  // The level's bubble lies over what follows.
  top: { alignItems: 'center', zIndex: 1 },
  ring: { alignItems: 'center', height: ringSize, justifyContent: 'center', width: ringSize },
  drawnRing: { position: 'absolute' },
  points: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(18) },
  progress: { alignSelf: 'stretch', gap: 8 },
  label: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
  count: { bottom: 2, end: 10, fontSize: 13, lineHeight: 16, position: 'absolute' },
});
