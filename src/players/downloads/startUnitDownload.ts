import { activityUnitTypes, getUnitProperties, getUnitType } from '@/core/enumerations';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { setPdfSettingsDetail } from '@/core/store/activity';
import { checkRegisteredToActivity } from '@/net/activities';
import { getAiccIds } from '@/net/courseData';
import { failureText } from '@/net/failure';
import { getVideoInfo, getVideoToken, videoService } from '@/net/hostedVideo';
import { getPdfSettingsDetail } from '@/net/pdfSettings';
import type { UnitRecord } from '@/net/records';
import { storedName } from '@/platform/fileName';
import { isConnected, isOnCellular } from '@/platform/network';
import { downloadUnitFile, pathOfUnitFile } from './unitDownloads';

/** The service's names may end in "?", and may lack the ending of their kind. */
export function videoFileName(name: string): string {
  const plain = name.replace(/\?$/, '');
  return plain.includes('mp4') ? plain : `${plain}.mp4`;
}

interface Source {
  fileUrl: string;
  attachmentName: string;
  image: string;
}

async function videoSource({ unitID, playUrl }: UnitRecord): Promise<Source | undefined> {
  const { base, client } = await videoService();
  const { Token } = await getVideoToken(base, client, Math.random());
  const video = await getVideoInfo(base, Token ?? '', playUrl?.playUrl ?? '');
  // Some videos can only be watched on a page of the service.
  if (!video.VideoUri) return undefined;
  return {
    fileUrl: video.VideoUri,
    attachmentName: storedName(videoFileName(video.VideoName ?? ''), unitID),
    image: video.Thumbnail ?? '',
  };
}

async function pdfSource({ unitID, course, playUrl }: UnitRecord): Promise<Source> {
  const courseId = course?.id ?? 0;
  const { array, pdfSource } = await getPdfSettingsDetail(courseId, playUrl?.playUrl ?? '');
  store.dispatch(setPdfSettingsDetail({ courseId, list: array, pdfSource }));
  return { fileUrl: pdfSource, attachmentName: String(unitID), image: '' };
}

/** Why a download can't begin on this network. */
async function objection(): Promise<string | undefined> {
  if (!(await isConnected().catch(() => true))) return language.internetError;
  const mayCost = store.getState().settings.cellularData;
  if (!mayCost && (await isOnCellular().catch(() => false))) return language.openCellularOption;
  return undefined;
}

const tell = (text: string) => void store.dispatch(show(modals.error, { text }));

/** Takes a video or PDF along for offline use, if the user may have it. */
export async function startUnitDownload(unit: UnitRecord): Promise<void> {
  const owner = sessionOwner();
  try {
    const { data } = await checkRegisteredToActivity(unit.activity);
    if (owner !== sessionOwner()) return;
    if (!data.activityList.activity) {
      const { warning: header, userNotRegisteredToCourse: text } = language;
      return void store.dispatch(show(modals.lockedInfo, { header, text }));
    }
    const reason = await objection();
    if (reason) return tell(reason);
    const isVideo = getUnitProperties(unit).type === activityUnitTypes.video;
    const source =
      getAiccIds(unit.playUrl).interactionId &&
      (await (isVideo ? videoSource(unit) : pdfSource(unit)));
    if (owner !== sessionOwner()) return;
    if (!source) return tell(language.videoCannotBePlayed);
    const fileContentType = isVideo ? activityUnitTypes.video : activityUnitTypes.pdf;
    const request = {
      ...source,
      ...getUnitType(unit),
      id: unit.unitID,
      fileContentType,
      title: unit.course?.title ?? '',
      subtitle: unit.course?.description ?? '',
    };
    const path = pathOfUnitFile({ fileContentType, fileName: source.attachmentName });
    await downloadUnitFile(request, unit, path, () => void startUnitDownload(unit));
  } catch (reason) {
    if (owner === sessionOwner()) tell(failureText(reason));
  }
}
