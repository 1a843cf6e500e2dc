import type { ImageSourcePropType } from 'react-native';

interface BoardingPageRecord {
  id: 1 | 2 | 3;
  image: ImageSourcePropType;
  /** The same scene for windows that are wider than high. */
  wideImage: ImageSourcePropType;
}

export type BoardingPageId = BoardingPageRecord['id'];

export const boardingPages: readonly BoardingPageRecord[] = [
  {
    id: 1,
    image: require('@assets/images/boarding/1.jpg'),
    wideImage: require('@assets/images/boarding/1-wide.jpg'),
  },
  {
    id: 2,
    image: require('@assets/images/boarding/2.jpg'),
    wideImage: require('@assets/images/boarding/2-wide.jpg'),
  },
  {
    id: 3,
    image: require('@assets/images/boarding/3.jpg'),
    wideImage: require('@assets/images/boarding/3-wide.jpg'),
  },
];

const inViewFrom = 0.35;

/** The one page that counts as in view; none while two of them do. */
export function pageInView(offset: number, width: number): BoardingPageId | undefined {
  const position = offset / width;
  const shown = boardingPages.filter((_, index) => 1 - Math.abs(position - index) >= inViewFrom);
  return shown.length === 1 ? shown[0]?.id : undefined;
}
