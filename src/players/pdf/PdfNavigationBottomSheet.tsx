import { useEffect, useRef, useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '@/core/language';
import { dialog, DialogTitle, type DataOf } from '@/core/modal';
import { westernDigits } from '@/core/text';
import { actuatedNormalize, Colors, fontFamily, Text, TextInput, Touchable } from '@/core/ui';
import { PageBar } from './PageBar';
import type { PdfPageItem } from './pageItems';

declare module '@/core/modal/kinds' {
  interface ModalData {
    pdfNavigationBottomSheet: {
      list: PdfPageItem[];
      activePage: number;
      handlePressItem: (page: number) => void;
      visibleStateClosed?: () => void;
      hasBack: boolean;
      hasNext: boolean;
      totalPageNumber: number;
    };
  }
}

const rowHeight = 41;
const gap = 2;
const row = (_: unknown, index: number) => ({
  index,
  length: rowHeight + gap,
  offset: (rowHeight + gap) * index,
});

/** The pages of a document, to choose one. Its panel is light in both themes. */
export default dialog(PdfNavigationBottomSheet, {
  frame: 'sheet',
  backdropOpacity: 0,
  onDismiss: (data, by) => by === 'backdrop' && data.visibleStateClosed?.(),
});

function PdfNavigationBottomSheet({ data }: { data: DataOf<'pdfNavigationBottomSheet'> }) {
  const { page, pages } = useLanguage();
  const { list, activePage, handlePressItem, hasBack, hasNext, totalPageNumber } = data;
  const { bottom } = useSafeAreaInsets();
  const [text, setText] = useState('');
  const scroller = useRef<FlatList<PdfPageItem>>(null);
  useEffect(() => {
    const offset = Math.max(0, (activePage - 1) * rowHeight - 16);
    const timer = setTimeout(() => scroller.current?.scrollToOffset({ offset }), 100);
    return () => clearTimeout(timer);
  }, [activePage]);

  return (
    <View style={[styles.panel, { paddingBottom: bottom }]}>
      <DialogTitle style={styles.title}>{pages}</DialogTitle>
      <FlatList
        ref={scroller}
        data={list}
        keyExtractor={({ value }) => String(value)}
        getItemLayout={row}
        showsVerticalScrollIndicator={false}
        renderItem={({ item }) => (
          <PageRow item={item} isActive={item.label === activePage} onPress={handlePressItem} />
        )}
        style={styles.list}
      />
      <PageBar
        activePage={activePage}
        totalPageNumber={totalPageNumber}
        hasBack={hasBack}
        hasNext={hasNext}
        colors={{ fill: Colors.primaryTextColor, icon: 'white' }}
        onPage={handlePressItem}
      >
        <View style={styles.field}>
          <Image
            source={require('@assets/images/searchIcon.png')}
            resizeMode="contain"
            tintColor={Colors.primaryGray}
            style={styles.glass}
          />
          <TextInput
            value={text}
            aria-label={page}
            inputMode="numeric"
            returnKeyType="done"
            onChangeText={setText}
            onSubmitEditing={() => handlePressItem(Number(westernDigits(text)))}
            style={styles.input}
          />
        </View>
      </PageBar>
    </View>
  );
}

interface RowProps {
  item: PdfPageItem;
  isActive: boolean;
  onPress: (page: number) => void;
}

function PageRow({ item: { label, readed, isLocked }, isActive, onPress }: RowProps) {
  const { page, completed2 } = useLanguage();
  return (
    <Touchable
      accessibilityLabel={[page, label, readed && completed2].filter(Boolean).join(' ')}
      aria-current={isActive ? 'page' : undefined}
      aria-disabled={isLocked}
      onPress={() => onPress(label)}
      style={[styles.row, isActive && styles.activeRow]}
    >
      <Text style={[styles.number, isActive && styles.active]}>{label}</Text>
      {readed && <View style={styles.dot} />}
      {isLocked && (
        <Image
          source={require('@assets/images/lockIcon.png')}
          resizeMode="contain"
          tintColor={isActive ? 'white' : 'black'}
          style={styles.lock}
        />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  panel: {
    backgroundColor: 'rgb(248,248,248)',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    boxShadow: '0 -2px 12px rgba(0,0,0,0.25)',
    paddingTop: 14,
  },
  title: { color: 'black', fontFamily: fontFamily.bold, fontSize: 20, textAlign: 'center' },
  list: { alignSelf: 'center', height: 162, marginTop: 10 },
  row: {
    alignItems: 'center',
    borderRadius: 8,
    flexDirection: 'row',
    gap: 8,
    height: rowHeight,
    justifyContent: 'center',
    marginBottom: gap,
    width: 142,
  },
  number: { color: Colors.primaryTextColor, fontSize: actuatedNormalize(16) },
  activeRow: { backgroundColor: Colors.primaryTextColor },
  active: { color: 'white', fontFamily: fontFamily.bold },
  dot: { backgroundColor: 'rgb(57,218,138)', borderRadius: 5, height: 10, width: 10 },
  lock: { height: 12, width: 12 },
  field: {
    alignItems: 'center',
    backgroundColor: 'white',
    borderColor: Colors.inputBorderColor,
    borderRadius: 8,
    borderWidth: 1,
    flexDirection: 'row',
    height: 40,
    paddingStart: 8,
    width: 80,
  },
  glass: { height: 14, width: 14 },
  input: {
    color: 'black',
    flex: 1,
    fontSize: 16,
    height: '100%',
    minWidth: 0,
    outlineWidth: 0,
    paddingHorizontal: 6,
  },
});
