import { FlatList, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { actuatedNormalize, Text, Touchable, useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { Loading } from '@/core/ui/Loading';
import type { ActivityRecord } from '@/net/records';
import { ActivityRow } from './ActivityRow';
import { useArrival } from './useArrival';
import { useMyActivities } from './useMyActivities';

const open = (activity: ActivityRecord) =>
  void NavigationService.navigate('ActivityDetail', {
    activity,
    headerShown: true,
    title: activity.title,
  });

/** Stands in for the page of the user's own courses. */
export default function PlainActivityList() {
  useArrival();
  const { mine, retry } = useMyActivities();
  const { backgroundColor } = useThemeColors();
  if (mine.state === 'loading') return <Loading />;
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {mine.state === 'failed' ? (
        <Failure text={mine.text} retry={retry} />
      ) : (
        <FlatList
          data={mine.activities}
          keyExtractor={({ id }) => String(id)}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => <ActivityRow activity={item} onPress={() => open(item)} />}
          ListEmptyComponent={
            <EmptyStateView couldntFindIcon={require('@assets/images/bookIcon.png')} />
          }
        />
      )}
    </View>
  );
}

function Failure({ text, retry }: { text: string; retry: () => void }) {
  const language = useLanguage();
  const { primaryTextColor } = useThemeColors();
  return (
    <View style={styles.failure}>
      <Text style={[styles.message, { color: primaryTextColor }]}>{text}</Text>
      <Touchable onPress={retry} style={[styles.retry, { borderColor: primaryTextColor }]}>
        <Text style={{ color: primaryTextColor }}>{language.retry}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { padding: actuatedNormalize(20), gap: actuatedNormalize(16) },
  failure: {
    alignItems: 'center',
    flex: 1,
    gap: actuatedNormalize(16),
    justifyContent: 'center',
    padding: actuatedNormalize(32),
  },
  message: { fontSize: actuatedNormalize(16), textAlign: 'center' },
  retry: { borderRadius: 7, borderWidth: 1, paddingHorizontal: 24, paddingVertical: 12 },
});
