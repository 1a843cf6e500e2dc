import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, fontFamily, StyleVariables, Text, TextInput } from '@/core/ui';
import { longestMessage } from './contactForm';

interface Props {
  value: string;
  onChangeText: (text: string) => void;
}

export function MessageField({ value, onChangeText }: Props) {
  const { yourMessage } = useLanguage();
  const isFull = value.length >= longestMessage;
  return (
    <View style={styles.field}>
      <TextInput
        style={styles.input}
        placeholder={yourMessage}
        placeholderTextColor={Colors.primaryGray}
        aria-label={yourMessage}
        value={value}
        onChangeText={onChangeText}
        maxLength={longestMessage}
        multiline
        numberOfLines={5}
      />
      <Text style={[styles.counter, isFull && styles.full]}>
        {value.length}/{longestMessage}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: Colors.inputBorderColor,
    backgroundColor: 'white',
  },
  input: {
    height: StyleVariables.cancelText * 6.5,
    paddingHorizontal: 14,
    paddingTop: 12,
    textAlignVertical: 'top',
    color: Colors.loginTextColor,
    fontFamily: fontFamily.regular,
    fontSize: StyleVariables.cancelText,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  counter: {
    alignSelf: 'flex-end',
    paddingHorizontal: 10,
    paddingBottom: 6,
    color: Colors.primaryGray,
    fontSize: StyleVariables.unitEducationSmallText,
  },
  full: { color: Colors.primaryRed },
});
