import { decodeXML } from 'entities';
import { useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useAppSelector } from '@/core/store';
import { removeHtmlTags } from '@/core/text';
import { Colors, fontFamily, sized, Text, Touchable, useThemeColors } from '@/core/ui';
import { isAnswered } from '../answered';
import type { ExamQuestion, ExamRecord } from '../records';
import { TopicsButton } from './TopicsButton';

interface Props {
  exam: ExamRecord;
  open: (index: number) => void;
}

const height = 120;

/** Every question of the exam, to go back to any. */
export function QuestionList({ exam, open }: Props) {
  const { questions } = exam;
  return (
    <FlatList
      data={questions}
      keyExtractor={({ questionCode }) => String(questionCode)}
      getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
      renderItem={({ item, index }) => (
        <Row
          question={item}
          examCode={exam.examCode}
          place={`${index + 1} / ${questions.length}`}
          open={() => open(index)}
        />
      )}
    />
  );
}

interface RowProps {
  question: ExamQuestion;
  examCode: number;
  place: string;
  open: () => void;
}

const shortText = (html: string) => removeHtmlTags(decodeXML(html.replaceAll('#[]', '___').trim()));

function Row({ question, examCode, place, open }: RowProps) {
  const { question: title } = useLanguage();
  const { primaryTextColor: color, examBackground, questionSeperator } = useThemeColors();
  const done = useAppSelector(({ exam: { exams } }) =>
    isAnswered(exams[examCode]?.answers[question.questionCode]),
  );
  const [text] = useState(() => shortText(question.questionText));
  return (
    <View
      style={[
        styles.row,
        { borderColor: questionSeperator },
        done && { backgroundColor: examBackground },
      ]}
    >
      <Touchable style={styles.open} onPress={open}>
        <View style={styles.line}>
          <Text style={[styles.title, { color }]}>
            {title} {place}
          </Text>
          {done && (
            <Image
              source={require('@assets/images/checkIcon.png')}
              tintColor={Colors.successfulBgColor}
              style={styles.check}
            />
          )}
        </View>
        <Text numberOfLines={3} style={[styles.text, { color }]}>
          {text}
        </Text>
      </Touchable>
      <TopicsButton questionTopics={question.questionTopics} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 12,
    height,
    paddingHorizontal: 20,
    paddingVertical: 14,
  },
  open: { flex: 1, gap: 6 },
  line: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  title: { fontFamily: fontFamily.semiBold, fontSize: sized(15) },
  check: { height: 14, width: 14 },
  text: { fontSize: sized(14), lineHeight: sized(19) },
});
