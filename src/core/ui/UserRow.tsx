import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fullName } from '../text/fullName';
import type { AuthorRecord } from '@/net/records';
import { openUserCard } from '../links/openUserCard';
import { actuatedNormalize, designWidth, fontFamily } from './sizes';
import { GreyText, Text } from './Text';
import { useThemeColors } from '../theme';
import { Touchable } from './Touchable';
import { UserPhoto } from './UserPhoto';

interface Props {
  user: Pick<AuthorRecord, 'id' | 'name' | 'surname' | 'PhotoURL'>;
  /** Instead of opening the user's card. */
  onPress?: () => void;
  nameColor?: string;
  /** Stands below the name. */
  detail?: string;
  /** Stands behind the name. */
  children?: ReactNode;
}

/** Somebody in a list: photo and name. */
export function UserRow({ user, onPress, nameColor, detail, children }: Props) {
  const { primaryTextColor } = useThemeColors();
  return (
    <View style={styles.row}>
      <Touchable
        onPress={onPress ?? (() => void openUserCard(user.id))}
        style={[styles.row, styles.person]}
      >
        <UserPhoto path={user.PhotoURL} size={designWidth / 10} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={[styles.name, { color: nameColor ?? primaryTextColor }]}>
            {fullName(user)}
          </Text>
          {Boolean(detail) && <GreyText style={styles.detail}>{detail}</GreyText>}
        </View>
      </Touchable>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: actuatedNormalize(12) },
  person: { flex: 1 },
  texts: { flex: 1, gap: 2, minWidth: 0 },
  name: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(16) },
  detail: { fontSize: actuatedNormalize(14) },
});
