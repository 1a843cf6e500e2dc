/*
 * Draws one notification as a news row: the group's name and the date on top, the text below, and
 * a dot while it is unseen. It keeps no state of its own: a tap hands the whole record back to the
 * parent, and the dot goes when a record that counts as seen is passed in.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { writtenDate } from '@/core/rules';
import { isUnseen } from '@/core/session/notificationBadge';
import {
  actuatedNormalize,
  Colors,
  fontFamily,
  GreyText,
  smallText,
  Text,
  useThemeColors,
} from '@/core/ui';
import type { NotificationRecord } from '@/net/records';
import { NewsRow } from '../NewsRow';

interface Props {
  item: NotificationRecord;
  onTouchNotification: (item: NotificationRecord) => void;
}

export function NotificationComponent({ item, onTouchNotification }: Props) {
  const { primaryTextColor: color } = useThemeColors();
  const texts = useLanguage();
  return (
    <NewsRow
      mark={
        isUnseen(item) && (
          <View role="img" aria-label={texts.new} testID="unseen" style={styles.dot} />
        )
      }
      onPress={() => onTouchNotification(item)}
    >
      <View style={styles.head}>
        <Text style={[styles.name, { color }]}>{item.groupName}</Text>
        <GreyText style={styles.date}>{writtenDate(item.sentDate, 'DD MMM HH:mm')}</GreyText>
      </View>
      <GreyText style={styles.text}>{item.notificationText}</GreyText>
    </NewsRow>
  );
}

/**
 * Shared by both sides and, halved, by the corner radius, which makes the square a circle.
 */
const dotSize = actuatedNormalize(9);

/**
 * The name takes the room the date leaves; minWidth 0 lets it shrink below its content's width.
 */
const styles = StyleSheet.create({
  dot: {
    backgroundColor: Colors.settingsCheckIconColor,
    borderRadius: dotSize / 2,
    height: dotSize,
    width: dotSize,
  },
  head: { flexDirection: 'row', gap: 8 },
  name: { flex: 1, minWidth: 0, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
  date: { fontSize: smallText(13) },
  text: { fontSize: smallText(14) },
});
