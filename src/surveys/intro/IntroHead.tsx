import { StyleSheet, View } from 'react-native';
import { replaceWith, useLanguage } from '@/core/language';
import { dateTimeText } from '@/core/rules';
import type { SurveyDetailParams } from '@/core/session/compulsorySurvey';
import { fontFamily, sized, GreyText, Text, useThemeColors } from '@/core/ui';
import { SurveyPicture } from '../SurveyPicture';

interface Props {
  picture?: string;
  name?: string;
  endsOn?: string;
  params: SurveyDetailParams;
}

/** What is asked, until when, and for whom. */
export function IntroHead({ picture, name, endsOn, params }: Props) {
  const { endDate, answeringSurveyFor } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  const { ownerNameOfTheSurveyAnsweredByTheManager: ownerName } = params;
  const { ownerSurnameOfTheSurveyAnsweredByTheManager: ownerSurname } = params;
  const end = dateTimeText(endsOn);
  return (
    <>
      <View style={styles.head}>
        <SurveyPicture path={picture} style={styles.picture} />
        <View style={styles.texts}>
          <Text accessibilityRole="header" style={[styles.name, { color }]}>
            {name}
          </Text>
          {end !== '' && <GreyText style={styles.end}>{`${endDate} ${end}`}</GreyText>}
        </View>
      </View>
      {Boolean(ownerName && ownerSurname) && (
        <Text style={[styles.owner, { color }]}>
          {replaceWith(answeringSurveyFor, `${ownerName} ${ownerSurname}`)}
        </Text>
      )}
    </>
  );
}

const side = 76;

const styles = StyleSheet.create({
  head: { alignItems: 'center', flexDirection: 'row', gap: 14, padding: 20 },
  picture: { borderRadius: 12, height: side, width: side },
  texts: { flex: 1, gap: 6, minWidth: 0 },
  name: { fontFamily: fontFamily.bold, fontSize: sized(19) },
  end: { fontSize: sized(14) },
  owner: {
    fontFamily: fontFamily.semiBold,
    fontSize: sized(15),
    marginBottom: 8,
    marginHorizontal: 20,
  },
});
