/*
 * Shows an icon and two texts in the current language in the middle of the tab, without loading
 * anything.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { EmptyStateView } from '@/core/ui/EmptyStateView';

/** What can be had without a network; nothing can be downloaded yet. */
export function DownloadsTab() {
  const { noDownloadedTitle, noDownloadedMessage } = useLanguage();
  return (
    <View style={styles.tab}>
      <EmptyStateView
        couldntFindIcon={require('@assets/images/cloudDownloadIcon.png')}
        couldntFindHeader={noDownloadedTitle}
        couldntFindText={noDownloadedMessage}
      />
    </View>
  );
}

/**
 * Without flex the view would be only as tall as its content, and centring would have no effect.
 */
const styles = StyleSheet.create({ tab: { flex: 1, justifyContent: 'center' } });
