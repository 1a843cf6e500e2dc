import { StyleSheet } from 'react-native';
import { turkishToUpper, useLanguage } from '../../language';
import { Colors } from '../colors';
import { designWidth, fontFamily } from '../sizes';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { headerEdge } from './edge';

interface Props {
  /** Without it the place stays empty. */
  isText?: boolean;
  headerRightOnPress: () => void;
}

/** Shares what was written, from the end of the header. */
export function HeaderShareButton({ isText, headerRightOnPress }: Props) {
  const { share } = useLanguage();
  if (!isText) return null;
  return (
    <Touchable onPress={headerRightOnPress} style={styles.button}>
      <Text style={styles.text}>{turkishToUpper(share)}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { marginEnd: headerEdge, paddingVertical: 10 },
  text: {
    color: Colors.commentTextButtonColors,
    fontFamily: fontFamily.bold,
    fontSize: designWidth / 30,
  },
});
