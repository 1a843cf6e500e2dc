/*
 * Draws one member of a group with the role as detail, and the placeholder for a list that finds
 * nobody.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { UserRow } from '@/core/ui/UserRow';
import type { GroupMember } from '@/net/records';

/**
 * The prop is renamed to somebody, because member is also the translated word for the role.
 */
export function MemberRow({ member: somebody }: { member: GroupMember }) {
  const { manager, member } = useLanguage();
  return (
    <View style={styles.row}>
      <UserRow user={somebody} detail={somebody.IsManager ? manager : member} />
    </View>
  );
}

export const NoMembers = ({ text }: { text: string }) => (
  <EmptyStateView
    couldntFindIcon={require('@assets/images/personIcon.png')}
    couldntFindText={text}
  />
);

const styles = StyleSheet.create({ row: { marginHorizontal: '5%', paddingVertical: 8 } });
