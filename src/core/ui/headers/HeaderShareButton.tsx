import { StyleSheet } from 'react-native';
import { turkishToUpper, useLanguage } from '../../language';
import { Colors } from '../../theme/colors';
import { designWidth, fontFamily } from '../sizes';
import { HeaderTextButton } from './HeaderTextButton';

interface Props {
  /** Without it the place stays empty. */
  isText?: boolean;
  headerRightOnPress: () => void;
}

/** Shares what was written. */
export function HeaderShareButton({ isText, headerRightOnPress }: Props) {
  const { share } = useLanguage();
  if (!isText) return null;
  const text = turkishToUpper(share);
  return (
    <HeaderTextButton
      text={text}
      size={designWidth / 30}
      onPress={headerRightOnPress}
      textStyle={styles.text}
    />
  );
}

const styles = StyleSheet.create({
  text: {
    color: Colors.commentTextButtonColors,
    fontFamily: fontFamily.bold,
  },
});
