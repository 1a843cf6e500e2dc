import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import {
  actuatedNormalize,
  Colors,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
  useWindow,
} from '@/core/ui';
import { Tooltip } from '@/core/ui/Tooltip';

interface Props {
  title: string;
  /** Explains the title. */
  info?: string;
  /** Stands in place of the content where there is none. */
  empty: string | false;
  children: ReactNode;
}

export function StatisticsCard({ title, info, empty, children }: Props) {
  const {
    profileCardBackground: backgroundColor,
    primaryTextColor: color,
    halfGray,
  } = useThemeColors();
  const width = useWindow().column * 0.8;
  return (
    <View
      style={[styles.card, { backgroundColor, borderColor: halfGray, width }, info && styles.above]}
    >
      <View style={[styles.strip, { borderColor: halfGray }]}>
        <Text accessibilityRole="header" style={[styles.title, { color }]}>
          {title}
        </Text>
        {info && (
          <Tooltip accessibilityLabel={title} content={<Text style={{ color }}>{info}</Text>}>
            <Image
              source={require('@assets/images/infoIcon.png')}
              tintColor={color}
              style={styles.info}
            />
          </Tooltip>
        )}
      </View>
      <View style={styles.content}>{empty ? <Empty text={empty} /> : children}</View>
    </View>
  );
}

function Empty({ text }: { text: string }) {
  const { checkCourses } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  return (
    <>
      <Image
        source={require('@assets/images/bookIcon.png')}
        resizeMode="contain"
        tintColor={Colors.thirdColor}
        style={styles.picture}
      />
      <Text style={[styles.message, { color }]}>{text}</Text>
      <Touchable
        style={[styles.button, { borderColor: color }]}
        onPress={() => void NavigationService.navigate('Home', { screen: 'Education' })}
      >
        <Text style={{ color }}>{checkCourses}</Text>
      </Touchable>
    </>
  );
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center', borderRadius: 12, borderWidth: 1 },
  above: { zIndex: 1 },
  strip: {
    alignItems: 'center',
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    padding: 12,
    zIndex: 1,
  },
  title: { flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
  info: { height: 18, width: 18 },
  content: { alignItems: 'center', gap: 12, padding: 16 },
  picture: { height: actuatedNormalize(56), width: actuatedNormalize(56) },
  message: { fontSize: actuatedNormalize(15), textAlign: 'center' },
  button: { borderRadius: 8, borderWidth: 1, paddingHorizontal: 20, paddingVertical: 10 },
});
