import { ScrollView, StyleSheet, View } from 'react-native';
import { Colors, fontFamily, StyleVariables, Text, Touchable } from '@/core/ui';

interface Props {
  codes: string[];
  onChoose: (code: string) => void;
}

/** In a browser a press would take the focus from the field, which closes this list. */
const keepFocus = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

/** The codes that were accepted on this device, to choose from. */
export function EarlierCodes({ codes, onChoose }: Props) {
  return (
    <View style={styles.list} {...keepFocus}>
      <ScrollView keyboardShouldPersistTaps="handled" nestedScrollEnabled>
        {codes.map((code) => (
          <Touchable key={code} style={styles.row} onPress={() => onChoose(code)}>
            <Text style={styles.code} numberOfLines={1}>
              {code}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  list: {
    maxHeight: 160,
    marginTop: -6,
    borderRadius: 10,
    backgroundColor: Colors.textBackgroundGrey,
    overflow: 'hidden',
  },
  row: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 14 },
  code: {
    color: Colors.loginTextColor,
    fontFamily: fontFamily.regular,
    fontSize: StyleVariables.cancelText,
  },
});
