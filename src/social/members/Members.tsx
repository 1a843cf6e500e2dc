/*
 * Shows a group's members as a searchable screen of its own, beginning with those that the route
 * brings along. Paging and searching are left to useMemberPages.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import { useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import type { GroupMember } from '@/net/records';
import { SearchedList } from '../SearchedList';
import { MemberRow, NoMembers } from './MemberRow';
import { useMemberPages } from './useMemberPages';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    Members: {
      /** Those that are known already. */
      members: readonly GroupMember[];
      socialgroupId: number;
    };
  }
}

/**
 * A search that is sent waits 750 milliseconds, and a newer one within that time replaces it.
 */
const waits = { searchDelay: 750, pause: 0 };

/** All members of a group, for its managers. */
export default function Members() {
  const { members: title, searchMember, noSuchMember } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const { members: known, socialgroupId } = useParams('Members');
  const { pages, isSearching, ...search } = useMemberPages(socialgroupId, known, waits);
  useHeader({ title });
  // While a search is under way, items and failure are blanked, so the list shows progress and not
  // the former rows or an old error. Undefined means not loaded yet; an empty array would show the
  // text for nobody found.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <SearchedList
        from={{ ...search, isSearchable: true }}
        placeholder={searchMember}
        pages={isSearching ? { ...pages, items: undefined, failure: undefined } : pages}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <MemberRow member={item} />}
        empty={<NoMembers text={noSuchMember} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
