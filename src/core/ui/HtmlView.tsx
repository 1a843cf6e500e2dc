import { lazy, Suspense } from 'react';
import { View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { loadPageFont } from '@/platform/pageFont';
import { useTurn } from './html/useTurn';
import { windowWidth } from './sizes';

export interface HtmlViewProps extends Omit<ViewProps, 'style'> {
  /** An HTML text as the server sends it; it may hold anything. */
  htmlText?: string | null;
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

// The cleaner is large: it waits for the first text.
const HtmlPage = lazy(async () => {
  const [{ HtmlPage: Page }, fontRules] = await Promise.all([
    import('./html/HtmlPage'),
    loadPageFont(),
  ]);
  return { default: (props: HtmlViewProps) => <Page {...props} fontRules={fontRules} /> };
});

/** Draws every HTML text of the server, without the app's rights. */
export function HtmlView({ style, specialWidth, ...rest }: HtmlViewProps) {
  const hasTurn = useTurn();
  const size = {
    width: specialWidth ?? windowWidth * 0.83,
    marginTop: specialWidth === undefined ? 10 : 0,
  };
  return (
    <Suspense fallback={<View style={[size, style]} />}>
      {hasTurn ? <HtmlPage style={[size, style]} {...rest} /> : <View style={[size, style]} />}
    </Suspense>
  );
}
