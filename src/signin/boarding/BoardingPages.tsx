/*
 * Shows the boarding pages in a sideways list, with dots and buttons lying over its lower end. The
 * paging hook says which page is in view and moves the list, and the dots read and steer it
 * through that hook. Work is staged: the first page is drawn at once, the others after the first
 * drawing, and their pictures after the first one has loaded. Behind a sign-in panel the footer
 * goes and the pages can't be swiped.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { afterDrawing } from '@/platform/drawing';
import { BoardingButtons } from './BoardingButtons';
import { BoardingPage } from './BoardingPage';
import { buttonHeight, dotsHeight, footerBottom } from './measures';
import { PageDots } from './PageDots';
import { boardingPages } from './pages';
import { useBoardingPage } from './useBoardingPage';

interface Props {
  /** Only a blurred picture, behind the sign-in panels. */
  isBackground: boolean;
  /** The panels have been asked for and are still being fetched. */
  isWaiting: boolean;
  onLogin: () => void;
}

export function BoardingPages({ isBackground, isWaiting, onLogin }: Props) {
  // Mouse paging is switched off together with scrollEnabled, so the background can't be moved by
  // either.
  const { list, boardingPaging, showPage, onScroll } = useBoardingPage(!isBackground);
  // The first page can be seen sooner when the others come after it.
  const [hasOthers, setHasOthers] = useState(false);
  // Until this resolves, the other pages are empty views as wide as the window, so the list has
  // its full length and offsets from the start.
  useEffect(() => void afterDrawing().then(() => setHasOthers(true)), []);
  const { width } = useWindowDimensions();
  // Only the first page has hasPicture at the start, so its onLoadEnd sets this. That event also
  // follows a failed load, so a missing picture doesn't hold up the others.
  const [firstIsShown, setFirstIsShown] = useState(false);
  // An estimate for the first drawing. onLayout then puts the real height in its place, which is
  // greater when the buttons are stacked, and the pages keep their texts above it.
  const [footerHeight, setFooterHeight] = useState(dotsHeight + buttonHeight + footerBottom);
  return (
    <View style={StyleSheet.absoluteFill}>
      <ScrollView
        ref={list}
        testID="boardingPages"
        horizontal
        pagingEnabled
        bounces={false}
        scrollEnabled={!isBackground}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        {boardingPages.map((page) =>
          page.id === 1 || hasOthers ? (
            <BoardingPage
              key={page.id}
              page={page}
              hasPicture={page.id === 1 || firstIsShown}
              isBackground={isBackground}
              footerHeight={footerHeight}
              onPicture={() => setFirstIsShown(true)}
            />
          ) : (
            <View key={page.id} style={{ width }} />
          ),
        )}
      </ScrollView>
      {!isBackground && (
        <View
          style={styles.footer}
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        >
          <PageDots boardingPaging={boardingPaging} showPage={showPage} />
          <BoardingButtons isWaiting={isWaiting} onLogin={onLogin} />
        </View>
      )}
    </View>
  );
}

/**
 * With box-none the footer itself takes no touches, only its children do, so a swipe that starts
 * beside them still reaches the list.
 */
const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    paddingBottom: footerBottom,
    pointerEvents: 'box-none',
  },
});
