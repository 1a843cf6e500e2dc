/*
 * Frames the filter screen and picks what it shows: an indicator while groups load or results are
 * counted, the entries of an open group, or else the list of groups. useSearchFilter holds all the
 * state, and the header's back and clean buttons call into it.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useAppSelector } from '@/core/store';
import { actuatedNormalize, useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { HeaderTextButton } from '@/core/ui/headers/HeaderTextButton';
import { Loading } from '@/core/ui/Loading';
import { isObjEmpty } from '@/net/catalogSearch';
import { gaSendView } from '@/net/usageLogs';
import { EntryList } from './EntryList';
import { GroupList } from './GroupList';
import { labelOf } from './groups';
import { useSearchFilter } from './useSearchFilter';

/** Narrows the search, and tells how much that leaves. */
export default function SearchFilter() {
  const { filter, clean } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const state = useSearchFilter();
  const { group, category, load, isCounting } = state;
  // Looks at the filters saved in the store, not at ticks made on this screen, so clean appears
  // only once there is something saved to remove.
  const canClean = useAppSelector(({ searchInfo }) => !isObjEmpty(searchInfo.searchFilters));
  useEffect(() => gaSendView('SearchFilter'), []);
  useHeader({
    title: category?.title ?? (group ? labelOf(group.key) : filter),
    titleSize: actuatedNormalize(26),
    back: state.back,
    right: canClean && <HeaderTextButton text={clean} onPress={state.clean} />,
  });
  // The key makes a fresh list for each category entered, so a new level starts at its top and not
  // at the earlier scroll position.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {isCounting || load.state === 'loading' ? (
        <Loading />
      ) : group ? (
        <EntryList key={category?.id} state={state} group={group} />
      ) : (
        <GroupList state={state} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
