import { WebView } from 'react-native-webview';
import type { StyleProp, ViewStyle } from 'react-native';

export interface AddressPageProps {
  address: string;
  scrollEnabled?: boolean;
  onLoadEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows a page of another server. */
export function AddressPage({ address, scrollEnabled, onLoadEnd, style }: AddressPageProps) {
  return (
    <WebView
      source={{ uri: address }}
      originWhitelist={['https://*']}
      javaScriptEnabled
      allowsFullscreenVideo={false}
      allowsInlineMediaPlayback
      scrollEnabled={scrollEnabled}
      style={[{ backgroundColor: 'transparent' }, style]}
      onLoadEnd={onLoadEnd}
    />
  );
}
