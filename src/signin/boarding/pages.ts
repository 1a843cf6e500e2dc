/*
 * Holds the list of boarding pages with their pictures and chooses which drawing of a scene suits
 * a window's proportions.
 */
import type { ImageSourcePropType } from 'react-native';

/** The scenes were drawn for each of these, so that none loses what it shows. */
type WindowForm = 'phone' | 'tablet' | 'wide';

interface BoardingPageRecord {
  /**
   * Ids must follow the list's order from 1 on, because useBoardingPage turns an id into an index
   * with id - 1. They also form text keys such as boardingHeader2.
   */
  id: 1 | 2 | 3;
  images: Record<WindowForm, ImageSourcePropType>;
}

export type BoardingPageId = BoardingPageRecord['id'];

export const boardingPages: readonly BoardingPageRecord[] = [
  {
    id: 1,
    images: {
      phone: require('@assets/images/boarding/1.jpg'),
      tablet: require('@assets/images/boarding/1-tablet.jpg'),
      wide: require('@assets/images/boarding/1-wide.jpg'),
    },
  },
  {
    id: 2,
    images: {
      phone: require('@assets/images/boarding/2.jpg'),
      tablet: require('@assets/images/boarding/2-tablet.jpg'),
      wide: require('@assets/images/boarding/2-wide.jpg'),
    },
  },
  {
    id: 3,
    images: {
      phone: require('@assets/images/boarding/3.jpg'),
      tablet: require('@assets/images/boarding/3-tablet.jpg'),
      wide: require('@assets/images/boarding/3-wide.jpg'),
    },
  },
];

/**
 * Width is compared first: 844 by 390 is wide, 390 by 844 gives 0.46 and is a phone, 768 by 1024
 * gives 0.75 and is a tablet. A square window counts as a tablet.
 */
export function formOf(width: number, height: number): WindowForm {
  if (width > height) return 'wide';
  return width / height > 0.6 ? 'tablet' : 'phone';
}
