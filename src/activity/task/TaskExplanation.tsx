import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { turkishToUpper, useLanguage } from '@/core/language';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import { useParams } from '@/core/navigation/useParams';
import { designWidth, useThemeColors, useWindow } from '@/core/ui';
import { MultilineField } from '@/core/ui/form/MultilineField';
import { HeaderTextButton, useHeader } from '@/core/ui/headers';
import { useLeave } from '@/core/navigation/useLeave';

/** Where the explanation that goes with a task is written; its caller gets the text. */
export default function TaskExplanation() {
  const { explanation, addFunction } = useParams('TaskExplanation');
  const { addDescription, add, descriptionPlaceholder } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const { height } = useWindow();
  const { leave } = useLeave();
  const [text, setText] = useState(explanation);
  useHeldScreen(text !== explanation);

  useHeader({
    title: addDescription,
    right: (
      <HeaderTextButton
        text={turkishToUpper(add)}
        onPress={() => {
          addFunction(text);
          leave();
        }}
      />
    ),
  });

  return (
    <View style={[styles.page, { backgroundColor }]}>
      <MultilineField
        autoFocus
        onPage
        scrolls
        value={text}
        onChangeText={setText}
        placeholder={descriptionPlaceholder}
        style={[styles.field, { height: (height * 2) / 3 }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: designWidth / 18 },
  // What doesn't fit above the keyboard scrolls within the field, which follows the written line.
  field: { flexShrink: 1 },
});
