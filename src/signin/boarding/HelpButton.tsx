/*
 * Draws the button in the upper corner that opens the help dialog, unless the build hides it. Its
 * height on the screen and its place in the stacking order follow the state the caller passes in.
 */
import { Image, StyleSheet, useWindowDimensions } from 'react-native';
import { buildConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/store/modal';
import { store } from '@/core/store';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable } from '@/core/ui';
import { edge } from './measures';

interface Props {
  isContactUsModalOpen: boolean;
  isInCompanyLoginActive: boolean;
  /**
   * Not called here: it travels in the help dialog's data, so that the dialog can set the caller's
   * state.
   */
  setIsContactUsModalOpen: (isOpen: boolean) => void;
}

export function HelpButton(props: Props) {
  const { isContactUsModalOpen, setIsContactUsModalOpen, isInCompanyLoginActive } = props;
  const texts = useLanguage();
  // The distance from the top is a share of the window: at a height of 800 it is 64, or 39.2 while
  // the company login is active.
  const { height } = useWindowDimensions();
  // Only the text 'false' hides the button; a boolean false would not. The return stands below the
  // hooks, which must run in the same order at each drawing.
  if (buildConfig.helpMenuVisibility === 'false') return null;
  return (
    <Touchable
      style={[
        styles.button,
        { top: height * (isInCompanyLoginActive ? 0.049 : 0.08) },
        isContactUsModalOpen && styles.behind,
      ]}
      onPress={() => store.dispatch(show(modals.help, { setIsContactUsModalOpen }))}
    >
      <Image
        source={require('@assets/images/headsetIcon.png')}
        tintColor={Colors.messageTextColor}
        style={styles.icon}
      />
      <Text style={styles.text}>{texts.help}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    end: edge,
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Colors.messageTextColor,
    borderRadius: 10,
  },
  behind: { zIndex: -1 },
  icon: { width: 20, height: 20 },
  text: {
    color: Colors.messageTextColor,
    fontFamily: fontFamily.semiBold,
    fontSize: actuatedNormalize(16),
  },
});
