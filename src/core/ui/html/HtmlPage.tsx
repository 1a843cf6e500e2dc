import { useMemo, useState } from 'react';
import { getRestBaseUrl } from '@/net/rest';
import { WebPage } from '@/platform/webPage';
import { handleLinkAndNavigate } from '../../links/handleLinkAndNavigate';
import { store } from '../../store';
import { show } from '../../store/modal';
import { getDomainFromUrl } from '../../text/markup';
import type { HtmlViewProps } from '../HtmlView';
import { isRTL } from '../sizes';
import { useIsDark } from '../theme';
import { buildPage } from './buildPage';

type Props = Omit<HtmlViewProps, 'specialWidth'> & { fontRules: string };

interface Message {
  type?: string;
  height?: number;
  src?: string;
  index?: string;
  url?: string;
}

/** An embedded player may post texts of its own. */
function readMessage(text: string): Message | undefined {
  try {
    return (JSON.parse(text) ?? undefined) as Message | undefined;
  } catch {
    return undefined;
  }
}

/** Heights by page: a text that comes back into a list must not push its neighbours away. */
const heights = new Map<string, number>();

export function HtmlPage(props: Props) {
  const {
    htmlText,
    style,
    onOpenImageOnZoomModal = true,
    forExamResultScreen: isPlain = false,
    isCopyPasteAllowed: isSelectable = true,
    modal,
    scrollEnabled: scrolls = false,
    loadEnd,
    blankClicked,
    fontRules,
    ...rest
  } = props;
  const isDark = useIsDark() && !modal;
  const address = getRestBaseUrl();
  const portalHost = address.includes('//') ? getDomainFromUrl(address) : '';
  const html = useMemo(
    () =>
      buildPage(htmlText ?? '', {
        ...{ isPlain, isDark, isRTL, isSelectable, scrolls, portalHost, fontRules },
      }),
    [htmlText, isPlain, isDark, isSelectable, scrolls, portalHost, fontRules],
  );
  const [height, setHeight] = useState(heights.get(html));

  const receive = (text: string) => {
    const message = readMessage(text);
    if (message?.type === 'height') {
      heights.set(html, Number(message.height));
      setHeight(Number(message.height));
    } else if (message?.type === 'img') {
      const images = [{ url: String(message.src), order: 1 }];
      if (onOpenImageOnZoomModal) store.dispatch(show(53, { images, order: 1 }));
    } else if (message?.type === 'gapFillingBlankClicked') {
      blankClicked?.(String(message.index));
    } else {
      handleLinkAndNavigate(message?.url);
    }
  };
  return (
    <WebPage
      {...rest}
      html={html}
      baseOrigin={portalHost && `https://${portalHost}`}
      scrollEnabled={scrolls}
      style={[{ height }, style]}
      onMessage={receive}
      onLoadEnd={loadEnd}
      onLeave={handleLinkAndNavigate}
    />
  );
}
