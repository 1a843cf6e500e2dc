import type { ReactNode } from 'react';
import {
  Image,
  Platform,
  StyleSheet,
  View,
  type ColorValue,
  type ImageSourcePropType,
  type ViewStyle,
} from 'react-native';
import { Colors } from '../theme/colors';
import { actuatedNormalize, designWidth, fontFamily, isRTL, rtlTransform } from './sizes';
import { Switch } from './Switch';
import { GreyText, Text } from './Text';
import { useThemeColors } from '../theme';
import { Touchable } from './Touchable';

export interface MenuRowProps {
  elementText?: string;
  elementSecondText?: string;
  elementTextSize?: number;
  elementTextPaddingLeft?: number;
  elementTextFontFamily?: string;
  elementTouchablePaddingVertical?: number;
  elementOnPress?: () => void;
  elementIconName?: ImageSourcePropType;
  elementIconSize?: number;
  elementIconColor?: ColorValue;
  /** Shows the picture in a round badge, for one choice of several. */
  checkIcon?: boolean;
  /** This row is the chosen one. */
  checkIconValue?: boolean;
  elementCheckIconViewBackColor?: ColorValue;
  valueSwitch?: boolean;
  onValueChangeSwitch?: (value: boolean) => void;
  toggleSwitch?: (value: boolean) => void;
  /** The server sends 1 for true. */
  switchDisabled?: boolean | number;
  /** The first of these that is set decides what follows the label; none leaves the label alone. */
  withIcon?: boolean;
  withText?: boolean;
  withTextandIcon?: boolean;
  withSwitch?: boolean;
  withTextandSwitch?: boolean;
}

/** A row of a menu or of the settings. */
export function MenuRow(props: MenuRowProps) {
  const { elementOnPress, elementTouchablePaddingVertical: given } = props;
  const form = forms.find((name) => props[name]);
  const paddingVertical = form ? given : designWidth / 27;
  const content = (
    <>
      <Label {...props} />
      {form && endings[form](props)}
    </>
  );
  if (!elementOnPress || form === 'withSwitch')
    return <View style={[styles.row, { paddingVertical }]}>{content}</View>;
  const choice = form === 'withIcon' && props.checkIcon;
  return (
    <Touchable
      accessibilityRole={choice ? 'radio' : 'button'}
      aria-checked={choice ? Boolean(props.checkIconValue) : undefined}
      onPress={elementOnPress}
      style={[styles.row, { paddingVertical }]}
    >
      {content}
    </Touchable>
  );
}

const forms = [
  'withIcon',
  'withText',
  'withTextandIcon',
  'withSwitch',
  'withTextandSwitch',
] as const;

const endings: Record<(typeof forms)[number], (props: MenuRowProps) => ReactNode> = {
  withIcon: (props) => (props.checkIcon ? <Badge {...props} /> : <Arrow {...props} />),
  withText: (props) => (
    <View style={styles.lastText}>
      <SecondText {...props} />
    </View>
  ),
  withTextandIcon: (props) => (
    <>
      <SecondText {...props} />
      <Arrow {...props} />
    </>
  ),
  withSwitch: (props) => (
    <Switch
      accessibilityLabel={props.elementText}
      disabled={props.switchDisabled === true || props.switchDisabled === 1}
      onValueChange={props.onValueChangeSwitch}
      style={styles.largeSwitch}
      value={props.valueSwitch}
    />
  ),
  withTextandSwitch: (props) => (
    <>
      <SecondText {...props} />
      <Switch
        accessibilityLabel={props.elementText}
        onValueChange={props.toggleSwitch}
        style={[styles.smallSwitch, Platform.OS === 'android' && rtlTransform]}
        value={props.valueSwitch}
      />
    </>
  ),
};

function Label(props: MenuRowProps) {
  const { primaryTextColor } = useThemeColors();
  const inset = props.elementTextPaddingLeft;
  return (
    <Text
      style={{
        color: primaryTextColor,
        flex: 1,
        // A long word breaks.
        minWidth: 0,
        fontFamily: props.elementTextFontFamily ?? fontFamily.regular,
        fontSize: props.elementTextSize,
        paddingEnd: isRTL ? inset : 0,
        paddingStart: inset,
      }}
    >
      {props.elementText}
    </Text>
  );
}

const SecondText = ({ elementSecondText }: MenuRowProps) => (
  <GreyText adjustsFontSizeToFit numberOfLines={1} style={styles.secondText}>
    {elementSecondText}
  </GreyText>
);

const Arrow = ({ elementIconName, elementIconSize, elementIconColor }: MenuRowProps) => (
  <Image
    source={elementIconName}
    resizeMode="contain"
    tintColor={elementIconColor}
    style={[styles.arrow, { height: elementIconSize }, rtlTransform]}
  />
);

function Badge(props: MenuRowProps) {
  const { thirdColor } = useThemeColors();
  return (
    <View style={[styles.badge, { backgroundColor: props.elementCheckIconViewBackColor }]}>
      <Image
        source={props.elementIconName}
        resizeMode="contain"
        tintColor={props.checkIconValue ? props.elementIconColor : thirdColor}
        style={{ height: props.elementIconSize, width: '100%' }}
      />
    </View>
  );
}

const badgeSize = Math.round(designWidth / 25);

// The switches of Android and of the browser are smaller than the iPhone's; grown by half, they
// reach into their margins.
const largeSwitch: ViewStyle =
  Platform.OS === 'ios'
    ? { marginHorizontal: 15 }
    : {
        marginHorizontal: 25,
        transform: [{ scaleX: isRTL && Platform.OS === 'android' ? -1.5 : 1.5 }, { scaleY: 1.5 }],
      };

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomColor: Colors.commentsGreyModal,
    borderBottomWidth: 0.75,
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: '100%',
  },
  secondText: { flexShrink: 1, fontSize: actuatedNormalize(17) },
  lastText: { marginEnd: designWidth / 27 },
  arrow: { width: designWidth / 10 },
  badge: {
    alignItems: 'center',
    borderRadius: badgeSize / 2,
    height: badgeSize,
    justifyContent: 'center',
    marginEnd: designWidth / 20,
    width: badgeSize,
  },
  largeSwitch,
  smallSwitch: { marginHorizontal: 15 },
});
