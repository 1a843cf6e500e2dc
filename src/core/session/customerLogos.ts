import { getSystemParametersForLogos } from '@/net/system';
import { deleteFile, keepPicture } from '@/platform/files';
import { store } from '../store';
import { setSplashAndAboutLogos } from '../store/systemParameters';
import { logoAddresses } from './switches';

export async function deleteSplashAndAboutLogos(): Promise<void> {
  const { lightModeLogoSource, darkModeLogoSource } =
    store.getState().systemParameters.splashAndAboutLogos;
  for (const source of [lightModeLogoSource, darkModeLogoSource])
    if (source) await deleteFile(source).catch(() => undefined);
}

/** The customer's own logos take the place of the edition's on the start and the about page. */
export async function getSplashAndAboutLogos(): Promise<void> {
  try {
    const { dark, light } = logoAddresses(await getSystemParametersForLogos());
    // A name of its own each time: pictures are cached by their address.
    const time = Date.now();
    const lightModeLogoSource = await keepPicture(light, `LightModeLogo${time}.png`);
    const darkModeLogoSource = await keepPicture(dark, `DarkModeLogo${time}.png`);
    await deleteSplashAndAboutLogos();
    store.dispatch(setSplashAndAboutLogos({ lightModeLogoSource, darkModeLogoSource }));
  } catch {
    // The logos of the last time stay.
  }
}
