/*
 * A row with the survey's picture, its name and a finish button, which passes taps to the function
 * it is given and holds no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '@/core/language';
import { fontFamily, sized, Text, Touchable, useThemeColors } from '@/core/ui';
import type { SurveyInfo } from '../records';
import { SurveyPicture } from '../SurveyPicture';

interface Props {
  info: SurveyInfo;
  finish: () => void;
}

/** Its only way out is to finish. */
export function SurveyHeader({ info, finish }: Props) {
  const { finishSurvey } = useLanguage();
  // The separator colour goes to the line under the row, the text colour to the name and the
  // button with its border.
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  // The top inset is added to the row's own 8, so an inset of 44 gives a padding of 52 and the
  // content stays below the status bar.
  return (
    <View style={[styles.row, { borderColor, paddingTop: useSafeAreaInsets().top + 8 }]}>
      <SurveyPicture path={info.activityPhotoUrl} style={styles.picture} />
      <Text accessibilityRole="header" numberOfLines={2} style={[styles.name, { color }]}>
        {info.surveyName}
      </Text>
      <Touchable style={[styles.button, { borderColor: color }]} onPress={finish}>
        <Text numberOfLines={2} style={[styles.finish, { color }]}>
          {finishSurvey}
        </Text>
      </Touchable>
    </View>
  );
}

/**
 * The name takes the space left over and may shrink to nothing, while the button stops at 42% of
 * the row, so long texts wrap instead of pushing each other out.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 10,
    paddingBottom: 8,
    paddingHorizontal: 12,
  },
  picture: { borderRadius: 10, height: 40, width: 40 },
  name: { flex: 1, minWidth: 0, fontFamily: fontFamily.semiBold, fontSize: sized(16) },
  button: {
    borderRadius: 10,
    borderWidth: 1,
    justifyContent: 'center',
    maxWidth: '42%',
    minHeight: 40,
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
  finish: { fontFamily: fontFamily.semiBold, fontSize: sized(14), textAlign: 'center' },
});
