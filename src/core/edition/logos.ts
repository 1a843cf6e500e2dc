import type { ImageSourcePropType } from 'react-native';
import { buildConfig } from '@/platform/config';

/** Header logos and start pictures, each for a light and for a dark background. */
export interface LogoSet {
  lightLogo: ImageSourcePropType;
  darkLogo: ImageSourcePropType;
  splashLight: ImageSourcePropType;
  splashDark: ImageSourcePropType;
}

const logos = (
  lightLogo: ImageSourcePropType,
  darkLogo: ImageSourcePropType,
  splashLight = lightLogo,
  splashDark = darkLogo,
): LogoSet => ({ lightLogo, darkLogo, splashLight, splashDark });

const maker = () =>
  logos(
    require('@assets/brandLogos/ulvenaLight.png'),
    require('@assets/brandLogos/ulvenaDark.png'),
    require('@assets/brandLogos/ulvenaSplashLight.png'),
    require('@assets/brandLogos/ulvenaSplashDark.png'),
  );

// Each set is a function, so that only the pictures of this edition are registered at the start.
const logoSets: Record<string, () => LogoSet> = {
  ravokeplus: maker,
  ravokeplusdev: maker,
  vostra: () =>
    logos(
      require('@assets/brandLogos/vostraLight.png'),
      require('@assets/brandLogos/logo.png'),
      require('@assets/brandLogos/vostraSplashLight.png'),
      require('@assets/brandLogos/vostraSplashDark.png'),
    ),
  kelmo: () =>
    logos(
      require('@assets/brandLogos/kelmoLight.png'),
      require('@assets/brandLogos/kelmoDark.png'),
      require('@assets/brandLogos/kelmoSplashLight.png'),
      require('@assets/brandLogos/kelmoSplashDark.png'),
    ),
  trevani: () =>
    logos(
      require('@assets/brandLogos/trevaniLight.png'),
      require('@assets/brandLogos/trevaniDark.png'),
      require('@assets/brandLogos/trevaniSplashLight.png'),
      require('@assets/brandLogos/trevaniSplashDark.png'),
    ),
  oskabel: () =>
    logos(
      require('@assets/brandLogos/oskabelLight.png'),
      require('@assets/brandLogos/oskabelDark.png'),
      require('@assets/brandLogos/oskabelSplashLight.png'),
      require('@assets/brandLogos/oskabelSplashDark.png'),
    ),
  lunderi: () =>
    logos(
      require('@assets/brandLogos/lunderiLight.png'),
      require('@assets/brandLogos/lunderiDark.png'),
    ),
  dovumorvantis: () =>
    logos(
      require('@assets/brandLogos/dovuLight.png'),
      require('@assets/brandLogos/dovuDark.png'),
      require('@assets/brandLogos/dovuSplashLight.png'),
      require('@assets/brandLogos/dovuSplashDark.png'),
    ),
  quelbar: () =>
    logos(
      require('@assets/brandLogos/quelbarLight.png'),
      require('@assets/brandLogos/quelbarDark.png'),
      require('@assets/brandLogos/quelbarSplashLight.png'),
      require('@assets/brandLogos/quelbarSplashDark.png'),
    ),
  tindrel: () =>
    logos(
      require('@assets/brandLogos/tindrelLight.png'),
      require('@assets/brandLogos/tindrelDark.png'),
      require('@assets/brandLogos/tindrelSplashLight.png'),
      require('@assets/brandLogos/tindrelSplashDark.png'),
    ),
  sarvonik: () =>
    logos(
      require('@assets/brandLogos/sarvonikLight.png'),
      require('@assets/brandLogos/sarvonikLight.png'),
      require('@assets/brandLogos/sarvonikSplashLight.png'),
      require('@assets/brandLogos/sarvonikSplashDark.png'),
    ),
  plovantu: () =>
    logos(
      require('@assets/brandLogos/plovantuLight.png'),
      require('@assets/brandLogos/plovantuDark.png'),
      require('@assets/brandLogos/plovantuSplashLight.png'),
      require('@assets/brandLogos/plovantuSplashDark.png'),
    ),
  kedrimo: () =>
    logos(
      require('@assets/brandLogos/kedrimoLight.png'),
      require('@assets/brandLogos/kedrimoDark.png'),
      require('@assets/brandLogos/kedrimoSplashLight.png'),
      require('@assets/brandLogos/kedrimoSplashDark.png'),
    ),
  zolvaine: () =>
    logos(
      require('@assets/brandLogos/zolvaineLight.png'),
      require('@assets/brandLogos/zolvaineDark.png'),
      require('@assets/brandLogos/zolvaineSplashLight.png'),
      require('@assets/brandLogos/zolvaineSplashDark.png'),
    ),
  brevatol: () =>
    logos(
      require('@assets/brandLogos/brevatolLight.png'),
      require('@assets/brandLogos/brevatolDark.png'),
      require('@assets/brandLogos/brevatolSplashLight.png'),
      require('@assets/brandLogos/brevatolSplashDark.png'),
    ),
  hastrilvmr: () =>
    logos(
      require('@assets/brandLogos/hastrilvmrLight.png'),
      require('@assets/brandLogos/hastrilvmrDark.png'),
      require('@assets/brandLogos/hastrilvmrSplashLight.png'),
      require('@assets/brandLogos/hastrilvmrSplashDark.png'),
    ),
  gorlateknoloji: () =>
    logos(
      require('@assets/brandLogos/gorlateknolojiLight.png'),
      require('@assets/brandLogos/gorlateknolojiDark.png'),
      require('@assets/brandLogos/gorlateknolojiSplashLight.png'),
      require('@assets/brandLogos/gorlateknolojiSplashDark.png'),
    ),
  fluvenbusinessacademy: () =>
    logos(
      require('@assets/brandLogos/fluvenbusinessacademyLight.png'),
      require('@assets/brandLogos/fluvenbusinessacademyDark.png'),
      require('@assets/brandLogos/fluvenbusinessacademySplashLight.png'),
      require('@assets/brandLogos/fluvenbusinessacademySplashDark.png'),
    ),
  gorlabankacilikokulu: () =>
    logos(
      require('@assets/brandLogos/gorlabankacilikokuluLight.png'),
      require('@assets/brandLogos/gorlabankacilikokuluDark.png'),
      require('@assets/brandLogos/gorlabankacilikokuluSplashLight.png'),
      require('@assets/brandLogos/gorlabankacilikokuluSplashDark.png'),
    ),
  wextaro: () =>
    logos(
      require('@assets/brandLogos/wextaroLight.png'),
      require('@assets/brandLogos/wextaroDark.png'),
      require('@assets/brandLogos/wextaroSplashLight.png'),
      require('@assets/brandLogos/wextaroSplashDark.png'),
    ),
  jandrovakademi: () =>
    logos(
      require('@assets/brandLogos/jandrovakademiLight.png'),
      require('@assets/brandLogos/jandrovakademiDark.png'),
      require('@assets/brandLogos/jandrovakademiSplashLight.png'),
      require('@assets/brandLogos/jandrovakademiSplashDark.png'),
    ),
  ulvenakampus: () =>
    logos(
      require('@assets/brandLogos/ulvenakampusLight.png'),
      require('@assets/brandLogos/ulvenakampusLight.png'),
      require('@assets/brandLogos/ulvenakampusSplashLight.png'),
      require('@assets/brandLogos/ulvenakampusSplashDark.png'),
    ),
  mirvosa: () =>
    logos(
      require('@assets/brandLogos/mirvosaLight.png'),
      require('@assets/brandLogos/mirvosaLight.png'),
      require('@assets/brandLogos/mirvosaSplashLight.png'),
      require('@assets/brandLogos/mirvosaSplashDark.png'),
    ),
  dranel: () =>
    logos(
      require('@assets/brandLogos/dranelLight.png'),
      require('@assets/brandLogos/dranelDark.png'),
      require('@assets/brandLogos/dranelSplashLight.png'),
      require('@assets/brandLogos/dranelSplashDark.png'),
    ),
  yvestor: () =>
    logos(
      require('@assets/brandLogos/yvestorLight.png'),
      require('@assets/brandLogos/yvestorDark.png'),
      require('@assets/brandLogos/yvestorSplashLight.png'),
      require('@assets/brandLogos/yvestorSplashDark.png'),
    ),
  corviantiakademi: () =>
    logos(
      require('@assets/brandLogos/corviantiakademiLight.png'),
      require('@assets/brandLogos/corviantiakademiDark.png'),
      require('@assets/brandLogos/corviantiakademiSplashLight.png'),
      require('@assets/brandLogos/corviantiakademiSplashDark.png'),
    ),
  peldaakademi: () =>
    logos(
      require('@assets/brandLogos/peldaakademiLight.png'),
      require('@assets/brandLogos/peldaakademiDark.png'),
      require('@assets/brandLogos/peldaakademiSplashLight.png'),
      require('@assets/brandLogos/peldaakademiSplashDark.png'),
    ),
  surnavakademi: () =>
    logos(
      require('@assets/brandLogos/surnavakademiLight.png'),
      require('@assets/brandLogos/surnavakademiDark.png'),
      require('@assets/brandLogos/surnavakademiSplashLight.png'),
      require('@assets/brandLogos/surnavakademiSplashDark.png'),
    ),
  galmirakademi: () =>
    logos(
      require('@assets/brandLogos/galmirakademiLight.png'),
      require('@assets/brandLogos/galmirakademiDark.png'),
      require('@assets/brandLogos/galmirakademiSplashLight.png'),
      require('@assets/brandLogos/galmirakademiSplashDark.png'),
    ),
};

export function getLogos(name: string = buildConfig.name): LogoSet {
  if (Object.hasOwn(logoSets, name)) return logoSets[name]!();
  return logos(
    require('@assets/brandLogos/ulvenaLight.png'),
    require('@assets/brandLogos/ulvenaDark.png'),
  );
}
