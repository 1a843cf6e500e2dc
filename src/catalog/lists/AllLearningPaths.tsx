/*
 * Lists all learning paths page by page, with their total above. loadPaths feeds useSeeAllList,
 * which hands back the pages and a setter for the pressed path. A tap sets that id and sends a
 * click log; reload then fetches the path's progress by id and merges it into the loaded rows, so
 * the list needn't be loaded anew.
 */
import { StyleSheet, View } from 'react-native';
import { LogPagesEnumaration } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, fontFamily, Text, useThemeColors } from '@/core/ui';
import { aroundNumber, PartedText } from '@/core/ui/PartedText';
import type { Batch } from '@/core/ui/usePages';
import { getLearningPath, getLearningPaths } from '@/net/homeLists';
import type { LearningPathRecord, LearningPathSummary } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { LearningPathCard } from '../cards';
import { CatalogList } from './CatalogList';
import { useSeeAllList } from './useSeeAllList';

async function loadPaths(skip: number, take: number): Promise<Batch<LearningPathSummary>> {
  const reply = await getLearningPaths(skip, take);
  // Thrown rather than returned as an empty batch, which would pass for a list without paths.
  if (!reply.isSuccess) throw reply.error;
  return { ...reply, items: reply.data };
}

/**
 * The same ID has to serve here, in reload and in keyExtractor, since reload finds the row to
 * change by it.
 */
const keyOfPath = ({ ID }: LearningPathSummary) => ID;

/** What may have changed while a path was looked at. */
async function loadProgress(id: number): Promise<Partial<LearningPathRecord>> {
  const reply = await getLearningPath(id);
  // Merging an empty object changes nothing, so after a failed call the row keeps the progress it
  // had.
  if (!reply.isSuccess) return {};
  const path = reply.data;
  return {
    CompletionStatus: path.CompletionStatus,
    CompletedCourseNumber: path.CompletedCourseNumber,
    TotalCourseNumber: path.TotalCourseNumber,
    UserHasLiked: path.UserHasLiked,
    NumberOfLikes: path.NumberOfLikes,
    Status: path.Status,
  };
}

export function AllLearningPaths() {
  const { pages, isLoading, setPressedItemId } = useSeeAllList(loadPaths, {
    keyOf: keyOfPath,
    async reload(id, change) {
      const progress = await loadProgress(id);
      // Works on the paths as they are when the reply arrives, not as they were at the tap; rows
      // with another ID stay the same objects.
      change((paths) => paths.map((path) => (path.ID === id ? { ...path, ...progress } : path)));
    },
  });
  // Takes the row's path and index at render and returns the handler that the card calls with an
  // id. The log carries the path's ObjectID, not that id.
  const press =
    ({ ObjectID }: LearningPathSummary, index: number) =>
    (id: number) => {
      setPressedItemId(id);
      const Page = LogPagesEnumaration.Ogrenme_Yollarim_Sayfasi;
      sendClickUserLog({ ItemOrder: index, ObjectID, Page });
    };
  // A count that failed shows no number.
  const total = pages.total ?? (pages.busy ? 0 : undefined);
  // While pages are busy and no total is known the count reads 0. The check is against undefined,
  // so a true total of 0 is shown too.
  return (
    <CatalogList
      isVeiled
      pages={pages}
      isLoading={isLoading}
      above={total !== undefined && <Count total={total} />}
      initialNumToRender={12}
      keyExtractor={({ ID }) => String(ID)}
      renderItem={({ item, index }) => (
        <View style={styles.card}>
          <LearningPathCard
            item={item}
            fromSeeAllScreen
            itemPressDisabled={isLoading}
            setPressedItemId={press(item, index)}
          />
        </View>
      )}
      contentContainerStyle={styles.list}
    />
  );
}

function Count({ total }: { total: number }) {
  const { totalXLearningPathsListed: text } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  return (
    <Text style={[styles.count, { color }]}>
      <PartedText text={aroundNumber(text, total)} emphasis={{ style: styles.number }} />
    </Text>
  );
}

const styles = StyleSheet.create({
  count: { fontSize: actuatedNormalize(14), marginHorizontal: '5%', marginVertical: 10 },
  number: { fontFamily: fontFamily.semiBold },
  card: { alignItems: 'center' },
  list: { gap: actuatedNormalize(20) },
});
