/*
 * Shows one collection: its header above, then a count of its units, a search field and the units
 * themselves. The header and the units come from two separate requests keyed by the same
 * referenceID, so either can fail without taking the other away. The unit pages pass through
 * useSearchedPages into CatalogList, and a refresh of the list fetches the header again too.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import { actuatedNormalize, Colors, Text, useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { aroundNumber, PartedText } from '@/core/ui/PartedText';
import { useLoad } from '@/core/ui/useLoad';
import { getCollectionDetail, getCollectionDetaiUnilList } from '@/net/collections';
import { gaSendView } from '@/net/usageLogs';
import { CatalogList } from './CatalogList';
import { CollectionHeader } from './CollectionHeader';
import { CollectionUnitItem } from './CollectionUnitItem';
import { useSearchedPages } from './useSearchedPages';

async function loadUnits(id: number, keyword: string, skip: number, take: number) {
  const { data } = await getCollectionDetaiUnilList(id, keyword, skip, take);
  const { entries, received } = data.collectionUnits;
  // The total comes from the reply's meta, not from the length of this batch; Count shows it. How
  // many were received is handed on apart from the entries.
  return { items: entries, received, total: data.meta.total };
}

/** Units that the company has put together, to be taken one by one. */
export default function CollectionDetail() {
  const { collectionData, screenTitle, backFunction } = useParams('CollectionDetail');
  const { collections } = useLanguage();
  useHeader({ title: screenTitle ?? collections, back: backFunction });
  useEffect(() => gaSendView('CollectionList'), []);

  const id = collectionData.referenceID;
  const { load: header, reload } = useLoad(
    async () => (await getCollectionDetail(id)).data.collection,
    id,
  );
  const { search, pages } = useSearchedPages(
    (skip, take, keyword) => loadUnits(id, keyword, skip, take),
    { list: id },
  );
  const { refresh } = pages;
  // Asks for the first page on opening, and again when another collection's id arrives while the
  // screen stays mounted.
  useEffect(() => void refresh(), [refresh, id]);

  // A failed header is left out altogether, while one still loading is drawn empty to hold its
  // place.
  return (
    <CatalogList
      pages={{
        ...pages,
        // The inner call reaches the refresh taken from pages above, not this method, since a
        // shorthand method doesn't bind its own name; so it can't call itself.
        refresh() {
          void reload();
          return refresh();
        },
      }}
      search={search}
      onSubmit={search.searchNow}
      above={<Count total={pages.total} />}
      heading={
        header.state === 'failed' ? undefined : (
          <CollectionHeader collection={header.state === 'ready' ? header.value : undefined} />
        )
      }
      keyExtractor={(unit) => String(unit.id)}
      renderItem={({ item, index }) => <CollectionUnitItem unit={item} index={index} />}
      contentContainerStyle={styles.list}
    />
  );
}

function Count({ total = 0 }: { total?: number }) {
  const { collectionResultTextPart1: part1, collectionResultTextPart2: part2 } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  // Before a total is known it defaults to 0, so no "0 results" line flashes up while loading.
  if (total <= 0) return null;
  return (
    <Text style={[styles.count, { color }]}>
      <PartedText
        text={aroundNumber({ part1, part2 }, total)}
        emphasis={{ style: styles.number }}
      />
    </Text>
  );
}

const styles = StyleSheet.create({
  count: { fontSize: actuatedNormalize(14), marginBottom: 8, marginHorizontal: '5%' },
  number: { color: Colors.primaryBlue },
  list: { gap: actuatedNormalize(10) },
});
