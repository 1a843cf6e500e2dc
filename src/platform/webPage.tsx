import { Platform, View, type ViewProps } from 'react-native';
import { PageView } from './pageView';

export interface WebPageProps extends ViewProps {
  html: string;
  /** Origin that the page's relative addresses begin with. */
  baseOrigin: string;
  scrollEnabled: boolean;
  /** Its video starts by itself and may fill the screen. */
  playsVideo?: boolean;
  /** Called with each text that the page posts. */
  onMessage: (text: string) => void;
  onLoadEnd?: () => void;
  /** The page wants to leave for another address; it stays where it is. */
  onLeave: (address: string) => void;
}

/** Draws a page that has none of the app's rights. */
export function WebPage(props: WebPageProps) {
  const { html, baseOrigin, scrollEnabled, playsVideo, onMessage, onLoadEnd, onLeave, ...rest } =
    props;
  // Players want to know who embeds them; other pages need no origin on iOS.
  const hasBase = Platform.OS === 'android' || html.includes('<iframe');
  // What a page makes itself has no address; on Android it may be a frame's.
  const isPage = (url: string) =>
    !/^https?:/i.test(url) || [baseOrigin, `${baseOrigin}/`].includes(url);
  return (
    <View {...rest}>
      <PageView
        source={{ html, baseUrl: hasBase && baseOrigin ? baseOrigin : undefined }}
        onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
          if (isTopFrame === false || isPage(url)) return true;
          onLeave(url);
          return false;
        }}
        javaScriptEnabled
        allowsFullscreenVideo
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={!playsVideo}
        scalesPageToFit={false}
        textZoom={100}
        scrollEnabled={scrollEnabled}
        nestedScrollEnabled={scrollEnabled}
        // Android draws a wholly opaque web view over its neighbours while they move.
        style={{ backgroundColor: 'transparent', opacity: 0.99 }}
        onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
        onLoadEnd={onLoadEnd}
      />
    </View>
  );
}
