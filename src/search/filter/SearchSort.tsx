/*
 * Lets somebody pick an order and applies it to the current search. The pick stays in local state
 * until apply is pressed; then it is saved in the store, a first page is requested with the same
 * keyword and filters, and the screen closes without waiting for the answer.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sortTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { saveSearchOrder } from '@/core/store/searchInfo';
import { useThemeColors } from '@/core/ui';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';
import { useHeader } from '@/core/ui/headers';
import { RadioList } from '@/core/ui/RadioList';
import { getSelectedFiltersStr } from '@/net/catalogSearch';
import { gaSendView } from '@/net/usageLogs';
import { loadFirstPage } from './loadFirstPage';

/** Puts what the search finds in another order. */
export default function SearchSort() {
  const { keyword = '' } = useParams('SearchSort');
  const { sort, apply } = useLanguage();
  const { backgroundColor } = useThemeColors();
  // Read from the store once, when the screen opens; from then on the local pick counts.
  const [order, setOrder] = useState(() => store.getState().searchInfo.order);
  const [isChanged, setChanged] = useState(false);
  useHeader({ title: sort });
  useEffect(() => gaSendView('SearchSort'), []);

  // Tapping the option that is already selected counts as a change too and enables apply.
  const choose = (id: number) => {
    setOrder(id);
    setChanged(true);
  };
  const applyOrder = () => {
    // A second tap, while the screen leaves, does nothing.
    setChanged(false);
    // Saved before the screen closes, so the search tab already finds the new order when it is
    // back in front.
    store.dispatch(saveSearchOrder(order));
    // Takes the saved filters along, so that a new order doesn't widen the search.
    const filters = getSelectedFiltersStr(store.getState().searchInfo.searchFilters);
    // The search tab tells what goes wrong: it asks for the same.
    void perform(
      () => loadFirstPage({ keyword, filters, order }),
      () => undefined,
    );
    NavigationService.goBack();
  };
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <View style={styles.screen}>
        <RadioList options={Object.values(sortTypes())} selected={order} onChoose={choose} />
      </View>
      <ButtonBar>
        <BarButton text={apply} disabled={!isChanged} onPress={applyOrder} />
      </ButtonBar>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
