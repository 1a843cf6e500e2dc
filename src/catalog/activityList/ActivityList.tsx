import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { listTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { actuatedNormalize, useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { useHeader } from '@/core/ui/headers';
import { PagedList } from '@/core/ui/PagedList';
import { SearchField } from '@/core/ui/SearchField';
import { Veil } from '@/core/ui/Veil';
import { cardListStyle, MediumActivityCard, useCardColumns } from '../cards';
import { OptionButton } from '../OptionButton';
import { useActivityPages } from './useActivityPages';

/** The whole of a list of activities, which can be searched, sorted and filtered. */
export default function ActivityList() {
  const { screenTitle, isFilter, success, expired, onPressItem } = useParams('ActivityList');
  const { searchCourse, seeAllEmptyList } = useLanguage();
  const { backgroundColor } = useThemeColors();
  useHeader({ title: screenTitle });

  const list = useActivityPages();
  const { columns, size } = useCardColumns();
  const { search, pages } = list;
  const { refresh, reload } = pages;
  const [isPulled, setIsPulled] = useState(false);
  // Also back from the screens that sort and filter it.
  useFocusEffect(useCallback(() => void reload(), [reload]));
  const pull = async () => {
    setIsPulled(true);
    await refresh();
    setIsPulled(false);
  };
  const isVeiled = pages.busy === 'refresh' && !isPulled && Boolean(pages.items?.length);

  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {isFilter && (
        <View style={styles.bar}>
          <SearchField search={search} placeholder={searchCourse} />
          <Options {...list} />
        </View>
      )}
      <View style={styles.screen}>
        <PagedList
          {...columns}
          // The veil has an indicator of its own.
          pages={{ ...pages, refresh: pull, busy: isVeiled ? undefined : pages.busy }}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item, index }) => (
            <MediumActivityCard
              item={item}
              size={size}
              success={success}
              expired={expired}
              onPressItem={() => onPressItem?.(item, index)}
            />
          )}
          empty={
            <EmptyStateView
              couldntFindIcon={require('@assets/images/searchIcon.png')}
              couldntFindText={seeAllEmptyList}
            />
          }
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.list}
        />
        {isVeiled && <Veil look="faint" />}
      </View>
    </View>
  );
}

type OptionsProps = Pick<
  ReturnType<typeof useActivityPages>,
  'orderId' | 'setOrderId' | 'filter' | 'setFilter' | 'count'
>;

function Options({ orderId, setOrderId, filter, setFilter, count }: OptionsProps) {
  const { listType, isDynamic, seeAllSortIsClosed } = useParams('ActivityList');
  const { sort, filter: filterText } = useLanguage();
  const [isFilterActive, setFilterActive] = useState(false);
  const openSort = () =>
    NavigationService.navigate('ActivityListSort', {
      orderId,
      updateFunc: setOrderId,
      fromNotStarted: !isDynamic && listType === listTypes.notStartedListType,
    });
  const openFilter = () =>
    NavigationService.navigate('ActivityListFilter', {
      ...filter,
      isClearButtonActive: isFilterActive,
      updateFunc: ({ isFilterActive: isActive, ...chosen }) => {
        setFilter(chosen);
        setFilterActive(isActive);
      },
      getActivityCount: count,
      isDynamic,
    });
  return (
    <View style={styles.options}>
      {!seeAllSortIsClosed && !isDynamic && (
        <OptionButton
          text={sort}
          icon={require('@assets/images/sortIcon.png')}
          isActive={orderId !== 0}
          onPress={() => void openSort()}
        />
      )}
      <OptionButton
        text={filterText}
        icon={require('@assets/images/filterIcon.png')}
        isActive={isFilterActive}
        onPress={() => void openFilter()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: { gap: 12, marginHorizontal: '5%', marginVertical: actuatedNormalize(12) },
  options: { flexDirection: 'row', gap: 12 },
  list: { ...cardListStyle, paddingTop: 8, paddingBottom: 120 },
});
