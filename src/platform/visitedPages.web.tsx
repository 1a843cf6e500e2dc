import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import type { VisitedPagesProps } from './visitedPages';

export type { VisitedPagesProps } from './visitedPages';

interface Report {
  address: string;
  /** Of a page that has loaded. */
  text?: string;
}

/** A page can claim any address, but not another origin. */
function readReport({ data, origin }: MessageEvent<unknown>): Report | undefined {
  const { address, text } = (data ?? {}) as Partial<Record<keyof Report, unknown>>;
  if (typeof address !== 'string' || !address.startsWith(`${origin}/`)) return undefined;
  return { address, text: typeof text === 'string' ? text : undefined };
}

/** Without it, the frame shares the browser's cookies. */
const forgetful = { credentialless: '' };

/**
 * Goes through other servers' pages. A browser doesn't let the app look into them: here they have
 * to report themselves, as those of the stand-in servers do.
 */
export function VisitedPages(props: VisitedPagesProps) {
  const { address, isReadable, onLoadStart, onLoadEnd, onText, onError, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useEffectEvent((event: MessageEvent<unknown>) => {
    const report = event.source === frame.current?.contentWindow && readReport(event);
    if (!report) return;
    if (report.text === undefined) return onLoadStart(report.address);
    if (isReadable(report.address)) onText(report.text);
  });
  const fail = useEffectEvent(() => onError());
  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => receive(event);
    addEventListener('message', listener);
    // A frame doesn't tell that its server can't be reached.
    const asking = new AbortController();
    fetch(address, { mode: 'no-cors', credentials: 'omit', signal: asking.signal }).catch(() => {
      if (!asking.signal.aborted) fail();
    });
    return () => {
      removeEventListener('message', listener);
      asking.abort();
    };
  }, [address]);
  return (
    <View style={style}>
      <iframe
        ref={frame}
        src={address}
        onLoad={onLoadEnd}
        sandbox="allow-scripts allow-same-origin allow-forms"
        {...forgetful}
        style={{ border: 0, width: '100%', height: '100%' }}
      />
    </View>
  );
}
