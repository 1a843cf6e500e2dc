import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import {
  actuatedNormalize,
  fontFamily,
  StyleVariables,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { DateField } from '@/core/ui/form/DateField';
import { useHeader } from '@/core/ui/headers';
import { headerEdge } from '@/core/ui/headers/edge';
import { Loading } from '@/core/ui/Loading';
import { gaSendView } from '@/net/push';
import { CategoryFields } from './CategoryFields';
import { ChoiceField } from './ChoiceField';
import './params';
import { ShowListButton } from './ShowListButton';
import { useFilter } from './useFilter';

/** Narrows a list of activities, and tells how many that leaves. */
export default function ActivityListFilter() {
  const { updateFunc, isDynamic, title } = useParams('ActivityListFilter');
  const texts = useLanguage();
  const { backgroundColor, primaryTextColor: color } = useThemeColors();
  const { filter, change, clear, count, isChanged, isLoading, levels, kinds, clearings } =
    useFilter();
  useEffect(() => gaSendView('ActivityListFilter'), []);
  useHeader({
    title: title ?? texts.filter,
    titleSize: actuatedNormalize(26),
    right: isChanged && (
      <Touchable onPress={() => void clear()} style={styles.clear}>
        <Text style={[styles.clearText, { color }]}>{texts.clean}</Text>
      </Touchable>
    ),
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
              <CheckBox
                label={texts.onlyCompulsory}
                isChecked={Boolean(filter.compulsory)}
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

interface CheckBoxProps {
  label: string;
  isChecked: boolean;
  onPress: () => void;
}

function CheckBox({ label, isChecked, onPress }: CheckBoxProps) {
  const { primaryTextColor: color } = useThemeColors();
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      onPress={onPress}
      style={styles.check}
    >
      <View style={[styles.square, { borderColor: color }]}>
        {isChecked && (
          <Image
            source={require('@assets/images/checkIcon.png')}
            resizeMode="contain"
            tintColor={color}
            style={styles.mark}
          />
        )}
      </View>
      <Text style={[styles.checkText, { color }]}>{label}</Text>
    </Touchable>
  );
}

const square = actuatedNormalize(22);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  fields: { gap: actuatedNormalize(18), padding: '5%' },
  dates: { flexDirection: 'row', gap: 12 },
  clear: { marginEnd: headerEdge, paddingVertical: 10 },
  clearText: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(16) },
  check: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  square: {
    width: square,
    height: square,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 5,
  },
  mark: { width: square / 1.6, height: square / 1.6 },
  checkText: { flex: 1, fontSize: StyleVariables.cardSmallText },
});
