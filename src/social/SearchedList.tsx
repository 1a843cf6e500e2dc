/*
 * Puts a search field over a paged list and leaves the searching to the hook behind from. Whatever
 * else the caller gives goes on to the list unchanged.
 */
import { StyleSheet, View } from 'react-native';
import { PagedList, type PagedListProps } from '@/core/ui/PagedList';
import { SearchField } from '@/core/ui/SearchField';
import type { useGroupPages } from './useGroupPages';

interface Props<T> extends PagedListProps<T> {
  /**
   * Just the part of the hook's result that the field needs, so a caller can pass the whole
   * result.
   */
  from: Pick<ReturnType<typeof useGroupPages>, 'search' | 'submit' | 'isSearchable'>;
  placeholder: string;
}

/** A list of a group under the field that searches it. */
export function SearchedList<T>({ from, placeholder, ...list }: Props<T>) {
  // With "handled", a tap on a row counts while the keyboard is open instead of only closing it.
  // The caller's props come after it and can replace it.
  return (
    <View style={styles.whole}>
      {from.isSearchable && (
        <SearchField
          search={from.search}
          placeholder={placeholder}
          onSubmit={from.submit}
          style={styles.field}
        />
      )}
      <PagedList keyboardShouldPersistTaps="handled" {...list} />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  field: { marginHorizontal: '5%', marginVertical: 12 },
});
