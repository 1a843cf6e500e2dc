import { WebView } from 'react-native-webview';
import type { StyleProp, ViewStyle } from 'react-native';

export interface AddressPageProps {
  address: string;
  /** Learning content: it may fill the screen, and leads to wherever it has its parts. */
  isContent?: boolean;
  scrollEnabled?: boolean;
  onLoadEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows a page of another server. */
export function AddressPage(props: AddressPageProps) {
  const { address, isContent = false, scrollEnabled, onLoadEnd, style } = props;
  return (
    <WebView
      source={{ uri: address }}
      // What isn't on the list, the library itself would open, whatever its scheme.
      originWhitelist={isContent ? ['*'] : ['https://*']}
      onShouldStartLoadWithRequest={({ url }) =>
        !isContent || /^(https?|about|blob|data):/i.test(url)
      }
      setSupportMultipleWindows={!isContent}
      javaScriptEnabled
      allowsFullscreenVideo={isContent}
      allowsInlineMediaPlayback
      scrollEnabled={scrollEnabled}
      style={[{ backgroundColor: 'transparent' }, style]}
      onLoadEnd={onLoadEnd}
    />
  );
}
