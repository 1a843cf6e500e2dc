import { act, render, waitFor } from '@testing-library/react';
import { useEffect, useImperativeHandle, type Ref } from 'react';
import type { WebView, WebViewProps } from 'react-native-webview';
import { endVisits, noteVisit, siteToErase } from './sites';

let mockSystem: 'ios' | 'android';
const mockStorage = new Map<string, string>();

/** Runs the scripts of a page where it belongs to, and clears what the system's own view does. */
function MockWebView({ ref, source, onMessage }: WebViewProps & { ref?: Ref<Partial<WebView>> }) {
  const { html, baseUrl = '' } = source as { html: string; baseUrl?: string };
  const run = (script: string) => {
    const localStorage = {
      clear() {
        if (!baseUrl) throw new Error('SecurityError');
        mockStorage.delete(baseUrl);
      },
    };
    const bridge = {
      postMessage: (data: string) => onMessage?.({ nativeEvent: { data } } as never),
    };
    new Function('localStorage', 'ReactNativeWebView', script)(localStorage, bridge);
  };
  useImperativeHandle(ref, () => ({
    clearCache: () => void (mockSystem === 'ios' && mockStorage.clear()),
    injectJavaScript: run,
  }));
  // eslint-disable-next-line react-hooks/exhaustive-deps -- a page loads once
  useEffect(() => run(/<script>(.*)<\/script>/s.exec(html)![1]!), []);
  return null;
}
jest.mock('react-native-webview', () => ({ WebView: MockWebView }));

// The tests run as a browser; this is the phones' form.
const { SiteEraser }: typeof import('./siteEraser') = jest.requireActual('./siteEraser.tsx');

test.each(['ios', 'android'] as const)('the next user meets no storage on %s', async (system) => {
  mockSystem = system;
  const sites = ['https://course.example', 'http://portal.example:8080'];
  sites.forEach((site) => mockStorage.set(site, 'session'));
  noteVisit(`${sites[0]}/unit/1?a=b`);
  noteVisit(`${sites[1]}/`);
  noteVisit('about:blank');
  render(<SiteEraser />);
  await act(async () => undefined);
  expect(mockStorage.size).toBe(2);
  await act(() => endVisits());
  await waitFor(() => expect(siteToErase()).toBeUndefined());
  expect([...mockStorage.keys()]).toEqual([]);
});
