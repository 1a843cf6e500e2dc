import { StyleSheet, View } from 'react-native';
import { openUserCard } from '@/core/links/openUserCard';
import {
  Colors,
  designWidth,
  fontFamily,
  GreyText,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { MenuButton } from '@/core/ui/MenuButton';
import { UserPhoto } from '@/core/ui/UserPhoto';
import type { AuthorRecord } from '@/net/records';
import { fromNowOrNow } from './fromNowOrNow';

interface Props {
  author?: AuthorRecord;
  /** Where the server keeps them apart from the author. */
  properties?: AuthorRecord['userproperties'];
  postedOn?: string;
  /** Opens what can be done with the post or comment; no button without it. */
  onOptions?: () => void;
}

/** Who wrote a post or comment, and when. */
export function AuthorLine({ author, properties, postedOn, onOptions }: Props) {
  const { primaryTextColor: color } = useThemeColors();
  const name = author?.name && author.surname ? `${author.name} ${author.surname}` : '-';
  const known = (properties ?? author?.userproperties)?.slice(0, 2);
  const openCard = () => void (author && openUserCard(author.id));
  return (
    <View style={styles.line}>
      <Touchable accessibilityLabel={name} onPress={openCard}>
        <UserPhoto path={author?.PhotoURL} size={designWidth / 12} />
      </Touchable>
      <View style={styles.texts}>
        <View style={styles.names}>
          <Touchable onPress={openCard} style={styles.shrinking}>
            <Text style={[styles.name, { color }]}>{name}</Text>
          </Touchable>
          <View style={styles.properties}>
            {known?.map(({ value }, index) => (
              <View key={index} style={styles.property}>
                {index > 0 && <View style={styles.dot} />}
                <GreyText numberOfLines={1} style={[styles.small, styles.shrinking, styles.value]}>
                  {value}
                </GreyText>
              </View>
            ))}
          </View>
        </View>
        <GreyText style={styles.date}>{fromNowOrNow(postedOn)}</GreyText>
      </View>
      {onOptions && (
        <MenuButton color={Colors.thirdColor} size={designWidth / 18} onPress={onOptions} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { alignItems: 'flex-start', flexDirection: 'row', gap: 10 },
  texts: { flex: 1, gap: 2, minWidth: 0 },
  // Beside a short name there is room for the rest; after a long one it starts a new line.
  names: { alignItems: 'center', columnGap: 8, flexDirection: 'row', flexWrap: 'wrap' },
  shrinking: { flexShrink: 1, minWidth: 0 },
  name: { fontFamily: fontFamily.bold, fontSize: designWidth / 27 },
  properties: { flexDirection: 'row', flexShrink: 1, gap: 6, maxWidth: '100%', minWidth: 0 },
  property: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 6, minWidth: 0 },
  // A line that may be cut is cut at a whole point, through its last letter.
  value: { paddingEnd: 1 },
  dot: { backgroundColor: Colors.thirdColor, borderRadius: 2, height: 4, width: 4 },
  small: { fontSize: designWidth / 32 },
  date: { fontSize: designWidth / 35 },
});
