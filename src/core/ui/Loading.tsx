import { StyleSheet, View } from 'react-native';
import { Spinner } from './Spinner';

/** A screen, or a part of one, that waits. */
export const Loading = () => (
  <View style={styles.screen}>
    <Spinner />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
