import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { actuatedNormalize, useThemeColors } from '@/core/ui';
import { CheckRow } from '@/core/ui/CheckRow';
import { DateField } from '@/core/ui/form/DateField';
import { useHeader } from '@/core/ui/headers';
import { HeaderTextButton } from '@/core/ui/headers/HeaderTextButton';
import { Loading } from '@/core/ui/Loading';
import { gaSendView } from '@/net/usageLogs';
import { CategoryFields } from './CategoryFields';
import { ChoiceField } from './ChoiceField';
import { ShowListButton } from './ShowListButton';
import { useFilter } from './useFilter';

/** Narrows a list of activities, and tells how many that leaves. */
export default function ActivityListFilter() {
  const { updateFunc, isDynamic, title } = useParams('ActivityListFilter');
  const texts = useLanguage();
  const { backgroundColor } = useThemeColors();
  const { filter, change, clear, count, isChanged, isLoading, levels, kinds, clearings } =
    useFilter();
  useEffect(() => gaSendView('ActivityListFilter'), []);
  useHeader({
    title: title ?? texts.filter,
    titleSize: actuatedNormalize(26),
    right: isChanged && <HeaderTextButton text={texts.clean} onPress={() => void clear()} />,
  });
  const show = () => {
    updateFunc({ ...filter, isFilterActive: isChanged });
    NavigationService.goBack();
  };

  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {isLoading ? (
        <Loading />
      ) : (
        <>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
            <View style={styles.dates}>
              <DateField
                label={texts.accommodationStart}
                value={filter.startDate ?? null}
                onChange={(startDate) => change({ startDate })}
              />
              <DateField
                label={texts.accommondationEnd}
                value={filter.endDate ?? null}
                earliest={filter.startDate}
                onChange={(endDate) => change({ endDate })}
              />
            </View>
            <CategoryFields
              key={clearings}
              levels={levels}
              category={filter.category}
              onChange={(category) => change({ category })}
            />
            <ChoiceField
              label={texts.unitType}
              choices={kinds.map(({ id, text }) => ({ value: id, label: text }))}
              value={filter.unitType}
              onChoose={(unitType) => change({ unitType })}
            />
            {!isDynamic && (
              <CheckRow
                text={texts.onlyCompulsory}
                isTicked={Boolean(filter.compulsory)}
                onPress={() => change({ compulsory: !filter.compulsory })}
              />
            )}
          </ScrollView>
          <ShowListButton count={count} disabled={!isChanged} onPress={show} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  fields: { gap: actuatedNormalize(18), padding: '5%' },
  dates: { flexDirection: 'row', gap: 12 },
});
