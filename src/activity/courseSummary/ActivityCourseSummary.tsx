/*
 * Shows the summary from the route parameters as HTML on a scrolling page with a translated
 * header. Nothing is loaded here, so whoever navigates has to bring the text along.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import { actuatedNormalize, useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { HtmlView } from '@/core/ui/HtmlView';

/**
 * Declaration merging adds this screen to the shared route map, from which `useParams` can take
 * the type of `summary`.
 */
declare module '@/core/navigation/routes' {
  interface RouteParams {
    /** HTML, or the empty text. */
    ActivityCourseSummary: { summary: string };
  }
}

export default function ActivityCourseSummary() {
  const { summary } = useParams('ActivityCourseSummary');
  const { courseSummary } = useLanguage();
  const { backgroundColor } = useThemeColors();
  useHeader({ title: courseSummary, titleSize: actuatedNormalize(17) });
  return (
    <ScrollView style={{ backgroundColor }} contentContainerStyle={styles.content}>
      <HtmlView htmlText={summary} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { alignItems: 'center', paddingBottom: 50 } });
