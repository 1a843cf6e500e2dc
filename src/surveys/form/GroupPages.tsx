import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '@/core/language';
import { fontFamily, rtlTransform, sized, Text, Touchable, useThemeColors } from '@/core/ui';
import { groupNamesOf } from './groupNames';
import { PagedForm } from './PagedForm';
import { QuestionList } from './QuestionList';
import { useShown, type SurveyForm } from './SurveyForm';

interface Props {
  form: SurveyForm;
  isNumbered: boolean;
}

/** A page for each group of questions. */
export function GroupPages({ form, isNumbered }: Props) {
  const { questionGroup, back: backText, forward: forwardText } = useLanguage();
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const isShown = useShown(form);
  const names = groupNamesOf(form.questions);
  const isPageShown = names.map((name) =>
    form.questions.some(({ groupName }, place) => groupName === name && isShown[place]),
  );
  return (
    <PagedForm isShown={isPageShown}>
      {({ place, back, forward }) => (
        <>
          <View style={styles.page}>
            <QuestionList key={place} {...{ form, isNumbered }} groupName={names[place]} />
          </View>
          <View style={[styles.bar, { borderColor, paddingBottom: bottom + 8 }]}>
            <Arrow label={backText} onPress={back} isBack />
            <Text style={[styles.text, { color }]}>
              {questionGroup} {place + 1}/{names.length}
            </Text>
            <Arrow label={forwardText} onPress={forward} />
          </View>
        </>
      )}
    </PagedForm>
  );
}

interface ArrowProps {
  label: string;
  onPress?: () => void;
  isBack?: boolean;
}

function Arrow({ label, onPress, isBack }: ArrowProps) {
  const { primaryTextColor } = useThemeColors();
  if (!onPress) return <View style={styles.arrow} />;
  return (
    <Touchable aria-label={label} style={styles.arrow} onPress={onPress}>
      <View style={isBack && styles.turned}>
        <Image
          source={require('@assets/images/chevronIcon.png')}
          resizeMode="contain"
          tintColor={primaryTextColor}
          style={[styles.icon, rtlTransform]}
        />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    alignItems: 'center',
    borderTopWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    paddingTop: 8,
  },
  text: {
    flexShrink: 1,
    fontFamily: fontFamily.semiBold,
    fontSize: sized(15),
    textAlign: 'center',
  },
  arrow: { alignItems: 'center', height: 44, justifyContent: 'center', width: 60 },
  turned: { transform: [{ scaleX: -1 }] },
  icon: { height: 20, width: 20 },
});
