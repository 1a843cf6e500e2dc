import { Image, Platform } from 'react-native';
import { contentFormatType } from '@/core/enumerations';
import { editionConfig } from '@/core/edition';
import { atMost } from '@/core/text';
import type { UnitRecord } from '@/net/records';
import { addressOfPicture } from '@/platform/pictures';

const own = [
  require('@assets/images/backArrow.png'),
  require('@assets/images/checkIcon.png'),
  require('@assets/images/chevronIcon.png'),
  require('@assets/images/fileTypes/file.png'),
  require('@assets/images/lockIcon.png'),
  require('@assets/images/playCircleIcon.png'),
  require('@assets/images/player.png'),
  require('@assets/images/searchIcon.png'),
  require('@assets/images/trashIcon.png'),
  require('@assets/images/videoFullscreen.png'),
  require('@assets/images/videoFullscreenExit.png'),
  require('@assets/images/videoPlay.png'),
  require('@assets/images/videoReplay.png'),
  require('@assets/images/videoSetting.png'),
  require('@assets/images/videoStop.png'),
  require('@assets/images/videoTenBack.png'),
  require('@assets/images/videoTenForward.png'),
];

/** A document is of no use offline without them. */
async function fetchReader(): Promise<void> {
  const [pdf] = await Promise.all([import('@/platform/pdf'), import('@/platform/zoom')]);
  await pdf.fetchReader();
}

/**
 * What stands around a downloaded unit: fetched only when it first shows, it may come too late.
 * Waits for what the unit can't be opened without.
 */
export async function fetchPartsFor({ course }: UnitRecord): Promise<void> {
  // Phones have the app's own.
  const pictures = Platform.OS === 'web' ? own.map(addressOfPicture) : [];
  for (const path of [course?.imageFileName, course?.largeImageFileName])
    if (path) pictures.push(editionConfig.imageBaseUrl + path);
  for (const picture of pictures) void Image.prefetch(picture).catch(() => undefined);
  if (course?.contentFormat === contentFormatType.pdf)
    await atMost(editionConfig.timeoutSecond * 1000, fetchReader()).catch(() => undefined);
}
