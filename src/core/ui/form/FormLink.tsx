import { StyleSheet } from 'react-native';
import { Colors, fontFamily, StyleVariables, Text, Touchable } from '..';

interface Props {
  label: string;
  /** Stands on the white card. */
  onCard?: boolean;
  /** Of a link that stands on a page of the app. */
  color?: string;
  disabled?: boolean;
  onPress: () => void;
}

export function FormLink({ label, onCard = false, color, disabled, onPress }: Props) {
  return (
    <Touchable
      style={[styles.link, disabled && styles.disabled]}
      disabled={disabled}
      onPress={onPress}
    >
      <Text style={[styles.label, onCard && styles.dark, color !== undefined && { color }]}>
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 44, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  disabled: { opacity: 0.4 },
  label: {
    color: Colors.messageTextColor,
    textAlign: 'center',
    fontFamily: fontFamily.semiBold,
    fontSize: StyleVariables.cancelText,
  },
  dark: { color: Colors.loginTextColor },
});
