import type { Ref } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';

/** Any other scheme belongs to an app. */
const isOfWeb = (address: string) => /^(https?|about|blob|data):/i.test(address);

interface PageViewProps extends Omit<
  WebViewProps,
  'originWhitelist' | 'setSupportMultipleWindows'
> {
  ref?: Ref<WebView>;
}

/** The system's web view, whose pages can't open an app by themselves, least of all this one. */
export function PageView({ onShouldStartLoadWithRequest, ...props }: PageViewProps) {
  return (
    <WebView
      {...props}
      // What isn't on the list, the library itself would open, whatever its scheme.
      originWhitelist={['*']}
      // Android asks for a page's own moves, and for those of its frames to other schemes.
      onShouldStartLoadWithRequest={(request) =>
        isOfWeb(request.url) && (onShouldStartLoadWithRequest?.(request) ?? true)
      }
      // Nobody is asked what a second window loads: Android hands it to the apps.
      setSupportMultipleWindows={false}
    />
  );
}
