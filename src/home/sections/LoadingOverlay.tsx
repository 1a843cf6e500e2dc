import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

/** Most answers are there sooner; darkening the screen for them would only flicker. */
const patience = 1000;

/** Lies above the sections while they load; they stay usable. */
export function LoadingOverlay() {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(true), patience);
    return () => clearTimeout(timer);
  }, []);
  if (!isShown) return null;
  return (
    <View style={styles.veil}>
      <ActivityIndicator color="white" size={30} />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: '#00000055',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
