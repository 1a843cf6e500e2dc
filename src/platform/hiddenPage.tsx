import { View } from 'react-native';
import { PageView } from './pageView';

export interface HiddenPageProps {
  html: string;
  /** The host that the page's requests come from. */
  baseUrl: string;
  /** Called with each text that the page gives to `ReactNativeWebView.postMessage`. */
  onMessage: (text: string) => void;
}

/** Some scripts refuse to run where the browser's own function was replaced, and ask for its source. */
const nativeLookingPostMessage = `(function () {
  var post = window.postMessage;
  var wrapper = function () { return post.apply(window, arguments); };
  wrapper.toString = function () {
    return String(Object.prototype.hasOwnProperty).replace('hasOwnProperty', 'postMessage');
  };
  window.postMessage = wrapper;
})();
true;`;

/** Runs a page that nobody sees. */
export function HiddenPage({ html, baseUrl, onMessage }: HiddenPageProps) {
  return (
    <View style={{ width: 0, height: 0 }} aria-hidden>
      <PageView
        source={{ html, baseUrl }}
        javaScriptEnabled
        androidLayerType="software"
        injectedJavaScriptBeforeContentLoaded={nativeLookingPostMessage}
        onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      />
    </View>
  );
}
