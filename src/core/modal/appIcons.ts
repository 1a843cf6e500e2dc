import type { ImageSourcePropType } from 'react-native';

/** Companies, by their code, whose users get a launcher icon of their own. */
export const CompanyIcons = { ivqa: true, borvique: true, kalmetegitim: true } as const;

export const SpecialDays = {
  specialdayfirst: 'specialdayfirst',
  specialdaysecond: 'specialdaysecond',
  specialdaythird: 'specialdaythird',
  specialdayfourth: 'specialdayfourth',
  specialdayfifth: 'specialdayfifth',
} as const;

type AppIcon = keyof typeof CompanyIcons | keyof typeof SpecialDays | 'ic_launcher';

const pictures: Record<AppIcon, ImageSourcePropType> = {
  ic_launcher: require('@assets/specialLogos/ic_launcher.png'),
  ivqa: require('@assets/specialLogos/ivqa.png'),
  borvique: require('@assets/specialLogos/borvique.png'),
  kalmetegitim: require('@assets/specialLogos/kalmetegitim.png'),
  specialdayfirst: require('@assets/specialLogos/specialdayfirst.png'),
  specialdaysecond: require('@assets/specialLogos/specialdaysecond.png'),
  specialdaythird: require('@assets/specialLogos/specialdaythird.png'),
  specialdayfourth: require('@assets/specialLogos/specialdayfourth.png'),
  specialdayfifth: require('@assets/specialLogos/specialdayfifth.png'),
};

const isAppIcon = (name: string): name is AppIcon => Object.hasOwn(pictures, name);

export const pictureOfAppIcon = (name: string): ImageSourcePropType =>
  pictures[isAppIcon(name) ? name : 'ic_launcher'];
