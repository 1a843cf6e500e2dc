import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/core/ui/Spinner';

/** Lies over a list that is asked for anew. */
export function LoadingVeil() {
  return (
    <View style={styles.veil}>
      <Spinner />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: 'rgba(0,0,0,0.05)',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
