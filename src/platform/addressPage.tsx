import type { StyleProp, ViewStyle } from 'react-native';
import { PageView } from './pageView';
import { noteVisit } from './sites';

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
  const isPlain = (url: string) => /^http:/i.test(url);
  // The customer's own portal may have no safe address.
  const mayBePlain = isContent || isPlain(address);
  return (
    <PageView
      source={{ uri: address }}
      onShouldStartLoadWithRequest={({ url }) => mayBePlain || !isPlain(url)}
      javaScriptEnabled
      allowsFullscreenVideo={isContent}
      allowsInlineMediaPlayback
      scrollEnabled={scrollEnabled}
      style={[{ backgroundColor: 'transparent' }, style]}
      onLoadStart={({ nativeEvent }) => noteVisit(nativeEvent.url)}
      onLoadEnd={onLoadEnd}
    />
  );
}
