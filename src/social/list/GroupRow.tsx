/*
 * Draws one group as a row. The picture and texts form one pressable part, and the children stand
 * beside it, not inside, so pressing a button there doesn't open the group as well. A group
 * without a picture that can be loaded gets a white icon on a coloured disc.
 */
import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { editionConfig } from '@/core/edition';
import {
  actuatedNormalize,
  Colors,
  fontFamily,
  GreyText,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import type { GroupEntry } from '@/net/records';

interface Props {
  group: GroupEntry;
  /** What the line below the title says. */
  detail: string;
  onPress: () => void;
  /** Stands at the end of the row. */
  children?: ReactNode;
}

/** A group in a list: its picture, its name, and how many are in it. */
export function GroupRow({ group, detail, onPress, children }: Props) {
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  return (
    <View style={[styles.row, { borderColor }]}>
      <Touchable onPress={onPress} style={styles.group}>
        <GroupPicture path={group.ImageFileName} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={[styles.title, { color }]}>
            {group.Title}
          </Text>
          <GreyText style={styles.detail}>{detail}</GreyText>
        </View>
      </Touchable>
      {children}
    </View>
  );
}

function GroupPicture({ path }: { path?: string | null }) {
  // Remembers which path failed, not merely that one did. If "a" fails, the icon is shown and "a"
  // isn't asked for again in this row, but when the row gets "b" the comparison no longer holds
  // and the new picture is tried.
  const [unloadable, setUnloadable] = useState<string>();
  return (
    <View style={styles.picture}>
      {path && path !== unloadable ? (
        <Image
          source={{ uri: editionConfig.imageBaseUrl + path }}
          onError={() => setUnloadable(path)}
          style={styles.whole}
        />
      ) : (
        <Image
          source={require('@assets/images/sharedIcon.png')}
          resizeMode="contain"
          tintColor="white"
          style={styles.figure}
        />
      )}
    </View>
  );
}

/**
 * The picture's width and height. Half of it, 30, is the corner radius that makes the square a
 * circle, and also the size of the icon inside.
 */
const side = 60;

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 10,
    marginHorizontal: '5%',
    paddingVertical: 14,
  },
  group: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 14 },
  picture: {
    alignItems: 'center',
    backgroundColor: Colors.thirdColor,
    borderRadius: side / 2,
    height: side,
    justifyContent: 'center',
    overflow: 'hidden',
    width: side,
  },
  whole: { height: side, width: side },
  figure: { height: side / 2, width: side / 2 },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
  detail: { fontSize: actuatedNormalize(14) },
});
