import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { turkishToUpper, useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import {
  actuatedNormalize,
  designWidth,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
  windowHeight,
} from '@/core/ui';
import { MultilineField } from '@/core/ui/form/MultilineField';
import { useHeader } from '@/core/ui/headers';
import { headerEdge } from '@/core/ui/headers/edge';
import { useLeave } from '@/core/navigation/useLeave';

/** Where the explanation that goes with a task is written; its caller gets the text. */
export default function TaskExplanation() {
  const { explanation, addFunction } = useParams('TaskExplanation');
  const { addDescription, add, descriptionPlaceholder } = useLanguage();
  const { backgroundColor, primaryTextColor } = useThemeColors();
  const { leave } = useLeave();
  const [text, setText] = useState(explanation);

  useHeader({
    title: addDescription,
    right: (
      <Touchable
        onPress={() => {
          addFunction(text);
          leave();
        }}
        style={styles.add}
      >
        <Text style={[styles.addText, { color: primaryTextColor }]}>{turkishToUpper(add)}</Text>
      </Touchable>
    ),
  });

  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      style={{ backgroundColor }}
      contentContainerStyle={styles.page}
    >
      <MultilineField
        autoFocus
        onPage
        value={text}
        onChangeText={setText}
        placeholder={descriptionPlaceholder}
        style={styles.field}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: designWidth / 18 },
  field: { minHeight: (windowHeight * 2) / 3 },
  add: { marginEnd: headerEdge, paddingVertical: 10 },
  addText: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
});
