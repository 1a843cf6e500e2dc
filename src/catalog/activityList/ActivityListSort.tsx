import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { educationSortTypeObject } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { RadioList } from '@/core/ui/RadioList';
import { gaSendView } from '@/net/usageLogs';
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
  const { backgroundColor } = useThemeColors();
  const [selected, setSelected] = useState(orderId);
  useHeader({ title: title ?? sort });
  useEffect(() => gaSendView('ActivityListSortScreen'), []);
  const choose = (id: number) => {
    setSelected(id);
    updateFunc(id);
  };
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <RadioList
        inPairs
        options={optionsFor(fromNotStarted)}
        selected={selected}
        onChoose={choose}
      />
      <ShowListButton
        disabled={selected === orderId}
        onPress={() => void NavigationService.goBack()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
