import { decodeHTML } from 'entities';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { removeHtmlTags } from '@/core/text';
import { fontFamily, StyleVariables, Touchable } from '@/core/ui';
import type { SurveyOption } from '../../records';
import { SurveyText, useColumnWidth } from './SurveyText';

interface Props {
  option: SurveyOption;
  /** It has no text of its own: the user writes the answer. */
  isFree?: boolean;
  role?: 'radio' | 'checkbox';
  isChosen: boolean;
  mark: ReactNode;
  /** The text takes a tap as the mark does. */
  isWhole?: boolean;
  onChoose: (optionCode: number) => void;
}

export const labelOf = ({ optionText, answerTextContainsHtml }: SurveyOption): string =>
  answerTextContainsHtml ? removeHtmlTags(decodeHTML(optionText)).trim() : optionText;

export function OptionRow(props: Props) {
  const { option, isFree, role = 'radio', isChosen, mark, isWhole, onChoose } = props;
  const { other } = useLanguage();
  const columnWidth = useColumnWidth();
  const label = isFree ? other : labelOf(option);
  const press = {
    accessibilityRole: role,
    'aria-checked': isChosen,
    'aria-label': label || undefined,
    onPress: () => onChoose(option.optionCode),
  };
  const text = (
    <View style={styles.text}>
      <SurveyText
        text={isFree ? other : option.optionText}
        isHtml={!isFree && option.answerTextContainsHtml}
        width={columnWidth - markWidth}
        style={styles.label}
      />
    </View>
  );
  return isWhole ? (
    <Touchable style={[styles.row, styles.whole]} {...press}>
      <View style={styles.mark}>{mark}</View>
      {text}
    </Touchable>
  ) : (
    <View style={styles.row}>
      <Touchable style={[styles.mark, styles.touched]} {...press}>
        {mark}
      </Touchable>
      {text}
    </View>
  );
}

const markWidth = StyleVariables.optionImageSize * 1.4 + 10;
const touchWidth = Math.max(markWidth, 44);
const space = 8;
/** With half of what lies between two options, a finger can't miss them. */
const reach = space + 5;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: space },
  whole: { marginVertical: space - reach, paddingVertical: reach },
  mark: { width: markWidth },
  touched: {
    width: touchWidth,
    marginStart: markWidth - touchWidth,
    paddingStart: touchWidth - markWidth,
    alignSelf: 'stretch',
    justifyContent: 'center',
    marginVertical: -reach,
    paddingVertical: reach,
  },
  text: { flex: 1 },
  label: { fontFamily: fontFamily.semiBold, fontSize: StyleVariables.optionText },
});
