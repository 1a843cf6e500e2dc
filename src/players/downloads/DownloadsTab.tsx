import { useEffect, useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { activityUnitTypes } from '@/core/enumerations';
import { editionConfig } from '@/core/edition';
import { language, useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store, useAppSelector } from '@/core/store';
import type { DownloadedItem } from '@/core/store/activity';
import { delDownloadedItem } from '@/core/store/downloads';
import { figures } from '@/core/text';
import {
  designWidth,
  fontFamily,
  smallText,
  StyleVariables,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { IconButton } from '@/core/ui/IconButton';
import { Loading } from '@/core/ui/Loading';
import { hasFile } from '@/platform/downloads';
import { openDownloaded } from './openFiles';
import { pathOfUnitFile } from './unitDownloads';

/** Meanwhile the downloads of activities that the user has left are taken out. */
const settlingTime = 3000;

/** The unit files that can be opened without a network. */
export function DownloadsTab() {
  const { noDownloadedTitle, noDownloadedMessage } = useLanguage();
  const records = useAppSelector(({ activity }) => activity.downloadedList.activities);
  const [isSettling, setSettling] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setSettling(false), settlingTime);
    return () => clearTimeout(timer);
  }, []);
  if (isSettling) return <Loading />;
  // Keys that are numbers come in their order.
  const items = Object.values(records).filter(({ state }) => state === 'FINISHED');
  return (
    <FlatList
      data={items}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <DownloadRow item={item} />}
      ListEmptyComponent={
        <EmptyStateView
          couldntFindIcon={require('@assets/images/cloudDownloadIcon.png')}
          couldntFindHeader={noDownloadedTitle}
          couldntFindText={noDownloadedMessage}
        />
      }
      contentContainerStyle={styles.list}
    />
  );
}

async function open(item: DownloadedItem): Promise<void> {
  // A device that runs out of room may have taken the file away.
  if (!(await hasFile(pathOfUnitFile(item)).catch(() => false)))
    return void store.dispatch(show(modals.error, { text: language.couldntFindWhatYouSearched }));
  const { unit, title = '' } = item;
  switch (item.fileContentType) {
    case activityUnitTypes.video: {
      const params = { unit, fileUri: pathOfUnitFile(item), title };
      return void NavigationService.navigate('VideoPlayerScreen', params);
    }
    case activityUnitTypes.pdf: {
      const params = { unit, source: pathOfUnitFile(item), title };
      return void NavigationService.navigate('Pdf', params);
    }
    default:
      void openDownloaded(item.fileName);
  }
}

function DownloadRow({ item }: { item: DownloadedItem }) {
  const { sureToDelete, delete: deleteText } = useLanguage();
  const { primaryTextColor, transparentText } = useThemeColors();
  const { id, title, size } = item;
  const picture = item.unit.course?.imageFileName;
  const isVideo = item.fileContentType === activityUnitTypes.video;
  const askToDelete = () =>
    store.dispatch(
      show(modals.confirm, {
        text: sureToDelete,
        buttonText: deleteText,
        func: () => store.dispatch(delDownloadedItem(id)),
      }),
    );
  return (
    <View style={styles.row}>
      <Touchable onPress={() => void open(item)} style={styles.main}>
        <Image
          source={picture ? { uri: editionConfig.imageBaseUrl + picture } : undefined}
          style={styles.picture}
        />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={[styles.title, { color: primaryTextColor }]}>
            {title}
          </Text>
          <View style={styles.second}>
            <Image
              source={
                isVideo
                  ? require('@assets/images/playCircleIcon.png')
                  : require('@assets/images/fileTypes/file.png')
              }
              resizeMode="contain"
              tintColor={transparentText}
              style={styles.kind}
            />
            {size !== undefined && (
              <Text style={[styles.size, { color: transparentText }]}>{figures(`${size} MB`)}</Text>
            )}
          </View>
        </View>
      </Touchable>
      <IconButton
        label={`${deleteText}: ${String(title)}`}
        icon={require('@assets/images/trashIcon.png')}
        size={20}
        color={transparentText}
        hitSlop={8}
        onPress={askToDelete}
        style={styles.trash}
      />
    </View>
  );
}

const pictureSize = designWidth * 0.16;

const styles = StyleSheet.create({
  list: { alignSelf: 'center', flexGrow: 1, paddingVertical: 12, width: '90%' },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, paddingVertical: 8 },
  main: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 12 },
  picture: {
    backgroundColor: '#88888833',
    borderRadius: 8,
    height: pictureSize,
    width: pictureSize,
  },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: fontFamily.semiBold, fontSize: StyleVariables.unitEducationTitleText },
  second: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  kind: { height: 16, width: 16 },
  size: { fontSize: smallText(13) },
  trash: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
});
