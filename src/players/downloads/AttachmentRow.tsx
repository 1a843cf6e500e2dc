import { useEffect, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { getFileType } from '@/core/enumerations';
import { language, useLanguage } from '@/core/language';
import { openOutside } from '@/core/links/openOutside';
import { modals, show } from '@/core/modal';
import { writtenDate } from '@/core/rules';
import { store } from '@/core/store';
import { figures } from '@/core/text';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { IconButton } from '@/core/ui/IconButton';
import { failureText } from '@/net/failure';
import type { AttachmentRecord } from '@/net/records';
import { isConnected } from '@/platform/network';
import {
  checkDocument,
  downloadAttachment,
  nameOfAttachment,
  openDownloaded,
  viewerFor,
} from './openFiles';

interface Props {
  item: AttachmentRecord;
  /** The right button takes the file away. */
  type?: 'delete';
  /** Takes the place of what the right button does. */
  rightFunction?: () => void;
  /** The resource of a group, which some users may delete. */
  socialGroup?: boolean;
  deleteResource?: (id: number) => void;
  isTaskDisabled?: () => boolean;
}

/** Some files come without a name. */
const titleOf = ({ attachmentName, fileType }: AttachmentRecord): string =>
  attachmentName?.trim() || getFileType(fileType).name;

const isLink = ({ fileType }: AttachmentRecord): boolean => fileType === 'url';

async function hasNetwork(): Promise<boolean> {
  if (await isConnected().catch(() => true)) return true;
  store.dispatch(show(modals.error, { text: language.internetError }));
  return false;
}

async function openLink({ fileUrl }: AttachmentRecord): Promise<void> {
  if (await hasNetwork()) await openOutside(fileUrl ?? '');
}

/** A file that was loaded once is opened from the device. */
function useFile(item: AttachmentRecord) {
  const name = nameOfAttachment(item);
  const [stored, setStored] = useState<string>();
  const [isLoading, setLoading] = useState(false);
  useEffect(() => {
    let isOver = false;
    void checkDocument(name).then((isThere) => isThere && !isOver && setStored(name));
    return () => {
      isOver = true;
    };
  }, [name]);

  const open = async () => {
    const viewer = viewerFor(name);
    if (!(await hasNetwork())) return viewer.close();
    if (stored === name) return openDownloaded(name, viewer);
    setLoading(true);
    try {
      if (await downloadAttachment(item, viewer)) setStored(name);
    } catch (reason) {
      store.dispatch(show(modals.error, { text: failureText(reason) }));
    }
    setLoading(false);
  };
  return { isLoading, open };
}

const buttons = {
  delete: [require('@assets/images/trashIcon.png'), 'delete'],
  link: [require('@assets/images/linkIcon64x64.png'), 'open'],
  file: [require('@assets/images/cloudDownloadIcon.png'), 'download'],
} as const;

/** An attached file or link, and what can be done with it. */
export function AttachmentRow(props: Props) {
  const { item, type, rightFunction, deleteResource } = props;
  const texts = useLanguage();
  const { isLoading, open } = useFile(item);
  const isDisabled = props.isTaskDisabled?.() ?? false;
  const act = () => void (isLink(item) ? openLink(item) : open());
  const [icon, action] = buttons[type ?? (isLink(item) ? 'link' : 'file')];
  const askToDelete = () => {
    const func = () => deleteResource?.(item.id);
    store.dispatch(
      show(modals.confirm, { text: texts.sureDeleteResource, buttonText: texts.delete, func }),
    );
  };
  return (
    <View style={styles.row}>
      {isLink(item) ? (
        <Touchable role="link" onPress={act} style={styles.main}>
          <Content item={item} />
        </Touchable>
      ) : (
        <View style={styles.main}>
          <Content item={item} />
        </View>
      )}
      {props.socialGroup && item.CanDeleteResource && (
        <FileButton
          label={`${texts.delete}: ${titleOf(item)}`}
          icon={buttons.delete[0]}
          isFaint={isDisabled}
          onPress={askToDelete}
        />
      )}
      {isLoading ? (
        <ActivityIndicator size={20} color={Colors.thirdColor} style={styles.button} />
      ) : (
        <FileButton
          label={`${texts[action]}: ${titleOf(item)}`}
          icon={icon}
          isFaint={isDisabled}
          disabled={isDisabled}
          onPress={rightFunction ?? act}
        />
      )}
    </View>
  );
}

function Content({ item }: { item: AttachmentRecord }) {
  const { primaryTextColor } = useThemeColors();
  const { courseName, submitDate, size, fileType } = item;
  const color = isLink(item) ? Colors.unitTouchableTextColor : primaryTextColor;
  const hasSize = !isLink(item) && size !== undefined && size !== -1;
  const details = [
    courseName,
    writtenDate(submitDate, 'DD MMMM HH:mm'),
    hasSize && figures(`${(size / 1_000_000).toFixed(2)} MB`),
  ].filter(Boolean);
  return (
    <>
      <Image source={getFileType(fileType).image} resizeMode="contain" style={styles.kind} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.name, { color }]}>
          {titleOf(item)}
        </Text>
        {details.length > 0 && (
          <View style={styles.details}>
            {details.map((text, index) => (
              <Text key={index} numberOfLines={2} style={styles.detail}>
                {text}
              </Text>
            ))}
          </View>
        )}
      </View>
    </>
  );
}

interface FileButtonProps {
  label: string;
  icon: ImageSourcePropType;
  isFaint: boolean;
  disabled?: boolean;
  onPress: () => void;
}

function FileButton({ isFaint, ...button }: FileButtonProps) {
  return (
    <IconButton
      size={designWidth / 20}
      color={Colors.thirdColor}
      style={[styles.button, isFaint && styles.faint]}
      {...button}
    />
  );
}

const kindSize = designWidth / 10;

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderColor: 'rgb(231,231,231)',
    borderRadius: 8,
    borderWidth: 1,
    flexDirection: 'row',
    padding: actuatedNormalize(10),
  },
  main: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 10 },
  kind: { height: kindSize, width: kindSize },
  texts: { flex: 1, gap: 3 },
  name: { fontFamily: fontFamily.semiBold, fontSize: designWidth / 27 },
  details: { columnGap: 10, flexDirection: 'row', flexWrap: 'wrap' },
  detail: {
    color: Colors.thirdColor,
    flexShrink: 1,
    fontFamily: fontFamily.semiBold,
    fontSize: designWidth / 32,
  },
  button: { alignItems: 'center', height: 44, justifyContent: 'center', width: 40 },
  faint: { opacity: 0.5 },
});
