import { useState, type ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { PagedList, type PagedListProps } from '@/core/ui/PagedList';
import { SearchField } from '@/core/ui/SearchField';
import type { useSearch } from '@/core/ui/useSearch';
import { Veil } from '@/core/ui/Veil';

interface Props<T> extends Omit<PagedListProps<T>, 'empty'> {
  search?: Pick<ReturnType<typeof useSearch>, 'text' | 'type' | 'clear'>;
  /** What the keyboard's search key does besides closing the keyboard. */
  onSubmit?: () => void;
  /** Stands above the search field. */
  heading?: ReactNode;
  /** Stands between the search field and the list. */
  above?: ReactNode;
  /** While it loads, and while somebody types, the list is out of reach behind a veil. */
  isVeiled?: boolean;
  /** Something other than a page is loaded. */
  isLoading?: boolean;
}

/** The whole of a list of the catalogue, with a field to search it. */
export function CatalogList<T>(props: Props<T>) {
  const { search, onSubmit, heading, above, isVeiled, isLoading, pages, ...list } = props;
  const { noResultFound } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const { items, busy } = pages;
  const hasItems = items !== undefined && items.length > 0;

  const [isTyping, setIsTyping] = useState(false);
  const [lastBusy, setLastBusy] = useState(busy);
  if (busy !== lastBusy) {
    setLastBusy(busy);
    // What was typed has been looked for.
    if (!busy) setIsTyping(false);
  }
  const leaveField = () => {
    Keyboard.dismiss();
    setIsTyping(false);
  };

  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {heading}
      {search && (
        <SearchField
          search={search}
          onSubmit={onSubmit}
          onFocus={() => setIsTyping(true)}
          style={styles.field}
        />
      )}
      {above}
      <View style={styles.screen}>
        <PagedList
          keyboardShouldPersistTaps="handled"
          {...list}
          // The veil has an indicator of its own.
          pages={isVeiled && hasItems ? { ...pages, busy: undefined } : pages}
          empty={
            <EmptyStateView
              couldntFindIcon={require('@assets/images/searchIcon.png')}
              couldntFindText={noResultFound}
            />
          }
          contentContainerStyle={[styles.list, list.contentContainerStyle]}
        />
        {isVeiled && isTyping && search && search.text.length >= 2 && (
          <Pressable accessible={false} onPress={leaveField} style={[styles.veil, styles.dark]} />
        )}
        {isVeiled && hasItems && (busy || isLoading) && <Veil look="faint" />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  field: { marginHorizontal: '5%', marginVertical: actuatedNormalize(10) },
  list: { paddingBottom: actuatedNormalize(30) },
  veil: StyleSheet.absoluteFill,
  dark: { backgroundColor: 'rgba(37,37,37,0.5)' },
});
