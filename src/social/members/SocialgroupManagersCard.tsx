/*
 * Shows a group's managers as a stack of photos and as a line of text in which each written name
 * opens that person's card. The length of before, not the number of managers, decides how many
 * names are written.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { openUserCard } from '@/core/links/openUserCard';
import { towardsEnd, fullName } from '@/core/text';
import { actuatedNormalize, Text, useThemeColors } from '@/core/ui';
import type { GroupMember } from '@/net/records';
import { Card } from './Card';
import { joiners } from './fewNames';
import { PhotoStack } from './PhotoStack';

/** Who manages the group, as far as they are loaded. */
export function SocialgroupManagersCard({ managers }: { managers: readonly GroupMember[] }) {
  const { groupManagers, and } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  // There is one joiner in before for each written name, the first one empty. Four managers give
  // 'A, B, C... +1', where '... +1' is after.
  const { before, after } = joiners(managers.length, and);
  return (
    <Card title={groupManagers}>
      <PhotoStack people={managers} />
      <Text style={[styles.names, { color }]}>
        {towardsEnd}
        {managers.slice(0, before.length).map((manager, place) => (
          <Fragment key={manager.id}>
            {before[place]}
            <Text accessibilityRole="button" onPress={() => void openUserCard(manager.id)}>
              {fullName(manager)}
            </Text>
          </Fragment>
        ))}
        {after}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({ names: { fontSize: actuatedNormalize(15) } });
