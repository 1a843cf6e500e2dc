/*
 * Shows banners one at a time and moves on to the next after a while. The position lives in
 * `useTurning`: its timer and the strip's `onFocus` both set it, and the strip follows it. A press
 * first tells the home screen and then opens the banner's link.
 */
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { handleLinkAndNavigate } from '@/core/links/handleLinkAndNavigate';
import { fontFamily, isRTL, StyleVariables, Text, Touchable } from '@/core/ui';
import type { ShowcaseAnnouncement } from '@/net/records';
import { CardPicture } from '@/catalog';
import { CardStrip } from './CardStrip';
import { RtlCardPager } from './RtlCardPager';
import { useStrip } from './strip';

const turnEvery = 15_000;

/** Which banner is in view: the next one after a while, unless the user is busy with this one. */
function useTurning(banners: readonly ShowcaseAnnouncement[]) {
  const [position, setPosition] = useState(0);
  const [isTouched, setIsTouched] = useState(false);
  const isFocused = useIsFocused();
  const [shown, setShown] = useState(banners);
  // New banners start again from the first, as the old position may not exist among them: after
  // three banners come down to one, position 2 would have nothing to draw. Setting it while
  // drawing avoids showing the old position first.
  if (shown !== banners) {
    setShown(banners);
    setPosition(0);
  }
  const count = banners.length;
  // One timeout runs for each position, so a swipe also gives the new banner its full time. From
  // position 2 of 3 the next is 0. Fewer than two banners need no timer, and none runs while
  // another screen has the focus or a finger is down.
  useEffect(() => {
    if (!isFocused || isTouched || count < 2) return;
    const timer = setTimeout(() => setPosition((position + 1) % count), turnEvery);
    return () => clearTimeout(timer);
  }, [position, banners, count, isFocused, isTouched]);
  return { position, setPosition, setIsTouched };
}

/** The wide banners at the top of the home screen, one in view at a time. */
export function ShowcaseCarousel({
  data,
  onPressItem,
}: {
  /**
   * Should stay the same array between drawings, because another one sends the carousel back to
   * the first banner.
   */
  data: readonly ShowcaseAnnouncement[];
  onPressItem: () => void;
}) {
  const { position, setPosition, setIsTouched } = useTurning(data);
  const renderBanner = useCallback(
    (index: number) => <ShowcaseAnnouncementCard item={data[index]!} onPressItem={onPressItem} />,
    [data, onPressItem],
  );
  const Strip = isRTL ? RtlCardPager : CardStrip;
  const height = useBannerHeight();
  // A touch may end by being cancelled, for instance when scrolling takes it over. Without that
  // case the banners would stay still from then on.
  const letGo = () => setIsTouched(false);
  return (
    <View onTouchStart={() => setIsTouched(true)} onTouchEnd={letGo} onTouchCancel={letGo}>
      <Strip
        count={data.length}
        position={position}
        onFocus={setPosition}
        height={height}
        renderPosition={renderBanner}
      />
    </View>
  );
}

function ShowcaseAnnouncementCard({
  item: { bannerUrl, redirectUrl, foreword, body },
  onPressItem,
}: {
  item: ShowcaseAnnouncement;
  onPressItem: () => void;
}) {
  const height = useBannerHeight();
  const open = () => {
    onPressItem();
    handleLinkAndNavigate(redirectUrl);
  };
  // The order matters: the veil lies over the picture and under the texts, and only where there is
  // a text to be read.
  return (
    <Touchable activeOpacity={0.9} onPress={open} style={[styles.banner, { height }]}>
      <CardPicture path={bannerUrl} />
      {(foreword || body) && <View style={[StyleSheet.absoluteFill, styles.veil]} />}
      <Text numberOfLines={2} style={[styles.text, styles.foreword]}>
        {foreword}
      </Text>
      <Text numberOfLines={4} style={styles.text}>
        {body}
      </Text>
    </Touchable>
  );
}

/**
 * The strip and the banner in it both take their height from here, so they agree: a width of 300
 * gives 150.
 */
const useBannerHeight = () => useStrip().positionWidth / 2;

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    borderRadius: 10,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.3)', pointerEvents: 'none' },
  text: {
    color: 'white',
    fontSize: StyleVariables.cardSmallText,
    textAlign: 'center',
    width: '90%',
  },
  foreword: { fontFamily: fontFamily.bold, fontSize: StyleVariables.cardHeaderText },
});
