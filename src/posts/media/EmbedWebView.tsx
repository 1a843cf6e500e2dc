import { decodeHTML } from 'entities';
import { useState } from 'react';
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import { editionConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { Touchable } from '@/core/ui';
import { AddressPage } from '@/platform/addressPage';

/** The page that an embed code shows; nothing else in the code counts. */
export function embedAddress(videoEmbed: string): string | undefined {
  const [, quoted, single] =
    /<iframe\b[^>]*?\ssrc\s*=\s*(?:"([^"]*)"|'([^']*)')/i.exec(videoEmbed) ?? [];
  const address = decodeHTML(quoted ?? single ?? '')
    .trim()
    .replace(/^\/\//, 'https://');
  const isOfPortal =
    editionConfig.imageBaseUrl !== '' && address.startsWith(editionConfig.imageBaseUrl);
  return /^https:\/\/[^/\\]/i.test(address) || isOfPortal ? address : undefined;
}

/** A video of another site, in the place that it is given. */
export function EmbedWebView({ videoEmbed }: { videoEmbed: string }) {
  const { video } = useLanguage();
  const [isLoading, setLoading] = useState(true);
  const uri = embedAddress(videoEmbed);
  if (!uri) return null;
  const open = () => void NavigationService.navigate('FullscreenWebView', { source: { uri } });
  return (
    <View style={styles.area}>
      <AddressPage
        address={uri}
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
  area: { backgroundColor: 'black', borderRadius: 7.5, flex: 1, overflow: 'hidden' },
  page: { flex: 1 },
  wait: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
