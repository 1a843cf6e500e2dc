import { View } from 'react-native';
import type { AddressPageProps } from './addressPage';
import { isForeign } from './foreignAddress';

/** Shows a page of another server. */
export function AddressPage({ address, onLoadEnd, style }: AddressPageProps) {
  return (
    <View style={style}>
      {isForeign(address) && (
        <iframe
          src={address}
          sandbox="allow-scripts allow-same-origin allow-forms allow-popups allow-presentation"
          allow="autoplay; encrypted-media; picture-in-picture"
          onLoad={onLoadEnd}
          style={{ border: 0, height: '100%', width: '100%' }}
        />
      )}
    </View>
  );
}
