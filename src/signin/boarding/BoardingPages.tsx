import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BoardingButtons } from './BoardingButtons';
import { BoardingPage } from './BoardingPage';
import { buttonHeight, dotsHeight, footerBottom } from './measures';
import { PageDots } from './PageDots';
import { boardingPages } from './pages';
import { usePaging } from './usePaging';

interface Props {
  /** Only a blurred picture, behind the sign-in panels. */
  isBackground: boolean;
  onLogin: () => void;
}

export function BoardingPages({ isBackground, onLogin }: Props) {
  const { list, boardingPaging, showPage, onScroll } = usePaging(!isBackground);
  const [firstIsShown, setFirstIsShown] = useState(false);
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
        {boardingPages.map((page) => (
          <BoardingPage
            key={page.id}
            page={page}
            hasPicture={page.id === 1 || firstIsShown}
            isBackground={isBackground}
            footerHeight={footerHeight}
            onPicture={() => setFirstIsShown(true)}
          />
        ))}
      </ScrollView>
      {!isBackground && (
        <View
          style={styles.footer}
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        >
          <PageDots boardingPaging={boardingPaging} showPage={showPage} />
          <BoardingButtons onLogin={onLogin} />
        </View>
      )}
    </View>
  );
}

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
