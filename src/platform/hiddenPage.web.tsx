import { useEffect, useEffectEvent, useRef } from 'react';
import type { HiddenPageProps } from './hiddenPage';

const messageDoor = `<script>
  window.ReactNativeWebView = { postMessage: function (text) { parent.postMessage(text, '*'); } };
</script>`;

/** Runs a page that nobody sees. In a browser it has no host of its own. */
export function HiddenPage({ html, onMessage }: HiddenPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useEffectEvent((event: MessageEvent<unknown>) => {
    const isOurs = event.source === frame.current?.contentWindow;
    if (isOurs && typeof event.data === 'string') onMessage(event.data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => receive(event);
    addEventListener('message', listener);
    return () => removeEventListener('message', listener);
  }, []);
  return (
    <iframe
      ref={frame}
      srcDoc={messageDoor + html}
      sandbox="allow-scripts"
      aria-hidden
      tabIndex={-1}
      style={{ position: 'absolute', width: 0, height: 0, border: 0 }}
    />
  );
}
