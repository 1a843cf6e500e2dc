import { loadOnce } from '@/net/loadedOnce';
import { getSystemParametersForLogos } from '@/net/system';
import { deletePicture, keepPicture } from '@/platform/files';
import { persistence, store } from '../store';
import { setSplashAndAboutLogos, type SplashAndAboutLogos } from '../store/systemParameters';
import { logoAddresses } from '../rules/switches';

async function deleteLogos({
  lightModeLogoSource,
  darkModeLogoSource,
}: SplashAndAboutLogos): Promise<void> {
  for (const source of [lightModeLogoSource, darkModeLogoSource])
    if (source) await deletePicture(source).catch(() => undefined);
}

export const deleteSplashAndAboutLogos = (): Promise<void> =>
  deleteLogos(store.getState().systemParameters.splashAndAboutLogos);

async function loadLogos(isWanted: () => boolean): Promise<void> {
  const { dark, light } = logoAddresses(await getSystemParametersForLogos());
  if (!dark || !light) return;
  // A name of its own each time: pictures are cached by their address.
  const time = Date.now();
  const lightModeLogoSource = await keepPicture(light, `LightModeLogo${time}.png`);
  const darkModeLogoSource = await keepPicture(dark, `DarkModeLogo${time}.png`).catch(
    async (reason: unknown) => {
      await deletePicture(lightModeLogoSource);
      throw reason;
    },
  );
  const logos = { lightModeLogoSource, darkModeLogoSource };
  // Another company's people may sign in next.
  if (!isWanted()) return deleteLogos(logos);
  const before = store.getState().systemParameters.splashAndAboutLogos;
  store.dispatch(setSplashAndAboutLogos(logos));
  // The next start must not look for those that are gone.
  await persistence.flush();
  await deleteLogos(before);
}

/**
 * The customer's own logos take the place of the edition's on the start and the about page. Until
 * they have come, those of the last time stay.
 */
export async function getSplashAndAboutLogos(): Promise<void> {
  await loadOnce('logos', loadLogos);
}
