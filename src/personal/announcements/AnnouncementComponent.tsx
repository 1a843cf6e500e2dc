import { Image, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { dateRangeText } from '@/core/rules';
import {
  actuatedNormalize,
  Colors,
  fontFamily,
  GreyText,
  smallText,
  Text,
  useThemeColors,
} from '@/core/ui';
import type { AnnouncementRecord } from '@/net/records';
import { NewsRow } from '../NewsRow';

interface Props {
  item: AnnouncementRecord;
  onTouchAnnouncement: (item: AnnouncementRecord) => void;
}

export function AnnouncementComponent({ item, onTouchAnnouncement }: Props) {
  const { primaryTextColor: color } = useThemeColors();
  const { confirmed } = useLanguage();
  const { approved, title, startDate, endDate } = item;
  return (
    <NewsRow
      mark={
        approved && (
          <Image
            testID="approved"
            alt={confirmed}
            source={require('@assets/images/checkIcon.png')}
            resizeMode="contain"
            tintColor={Colors.elementCheckIconViewBackColor}
            style={styles.check}
          />
        )
      }
      onPress={() => onTouchAnnouncement(item)}
    >
      <Text numberOfLines={1} style={[styles.title, { color }]}>
        {title}
      </Text>
      <GreyText style={styles.period}>{dateRangeText(startDate, endDate)}</GreyText>
    </NewsRow>
  );
}

const styles = StyleSheet.create({
  check: { height: actuatedNormalize(13), width: actuatedNormalize(13) },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
  period: { fontSize: smallText(13) },
});
