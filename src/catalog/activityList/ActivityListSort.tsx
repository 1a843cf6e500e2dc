import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { educationSortTypeObject } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { actuatedNormalize, StyleVariables, Text, Touchable, useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { RadioButton } from '@/core/ui/RadioButton';
import { gaSendView } from '@/net/push';
import './params';
import { ShowListButton } from './ShowListButton';

function optionsFor(isNotStarted = false) {
  const { MOST_COMPLATION_RATE, LEAST_COMPLATION_RATE, ...others } = educationSortTypeObject();
  const rates = isNotStarted ? [] : [MOST_COMPLATION_RATE, LEAST_COMPLATION_RATE];
  return [...Object.values(others), ...rates].sort((one, other) => one.id - other.id);
}

/** The orders of a list of activities. A tap counts at once, also for who then goes back. */
export default function ActivityListSort() {
  const { orderId, updateFunc, fromNotStarted, title } = useParams('ActivityListSort');
  const { sort } = useLanguage();
  const { backgroundColor, primaryTextColor: color } = useThemeColors();
  const [selected, setSelected] = useState(orderId);
  useHeader({ title: title ?? sort });
  useEffect(() => gaSendView('ActivityListSortScreen'), []);
  const choose = (id: number) => {
    setSelected(id);
    updateFunc(id);
  };
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <ScrollView accessibilityRole="radiogroup" contentContainerStyle={styles.list}>
        {optionsFor(fromNotStarted).map(({ id, text }, place) => (
          <Touchable
            key={id}
            accessibilityRole="radio"
            aria-checked={id === selected}
            onPress={() => choose(id)}
            style={[styles.row, place % 2 === 1 && styles.lastOfPair]}
          >
            <RadioButton selected={id === selected} />
            <Text numberOfLines={3} style={[styles.text, { color }]}>
              {text}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
      <ShowListButton
        disabled={selected === orderId}
        onPress={() => void NavigationService.goBack()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { paddingHorizontal: '5%' },
  row: {
    minHeight: actuatedNormalize(52),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 8,
  },
  lastOfPair: { borderBottomWidth: 1, borderColor: 'rgba(128,128,128,0.4)' },
  text: { flex: 1, fontSize: StyleVariables.cancelText },
});
