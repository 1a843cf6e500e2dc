import axios, { type AxiosResponse } from 'axios';
import { Platform } from 'react-native';
import { buildConfig, editionConfig } from '@/core/edition';
import { language } from '@/core/language';
import { openOutside } from '@/core/links/openOutside';
import { hide, modals, openDialogs, show, type ModalKind } from '@/core/modal';
import { allDialogsLeft, untilNoDuty } from '@/core/navigation/arrivals';
import { store } from '@/core/store';
import { asFailure } from '@/net/failure';
import { appVersion } from '@/platform/appInfo';
import { isUpdateInStore } from '@/platform/appStore';
import { readRemoteText } from '@/platform/remoteConfig';

const { bundleId } = buildConfig;
const isIos = () => Platform.OS === 'ios';

/** Compares dotted numbers; a missing part counts as 0. */
export function isLower(version: string, other: string): boolean {
  const [own, others] = [version, other].map((text) => {
    if (!/^\d+(\.\d+)*$/.test(text)) throw new Error(`No version: ${text.slice(0, 20)}`);
    return text.split('.').map(Number);
  });
  const length = Math.max(own!.length, others!.length);
  for (let part = 0; part < length; part++) {
    const difference = (own![part] ?? 0) - (others![part] ?? 0);
    if (difference) return difference < 0;
  }
  return false;
}

/** Where customers who don't use the stores put their packages. */
function downloadPage(): string | undefined {
  const pages = editionConfig.brandingAppUpdateAdress;
  const page = Object.hasOwn(pages, bundleId) ? pages[bundleId] : undefined;
  if (typeof page === 'object') return page[isIos() ? 'ios' : 'android'];
  return page;
}

const noCache = { 'Cache-Control': 'no-cache', Pragma: 'no-cache', Expires: '0' };

async function versionAt(page: string): Promise<string> {
  const ask = (address: string): Promise<AxiosResponse<string>> =>
    axios.get(address, { headers: noCache, responseType: 'text', timeout: 30_000 });
  const address = `${page}version.txt`;
  const { data } = await ask(address).catch((reason: unknown) => {
    const moved: unknown = asFailure(reason).response?.headers.location;
    if (typeof moved !== 'string') throw reason;
    return ask(new URL(moved, address).href);
  });
  return data.trim();
}

const storePage = (): string | undefined => {
  if (!isIos()) return `https://play.google.com/store/apps/details?id=${bundleId}`;
  return buildConfig.appId && `https://apps.apple.com/app/id${buildConfig.appId}`;
};

const isUpdateAvailable = () => isUpdateInStore((version) => isLower(appVersion, version));

/** Where a newer version can be had; nothing when there is none. */
async function findUpdate(): Promise<string | undefined> {
  const page = downloadPage();
  const isOutsideStores = isIos() ? page : buildConfig.apkOnFtp;
  if (!isOutsideStores) return (await isUpdateAvailable()) ? storePage() : undefined;
  return page && isLower(appVersion, await versionAt(page)) ? page : undefined;
}

/** The dialog that came last. */
let offer: object | null = null;
let lastCheck = 0;
let answeredCheck = 0;

/** Checks may overlap: the answer of one is taken unless a later check has had its own. */
function takeAnswer(check: number): boolean {
  if (check < answeredCheck) return false;
  answeredCheck = check;
  return true;
}

const isOffered = (kind: ModalKind): boolean =>
  openDialogs(store.getState().modal).some(
    ({ modalType, request }) => modalType === kind && request === offer,
  );

function withdraw(): void {
  if (offer) store.dispatch(hide(offer));
  offer = null;
}

export async function showUpdateModal(address: string, check = ++lastCheck): Promise<void> {
  const isForced = (await readRemoteText('force_to_update', 30_000)) === 'true';
  const mustUpdate = isForced && buildConfig.skipForceUpdate !== 'true';
  if (!takeAnswer(check)) return;
  const kind = mustUpdate ? modals.forcedUpdate : modals.info;
  if (isOffered(kind)) return;
  withdraw();
  const leave = async () => {
    // Who comes back without the new version finds the dialog again.
    if (await openOutside(address)) await showUpdateModal(address);
  };
  // The servers may have answered late: an exam goes on, and what can be put off waits its turn.
  await (mustUpdate ? untilNoDuty() : allDialogsLeft());
  if (!takeAnswer(check)) return;
  store.dispatch(
    show(kind, {
      header: language.warning,
      text: language.downloadToClick,
      func: () => void leave().catch(() => undefined),
      askAgain: checkNewVersion,
    }),
  );
  offer = store.getState().modal.request;
}

/** Nobody is kept from signing in because this fails. */
export function checkNewVersion(): void {
  if (buildConfig.skipVersionCheck) return;
  const check = ++lastCheck;
  void findUpdate()
    .then((address) => {
      if (address) return showUpdateModal(address, check);
      if (takeAnswer(check)) withdraw();
    })
    .catch(() => undefined);
}
