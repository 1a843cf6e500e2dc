import type { StyleProp, ViewProps, ViewStyle } from 'react-native';

export interface HtmlViewProps extends Omit<ViewProps, 'style'> {
  /**
   * An HTML text as the server sends it; it may hold anything. Several share one page, one below
   * the other: pages are dear to open.
   */
  htmlText?: string | readonly string[] | null;
  /** The room before each of several texts, for what the app draws there. */
  indent?: number;
  /** Tells where each of several texts begins. */
  onRows?: (tops: number[]) => void;
  style?: StyleProp<ViewStyle>;
  /** A fixed width; without it the view has its usual width and a space above. */
  specialWidth?: number;
  /** Pictures open the gallery when tapped. */
  onOpenImageOnZoomModal?: boolean;
  /** Entities are shown as characters; elsewhere they are markup that was stored encoded. */
  forExamResultScreen?: boolean;
  isCopyPasteAllowed?: boolean;
  /** The view stands on the white of a dialog, in either theme. */
  modal?: boolean;
  /** The text scrolls by itself; otherwise the view is as high as its content. */
  scrollEnabled?: boolean;
  loadEnd?: () => void;
  /** A blank of a gap-filling question was tapped; its number comes as text. */
  blankClicked?: (blank: string) => void;
}
