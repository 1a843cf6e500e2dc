import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { WebView } from 'react-native-webview';
import { PageView } from './pageView';
import { getRandomBytes } from './random';
import { endVisits, noteVisit } from './sites';

export interface VisitedPagesProps {
  /** Of the first page; what follows is up to the servers and the user. */
  address: string;
  /** Whether the text of a page may be read. */
  isReadable: (address: string) => boolean;
  onLoadStart: (address: string) => void;
  onLoadEnd: () => void;
  /** The text of each readable page, when it has loaded. */
  onText: (text: string) => void;
  /** A page can't be had. */
  onError: () => void;
  style?: StyleProp<ViewStyle>;
}

const fitScreen = `(function () {
  var meta = document.createElement('meta');
  meta.name = 'viewport';
  meta.content = 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=0';
  document.head.appendChild(meta);
})();
true;`;

/** Goes through other servers' pages and remembers nothing of them. */
export function VisitedPages(props: VisitedPagesProps) {
  const { address, isReadable, onLoadStart, onLoadEnd, onText, onError, style } = props;
  const view = useRef<WebView>(null);
  const readPage = useRef(address);
  // Frames inside a page can post too: only the script that reads the page itself knows the mark.
  const [mark] = useState(() => getRandomBytes(16).join('.'));
  const read = `window.ReactNativeWebView.postMessage('${mark}' + document.body.textContent); true;`;
  // On Android, `incognito` spares what scripts have stored.
  useEffect(() => () => void endVisits().catch(() => undefined), []);
  return (
    <PageView
      ref={view}
      source={{ uri: address }}
      javaScriptEnabled
      domStorageEnabled
      incognito
      cacheEnabled={false}
      cacheMode="LOAD_NO_CACHE"
      injectedJavaScript={fitScreen}
      onLoadStart={({ nativeEvent: { url } }) => {
        noteVisit(url);
        onLoadStart(url);
      }}
      onLoadEnd={({ nativeEvent }) => {
        if ('code' in nativeEvent) return;
        if (isReadable(nativeEvent.url)) {
          readPage.current = nativeEvent.url;
          view.current?.injectJavaScript(read);
        }
        onLoadEnd();
      }}
      onError={onError}
      onMessage={({ nativeEvent: { data, url } }) => {
        // A frame without an origin has no address that could be read.
        if (!data.startsWith(mark)) return;
        // Android tells only the origin.
        const isFromPage = new URL(url).origin === new URL(readPage.current).origin;
        if (isFromPage) onText(data.slice(mark.length));
      }}
      style={[StyleSheet.absoluteFill, style]}
    />
  );
}
