import { StyleSheet } from 'react-native';
import { MenuButton } from '../MenuButton';
import { headerEdge } from './edge';

/** At the end of a header. */
export const HeaderMenuButton = ({ onPress }: { onPress: () => void }) => (
  <MenuButton onPress={onPress} style={styles.button} />
);

const styles = StyleSheet.create({ button: { marginEnd: headerEdge, paddingVertical: 10 } });
