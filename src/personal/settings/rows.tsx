import { StyleSheet } from 'react-native';
import { turkishToUpper } from '@/core/language';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  fontFamily,
  GreyText,
  StyleVariables,
  useThemeColors,
} from '@/core/ui';
import { MenuRow, type MenuRowProps } from '@/core/ui/MenuRow';

export const labelSize = actuatedNormalize(18);
export const labelSpace = designWidth / 27;

const shared = {
  elementTextSize: labelSize,
  elementTextPaddingLeft: labelSpace,
  elementTouchablePaddingVertical: labelSpace,
} satisfies MenuRowProps;

export const SectionTitle = ({ children }: { children: string }) => (
  <GreyText accessibilityRole="header" style={styles.title}>
    {turkishToUpper(children)}
  </GreyText>
);

interface LinkRowProps {
  label: string;
  /** What is chosen there now. */
  value?: string;
  onPress: () => void;
}

/** Leads to a page of its own. */
export const LinkRow = ({ label, value, onPress }: LinkRowProps) => (
  <MenuRow
    {...shared}
    withTextandIcon
    elementText={label}
    elementSecondText={value}
    elementTextFontFamily={fontFamily.bold}
    elementIconName={require('@assets/images/chevronIcon.png')}
    elementIconSize={StyleVariables.otherElementIconSize}
    elementIconColor={Colors.otherElementIcon}
    elementOnPress={onPress}
  />
);

interface ChoiceRowProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

/** One of several, of which one holds. */
export function ChoiceRow({ label, isChosen, onPress }: ChoiceRowProps) {
  const { thirdColor } = useThemeColors();
  return (
    <MenuRow
      {...shared}
      withIcon
      checkIcon
      checkIconValue={isChosen}
      elementText={label}
      elementIconName={require('@assets/images/checkIcon.png')}
      elementIconSize={actuatedNormalize(9)}
      elementIconColor="white"
      elementCheckIconViewBackColor={isChosen ? Colors.elementCheckIconViewBackColor : thirdColor}
      elementOnPress={onPress}
    />
  );
}

interface SwitchRowProps {
  label: string;
  value: boolean;
  isFixed?: boolean;
  onChange: () => void;
}

export const SwitchRow = ({ label, value, isFixed, onChange }: SwitchRowProps) => (
  <MenuRow
    {...shared}
    withSwitch
    elementText={label}
    valueSwitch={value}
    switchDisabled={isFixed}
    onValueChangeSwitch={onChange}
  />
);

const styles = StyleSheet.create({
  title: {
    borderTopColor: Colors.commentsGreyModal,
    borderTopWidth: 0.75,
    // On the line of the row above, if there is one.
    marginTop: -0.75,
    fontSize: StyleVariables.cardSmallText,
    paddingBottom: 8,
    paddingHorizontal: labelSpace,
    paddingTop: 28,
  },
});
