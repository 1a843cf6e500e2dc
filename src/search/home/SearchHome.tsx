/*
 * Builds the page from which a search is started: the categories, the recent searches from the
 * store and the popular ones. Categories and popular searches are loaded separately through
 * useList, so one can fail while the other shows. The page holds no search state itself; what is
 * pressed is handed to the methods of the search it is given. Parts with recent or popular texts
 * are left out while they have none.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useReturn } from '@/core/navigation/useReturn';
import { useAppSelector } from '@/core/store';
import { Colors, fontFamily, sized, Text, Touchable, useThemeColors } from '@/core/ui';
import { Failure } from '@/core/ui/Failure';
import { useLoad } from '@/core/ui/useLoad';
import { getCatalogCategories, getPopularSearch } from '@/net/search';
import type { CatalogueSearch } from '../useCatalogueSearch';
import { CategoryChips } from './CategoryChips';

/**
 * The loaders stand outside the component, so useLoad is given the same function on each render.
 */
const loadCategories = async () => (await getCatalogCategories()).data.categories;
const loadPopular = async () => (await getPopularSearch()).data;

/** Loads again on return what could not be had. */
function useList<T>(question: () => Promise<T[]>) {
  const { load, reload } = useLoad(question);
  // A list that is still loading or already there is left alone on return; only a failed one is
  // asked for again.
  useReturn(() => void (load.state === 'failed' && reload()));
  return { load, reload };
}

/** Where a search may begin: by category, with an earlier search, or with what others look for. */
export function SearchHome({ search }: { search: CatalogueSearch }) {
  const { categories, showAllSearchResults, recent, clean, popular } = useLanguage();
  const recentSearches = useAppSelector(({ searchInfo }) => searchInfo.recentSearches);
  const offered = useList(loadCategories);
  const popularSearch = useList(loadPopular);
  // Loading and failure both count as no texts here, so popular searches that can't be had simply
  // don't appear, without a message.
  const popularTexts = popularSearch.load.state === 'ready' ? popularSearch.load.value : [];
  // The button for this stands among the categories, but it reloads the popular searches too,
  // because their own failure shows no button.
  const retry = () => void Promise.all([offered.reload(), popularSearch.reload()]);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <Part title={categories} action={showAllSearchResults} onPress={search.showAll}>
        {offered.load.state === 'failed' ? (
          <Failure small reason={offered.load.reason} retry={retry} />
        ) : (
          <CategoryChips
            categories={offered.load.state === 'ready' ? offered.load.value : undefined}
            onPress={search.chooseCategory}
          />
        )}
      </Part>
      {recentSearches.length > 0 && (
        <Part title={recent} action={clean} onPress={search.clearRecent}>
          <Texts texts={recentSearches} onPress={search.submit} />
        </Part>
      )}
      {popularTexts.length > 0 && (
        <Part title={popular}>
          <Texts texts={popularTexts} onPress={search.submit} />
        </Part>
      )}
    </ScrollView>
  );
}

interface PartProps {
  title: string;
  /**
   * Without an action no touchable is drawn beside the title, and onPress is then never used.
   */
  action?: string;
  onPress?: () => void;
  children: ReactNode;
}

/**
 * A titled section: the header row holds the title and, if there is one, the action at its other
 * end, with the children below.
 */
function Part({ title, action, onPress, children }: PartProps) {
  const { primaryTextColor: color } = useThemeColors();
  return (
    <View>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={[styles.title, { color }]}>
          {title}
        </Text>
        {action && (
          <Touchable hitSlop={10} onPress={onPress}>
            <Text style={styles.action}>{action}</Text>
          </Touchable>
        )}
      </View>
      {children}
    </View>
  );
}

/**
 * Spaces around a text are trimmed for display only; onPress gets the text as it was stored, so a
 * recent "glass " is searched with its space. The place serves as the key, so equal texts don't
 * clash.
 */
function Texts({ texts, onPress }: { texts: string[]; onPress: (text: string) => void }) {
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  return texts.map((text, place) => (
    <Touchable key={place} onPress={() => onPress(text)} style={[styles.row, { borderColor }]}>
      <Text numberOfLines={2} style={[styles.text, { color }]}>
        {text.trim()}
      </Text>
    </Touchable>
  ));
}

const styles = StyleSheet.create({
  page: { gap: 24, paddingBottom: 24, paddingHorizontal: '5%', paddingTop: 8 },
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    marginBottom: 10,
  },
  title: { flexShrink: 1, fontFamily: fontFamily.bold, fontSize: sized(20) },
  action: { color: Colors.buttonText, fontSize: sized(16) },
  row: { borderBottomWidth: 1, justifyContent: 'center', minHeight: 44, paddingVertical: 8 },
  text: { fontSize: sized(16) },
});
