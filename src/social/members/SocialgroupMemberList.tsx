/*
 * Splits the loaded members into managers and others and shows them as one searchable list.
 * Headings and people share one array, in which a string is a heading and an object a person, and
 * both the keys and the drawing tell them apart by that type.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, fontFamily, Text, useThemeColors } from '@/core/ui';
import type { GroupMember } from '@/net/records';
import { SearchedList } from '../SearchedList';
import { MemberRow, NoMembers } from './MemberRow';
import { useMemberPages } from './useMemberPages';

interface Props {
  /** Those that are known already. */
  members: readonly GroupMember[];
  socialgroupId: number;
}

/** The members of a group, its managers first. */
export function SocialgroupMemberList({ members: known, socialgroupId }: Props) {
  const { groupManagers, members, searchMember, noSuchMember } = useLanguage();
  const { pages, ...search } = useMemberPages(socialgroupId, known);
  const { items } = pages;
  // Each part keeps the order of loading, so a page that comes later can add a manager above rows
  // that are already on screen.
  const rows = useMemo(() => {
    const managers = items?.filter(({ IsManager }) => IsManager) ?? [];
    const others = items?.filter(({ IsManager }) => !IsManager) ?? [];
    // A part without people gets no heading, so a search that finds nobody gives an empty array
    // and the list can show its text for that.
    const section = (title: string, people: GroupMember[]) =>
      people.length > 0 ? [title, ...people] : [];
    // Undefined items stay undefined, so a list that isn't loaded yet isn't taken for an empty
    // one.
    return items && [...section(groupManagers, managers), ...section(members, others)];
  }, [items, groupManagers, members]);
  return (
    <SearchedList
      from={search}
      placeholder={searchMember}
      pages={{ ...pages, items: rows }}
      keyExtractor={(row) => (typeof row === 'string' ? row : String(row.id))}
      renderItem={({ item }) =>
        typeof item === 'string' ? <Title text={item} /> : <MemberRow member={item} />
      }
      empty={<NoMembers text={noSuchMember} />}
    />
  );
}

function Title({ text }: { text: string }) {
  const { primaryTextColor: color } = useThemeColors();
  return (
    <Text accessibilityRole="header" style={[styles.title, { color }]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  title: {
    fontFamily: fontFamily.semiBold,
    fontSize: actuatedNormalize(18),
    marginHorizontal: '5%',
    paddingVertical: 10,
  },
});
