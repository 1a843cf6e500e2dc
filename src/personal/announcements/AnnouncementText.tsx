import { ScrollView, StyleSheet, View } from 'react-native';
import { dateRangeText } from '@/core/rules';
import {
  actuatedNormalize,
  designWidth,
  fontFamily,
  GreyText,
  Text,
  useThemeColors,
  useWindow,
} from '@/core/ui';
import { htmlMargin, HtmlView } from '@/core/ui/HtmlView';

interface Props {
  title?: string;
  startDate?: string;
  endDate?: string;
  html?: string;
}

const edge = designWidth / 18;

export function AnnouncementText({ title, startDate, endDate, html }: Props) {
  const { primaryTextColor: color } = useThemeColors();
  const { width } = useWindow();
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text style={[styles.title, { color }]}>{title}</Text>
      <GreyText style={styles.period}>{dateRangeText(startDate, endDate)}</GreyText>
      <View style={styles.body}>
        <HtmlView htmlText={html} specialWidth={width - 2 * (edge - htmlMargin)} />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: actuatedNormalize(8), padding: edge },
  title: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(22) },
  // Its letters begin below those of the title.
  body: { marginHorizontal: -htmlMargin },
  period: { fontSize: actuatedNormalize(14) },
});
