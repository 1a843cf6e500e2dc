import { lazy, Suspense, useState } from 'react';
import { View } from 'react-native';
import { loadPageFont } from '@/platform/pageFont';
import { HtmlPage as Page, type HtmlPageProps } from './html/HtmlPage';
import { PlainHtml } from './html/PlainHtml';
import { plainText } from './html/plainText';
import type { HtmlViewProps } from './html/props';
import { removeHtmlTags } from '../text/tags';
import { useTurn } from './html/useTurn';
import { useWindow } from './sizes';

/** What every text has around it. */
export const htmlMargin = 8;

async function loadPage() {
  const font = await loadPageFont();
  return {
    default: (props: Omit<HtmlPageProps, 'font'>) => <Page {...props} font={font} />,
  };
}
let page: ReturnType<typeof loadPage> | undefined;

/** Readies what the first page waits for, where the user won't want to wait. */
export const preparePages = () => (page ??= loadPage());

const HtmlPage = lazy(preparePages);

/** By width and text: a text that comes back into a list must not push its neighbours away. */
const heights = new Map<string, number>();
const mostHeights = 500;

/** Near enough for a list to know how many texts fill the screen. */
const guessHeight = (text: string, width: number) =>
  32 + 20 * Math.ceil((removeHtmlTags(text).length * 8) / width);

/** Draws every HTML text of the server, without the app's rights. */
export function HtmlView({ style, specialWidth, htmlText, ...rest }: HtmlViewProps) {
  const html = htmlText ?? '';
  const window = useWindow();
  const width = specialWidth ?? window.width * 0.83;
  const size = [{ width, marginTop: specialWidth === undefined ? 10 : 0 }, style];
  // A text that scrolls by itself has a height that only its page can fill.
  const parts =
    rest.scrollEnabled || typeof html !== 'string'
      ? undefined
      : plainText(html, Boolean(rest.forExamResultScreen));
  return parts === undefined ? (
    <PagedHtml {...rest} htmlText={html} width={width} style={size} />
  ) : (
    <PlainHtml {...rest} parts={parts} style={size} />
  );
}

interface PagedProps extends Omit<HtmlPageProps, 'font' | 'onHeight'> {
  width: number;
}

function PagedHtml({ width, style, ...rest }: PagedProps) {
  const hasTurn = useTurn();
  const text = [rest.htmlText].flat().join('<p>');
  const key = `${width} ${text}`;
  const [measured, setMeasured] = useState<number>();
  const height = measured ?? heights.get(key) ?? guessHeight(text, width);

  const keepHeight = (value: number) => {
    if (heights.size >= mostHeights) heights.clear();
    heights.set(key, value);
    setMeasured(value);
  };
  const size = [{ height }, style];
  const place = <View style={size} />;
  return (
    <Suspense fallback={place}>
      {hasTurn ? <HtmlPage {...rest} style={size} onHeight={keepHeight} /> : place}
    </Suspense>
  );
}
