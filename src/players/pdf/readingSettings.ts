import { store } from '@/core/store';
import type { PdfSettings } from '@/core/store/activity';
import { atMost } from '@/core/text';
import { getPdfSettingsDetail } from '@/net/pdfSettings';
import type { UnitRecord } from '@/net/records';

/** How a document wants to be read. */
export interface ReadingSettings {
  /** How long a page must stay on the screen to count as read, in milliseconds. */
  pageTimeoutTrashold: number;
  /** The pages with a time of their own, counted from 1. */
  timeOutTrasholdArr: { page: number; time: number }[];
  /** The pages can be read in any order. */
  navigationEnabled: boolean;
}

export const usualSettings: ReadingSettings = {
  pageTimeoutTrashold: 2000,
  timeOutTrasholdArr: [],
  navigationEnabled: false,
};

const milliseconds = (seconds: string): number => Number.parseFloat(seconds) * 1000 || 0;

/** "page-3:10": five characters of any kind, the page, and its seconds. */
function readTime(entry: string) {
  const [page = '', seconds = ''] = entry.slice(5).split(':');
  return { page: Number(page), time: milliseconds(seconds) };
}

export function setPdfSettingVariables(list: PdfSettings['list']): ReadingSettings {
  const settings = { ...usualSettings };
  for (const { name, value } of list) {
    if (name === 'pageTimeoutTrashold')
      settings.pageTimeoutTrashold = milliseconds(value) || usualSettings.pageTimeoutTrashold;
    if (name === 'navigationEnable') settings.navigationEnabled = value === '1';
    if (name === 'timeOutTrasholdArr' && value.trim())
      settings.timeOutTrasholdArr = [
        ...settings.timeOutTrasholdArr,
        ...value.split(',').map(readTime),
      ];
  }
  return settings;
}

export const timeOfPage = (page: number, settings: ReadingSettings | null): number =>
  settings?.timeOutTrasholdArr.find((entry) => entry.page === page)?.time ||
  (settings ?? usualSettings).pageTimeoutTrashold;

export interface LoadedSettings {
  /** None when nobody could tell them. */
  settings: ReadingSettings | null;
  /** Where the document itself lies. */
  pdfSource?: string;
}

/** Milliseconds that a document which is on the device waits for its servers. */
export const serverTimeout = 4000;

/** From the server, else as they were when the document was downloaded. */
export async function loadSettings({ course, playUrl }: UnitRecord): Promise<LoadedSettings> {
  if (!course) return { settings: null };
  const stored = store.getState().activity.cachedPutParams.pdfListSettingDetail[course.id];
  const asked = getPdfSettingsDetail(course.id, playUrl?.playUrl ?? '').catch(() => undefined);
  const answer = await (stored ? atMost(serverTimeout, asked) : asked);
  const list = answer?.array ?? stored?.list;
  if (!list) return { settings: null };
  return {
    settings: setPdfSettingVariables(list),
    pdfSource: answer ? answer.pdfSource : stored?.pdfSource,
  };
}
