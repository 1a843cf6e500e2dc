import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, isRTL, Text } from '@/core/ui';
import { PageArrow } from './PageArrow';

interface Props {
  activePage: number;
  totalPageNumber: number;
  hasBack: boolean;
  hasNext: boolean;
  colors: { fill: string; icon: string };
  onPage: (page: number) => void;
  /** Stands for the number of the page. */
  children: ReactNode;
}

/** "‹ Page 3 / 12 ›" */
export function PageBar(props: Props) {
  const { activePage, totalPageNumber, hasBack, hasNext, colors, onPage, children } = props;
  const { page } = useLanguage();
  const text = [styles.text, { color: colors.fill }];
  return (
    <View style={styles.bar}>
      <PageArrow
        direction="back"
        page={activePage - 1}
        colors={colors}
        disabled={!hasBack}
        isAtEnd={activePage <= 1}
        onPress={onPage}
      />
      <View style={styles.middle}>
        <Text style={text}>{page}</Text>
        <View style={styles.figures}>
          {children}
          <Text style={text}>/ {totalPageNumber}</Text>
        </View>
      </View>
      <PageArrow
        direction="next"
        page={activePage + 1}
        colors={colors}
        disabled={!hasNext}
        isAtEnd={activePage >= totalPageNumber}
        onPress={onPage}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 60,
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  middle: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  // They are read from the left in every language.
  figures: { alignItems: 'center', flexDirection: isRTL ? 'row-reverse' : 'row', gap: 8 },
  text: { fontSize: actuatedNormalize(15) },
});
