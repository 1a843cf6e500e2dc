/*
 * Draws a survey one group of questions at a time. groupNamesOf gives the pages, useShown tells
 * which questions are visible, and PagedForm keeps the current page and passes over those with
 * nothing to show. The bar below gives the position between two arrows, which work only where
 * PagedForm supplies a move.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { fontFamily, rtlTransform, sized, Text, Touchable, useThemeColors } from '@/core/ui';
import { ButtonBar } from '@/core/ui/ButtonBar';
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
  const { primaryTextColor: color } = useThemeColors();
  const isShown = useShown(form);
  const names = groupNamesOf(form.questions);
  // A page counts as shown as soon as one of its questions is. With questions in groups A, A, B
  // and isShown [false, true, false] this gives [true, false], so page B is passed over.
  const isPageShown = names.map((name) =>
    form.questions.some(({ groupName }, place) => groupName === name && isShown[place]),
  );
  return (
    <PagedForm isShown={isPageShown}>
      {({ place, back, forward }) => (
        <>
          <View style={styles.page}>
            <QuestionList
              key={place}
              form={form}
              isNumbered={isNumbered}
              groupName={names[place]}
            />
          </View>
          <ButtonBar>
            <Arrow label={backText} onPress={back} isBack />
            <Text style={[styles.text, { color }]}>
              {questionGroup} {place + 1}/{names.length}
            </Text>
            <Arrow label={forwardText} onPress={forward} />
          </ButtonBar>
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
  // An empty box of the same size keeps the text centred when there is no page on this side.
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

/**
 * The turn sits on a view around the image, since a second transform in the image's own style
 * array would replace that of rtlTransform instead of adding to it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  text: {
    alignSelf: 'center',
    flex: 1,
    fontFamily: fontFamily.semiBold,
    fontSize: sized(15),
    textAlign: 'center',
  },
  arrow: { alignItems: 'center', height: 44, justifyContent: 'center', width: 60 },
  turned: { transform: [{ scaleX: -1 }] },
  icon: { height: 20, width: 20 },
});
