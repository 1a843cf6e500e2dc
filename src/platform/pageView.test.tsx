import { render } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Linking } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import type { ShouldStartLoadRequestEvent } from 'react-native-webview/lib/WebViewTypes';
import { HiddenPage as WebHiddenPage } from './hiddenPage';

type Ask = (event: ShouldStartLoadRequestEvent) => void;
let mockView: WebViewProps;
jest.mock('react-native-webview', () => ({
  WebView: (props: WebViewProps) => {
    mockView = props;
    return null;
  },
}));
const { createOnShouldStartLoadWithRequest, defaultOriginWhitelist } = jest.requireActual<{
  createOnShouldStartLoadWithRequest: (
    answer: (mayLoad: boolean) => void,
    whitelist: readonly string[],
    decide: WebViewProps['onShouldStartLoadWithRequest'],
  ) => Ask;
  defaultOriginWhitelist: readonly string[];
}>('react-native-webview/lib/WebViewShared');

// The tests run as a browser; these are the phones' forms.
const { AddressPage }: typeof import('./addressPage') = jest.requireActual('./addressPage.tsx');
const { VisitedPages }: typeof import('./visitedPages') = jest.requireActual('./visitedPages.tsx');
const { HiddenPage }: { HiddenPage: typeof WebHiddenPage } = jest.requireActual('./hiddenPage.tsx');
const { WebPage }: typeof import('./webPage') = jest.requireActual('./webPage.tsx');

type System = 'ios' | 'android';
type Place = 'page' | 'frame' | 'window';

/** Whether the page gets there, as the systems' sides of the library ask for it. */
function moves(system: System, place: Place, url: string): boolean {
  if (system === 'android') {
    if (place === 'window' && mockView.setSupportMultipleWindows !== false) {
      // The new view has nobody who decides: the system looks for an app.
      void Linking.openURL(url);
      return false;
    }
    if (place === 'frame' && /^https?:/.test(url)) return true;
  }
  let mayLoad = false;
  const ask = createOnShouldStartLoadWithRequest(
    (answer) => (mayLoad = answer),
    mockView.originWhitelist ?? defaultOriginWhitelist,
    mockView.onShouldStartLoadWithRequest,
  );
  const isTopFrame = system === 'ios' ? { isTopFrame: place !== 'frame' } : {};
  ask({ nativeEvent: { url, lockIdentifier: 1, ...isTopFrame } } as ShouldStartLoadRequestEvent);
  return mayLoad;
}

const nothing = () => undefined;
const video = <AddressPage address="https://video.example/1" />;
const portalVideo = <AddressPage address="http://portal.example/1" />;
const content = <AddressPage isContent address="https://portal.example/course" />;
const signIn = (
  <VisitedPages
    address="https://portal.example/saml"
    isReadable={() => false}
    onLoadStart={nothing}
    onLoadEnd={nothing}
    onText={nothing}
    onError={nothing}
  />
);
const captcha = <HiddenPage html="" baseUrl="https://portal.example" onMessage={nothing} />;
const onLeave = jest.fn();
const text = (
  <WebPage
    html="<iframe></iframe>"
    baseOrigin="https://portal.example"
    scrollEnabled
    onMessage={nothing}
    onLeave={onLeave}
  />
);

const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined as never);
jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
const systems: System[] = ['ios', 'android'];

test.each<[string, ReactElement]>([
  ['a video', video],
  ['learning content', content],
  ['a sign-in page', signIn],
  ['a reCAPTCHA', captcha],
  ['a text', text],
])('%s opens no app by itself', async (_, page) => {
  render(page);
  for (const system of systems) {
    for (const place of ['page', 'frame', 'window'] as const) {
      for (const url of ['ravoke://login?a=1', 'intent://x#Intent;end', 'tel:112', 'market://a']) {
        expect([system, place, url, moves(system, place, url)]).toEqual([
          system,
          place,
          url,
          false,
        ]);
      }
    }
  }
  await Promise.resolve();
  expect(openURL).not.toHaveBeenCalled();
  expect(onLeave).not.toHaveBeenCalled();
});

test.each<[string, ReactElement, Place, string, boolean]>([
  ['a video', video, 'page', 'https://other.example/', true],
  ['a video', video, 'window', 'https://other.example/', true],
  ['a video', video, 'frame', 'about:srcdoc', true],
  ['a video', video, 'frame', 'blob:https://video.example/1', true],
  ['a video', video, 'page', 'http://other.example/', false],
  ["the portal's plain video", portalVideo, 'page', 'http://portal.example/1', true],
  ['learning content', content, 'page', 'http://parts.example/', true],
  ['learning content', content, 'frame', 'data:text/html,a', true],
  ['a sign-in page', signIn, 'page', 'http://identity.example/', true],
  ['a reCAPTCHA', captcha, 'frame', 'https://captcha.example/', true],
  ['a text', text, 'page', 'https://portal.example/', true],
  ['a text', text, 'frame', 'https://video.example/1', true],
  ['a text', text, 'frame', 'blob:https://video.example/1', true],
])('%s: %#, the web itself stays open to it', (_, page, place, url, expected) => {
  render(page);
  for (const system of systems) expect(moves(system, place, url)).toBe(expected);
});
