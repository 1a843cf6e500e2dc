/*
 * Draws one survey of the list as a row that can be tapped: picture, title and end date, then
 * lines for the activity, course, user and kind. All of it comes from one `Poll`, and lines with
 * nothing to show are left out. The row keeps no state and leaves the tap to its parent.
 */
import { Image, StyleSheet, View } from 'react-native';
import { turkishToUpper } from '@/core/language';
import { surveyTypeConverter, writtenDate } from '@/core/rules';
import { fullName } from '@/core/text';
import { Colors, fontFamily, sized, Text, Touchable, useThemeColors } from '@/core/ui';
import { SurveyPicture } from '../SurveyPicture';
import type { Poll } from './polls';

interface Props {
  poll: Poll;
  onPress: () => void;
}

export function SurveyListItemComponent({ poll, onPress }: Props) {
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  // `myActivity`, `myCourse` and `myUser` are undefined when no entry with the survey's id came
  // with the list, so each is checked before use. The picture is drawn even then, with an
  // undefined path.
  const { title, endsOn, myActivity, myCourse, myUser, surveyType } = poll;
  // An empty string means that there is no text for this kind. The tag is then left out, as its
  // border and padding would otherwise show as an empty box. Uppercasing goes through the Turkish
  // helper because a plain `toUpperCase` turns i into I, where Turkish writes İ.
  const kind = surveyTypeConverter(surveyType);
  return (
    <Touchable style={[styles.row, { borderColor }]} onPress={onPress}>
      <SurveyPicture path={myActivity?.imageFileName} style={styles.picture} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={[styles.title, { color }]}>{title}</Text>
          <Text style={styles.faint}>{writtenDate(endsOn, 'DD.MM.YYYY')}</Text>
        </View>
        {myActivity?.title ? <Text style={styles.faint}>{myActivity.title}</Text> : null}
        {myCourse?.title ? <Text style={styles.faint}>{myCourse.title}</Text> : null}
        {myUser && (
          <View style={styles.person}>
            <Image
              source={require('@assets/images/personIcon.png')}
              resizeMode="contain"
              tintColor={color}
              style={styles.icon}
            />
            <Text style={[styles.name, { color }]}>{fullName(myUser)}</Text>
          </View>
        )}
        {kind !== '' && <Text style={styles.tag}>{turkishToUpper(kind)}</Text>}
      </View>
    </Touchable>
  );
}

/**
 * Shared by the faint lines and by the tag's text and border, so that they match.
 */
const grey = Colors.surveylistTagAndTitleGray;

/**
 * `texts` aligns its children to the start, so `line` and `person` need `alignSelf: 'stretch'` to
 * take the full width. Within them `flex: 1` with `minWidth: 0` lets a long title or name wrap
 * instead of pushing its neighbour out.
 */
const styles = StyleSheet.create({
  row: {
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 14,
    marginHorizontal: 20,
    paddingVertical: 14,
  },
  picture: { borderRadius: 10, height: sized(60), width: sized(60) },
  texts: { alignItems: 'flex-start', flex: 1, gap: 5 },
  line: { alignSelf: 'stretch', flexDirection: 'row', gap: 10 },
  title: { flex: 1, minWidth: 0, fontFamily: fontFamily.semiBold, fontSize: sized(15) },
  faint: { maxWidth: '100%', color: grey, fontSize: sized(13) },
  person: { alignItems: 'center', alignSelf: 'stretch', flexDirection: 'row', gap: 6 },
  icon: { height: 14, width: 14 },
  name: { flex: 1, minWidth: 0, fontSize: sized(13) },
  tag: {
    borderColor: grey,
    borderRadius: 5,
    borderWidth: 1,
    color: grey,
    fontSize: sized(11),
    marginTop: 2,
    paddingHorizontal: 6,
    paddingVertical: 2,
  },
});
