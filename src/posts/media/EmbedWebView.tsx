import { decodeHTML } from 'entities';
import { useState } from 'react';
import { ActivityIndicator, Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { editionConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { videoServiceAddress } from '@/core/rules/switches';
import { useSwitch } from '@/core/rules/useSwitch';
import { videoSite } from '@/core/text/media';
import { Touchable } from '@/core/ui';
import { AddressPage } from '@/platform/addressPage';

/** The player that an embed code shows, if it is a known one; nothing else in the code counts. */
export function embedAddress(videoEmbed: string): string | undefined {
  const [, quoted, single] =
    /<iframe\b[^>]*?\ssrc\s*=\s*(?:"([^"]*)"|'([^']*)')/i.exec(videoEmbed) ?? [];
  const address = decodeHTML(quoted ?? single ?? '')
    .trim()
    .replace(/^\/\//, 'https://');
  const isKnown = /^https:/i.test(address) && videoSite(address) !== undefined;
  return isKnown || isOfCompany(address) ? address : undefined;
}

/** The address of the company's video service may come after the post. */
export function useIsEmbedded(videoEmbed?: string | null): boolean {
  useSwitch(videoServiceAddress);
  return Boolean(videoEmbed && embedAddress(videoEmbed));
}

/** Pages are shown from safe addresses, or from the company's own servers. */
const mayBeEmbedded = (address: string): boolean =>
  /^https:\/\/[^/\\]/i.test(address) || isOfCompany(address);

/** Its portal, or the host of its video service, whose players lie beside the service's calls. */
function isOfCompany(address: string): boolean {
  const [videoHost = ''] = /^https?:\/\/[^/?#]+/i.exec(videoServiceAddress()) ?? [];
  const isBelow = (base: string) =>
    base !== '' && address.toLowerCase().startsWith(base.replace(/\/*$/, '/').toLowerCase());
  return [editionConfig.imageBaseUrl, videoHost].some(isBelow);
}

/** A video of another site, in the place that it is given. */
export function EmbedWebView({ videoEmbed }: { videoEmbed: string }) {
  return <EmbeddedPage address={embedAddress(videoEmbed)} style={styles.rounded} />;
}

interface PageProps {
  address?: string;
  /** A finger on the page, which keeps the touch for itself. */
  onTouch?: () => void;
  style?: ViewStyle;
}

/** A page with a video. On Android it opens in full. */
export function EmbeddedPage({ address: uri, onTouch, style }: PageProps) {
  const { video } = useLanguage();
  const [isLoading, setLoading] = useState(true);
  if (!uri || !mayBeEmbedded(uri)) return null;
  const open = () => void NavigationService.navigate('FullscreenWebView', { source: { uri } });
  return (
    <View onTouchStart={onTouch} style={[styles.area, style]}>
      <AddressPage
        address={uri}
        embedder={editionConfig.imageBaseUrl}
        scrollEnabled={false}
        onLoadEnd={() => setLoading(false)}
        style={styles.page}
      />
      {isLoading && <ActivityIndicator size={30} color="white" style={styles.wait} />}
      {Platform.OS === 'android' && (
        <Touchable accessibilityLabel={video} onPress={open} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { backgroundColor: 'black', flex: 1, overflow: 'hidden' },
  rounded: { borderRadius: 7.5 },
  page: { flex: 1 },
  wait: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
