import { ScrollView, StyleSheet, View } from 'react-native';
import { useState } from 'react';
import { unitCompletetionTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { actuatedNormalize, designWidth, fontFamily, Text, useThemeColors } from '@/core/ui';
import { BoldMarkupText } from '@/core/ui/BoldMarkupText';
import { MultilineField } from '@/core/ui/form/MultilineField';
import { PullToRefresh } from '@/core/ui/PullToRefresh';
import type { AttachmentRecord } from '@/net/records';
import type { TaskDetailRecord } from '@/net/tasks';
import { AttachmentRow } from '@/players';
import { useKeyboardInsets } from '@/platform/keyboardInsets';
import { AnswerText } from './AnswerText';
import { CompletionButton } from './CompletionButton';
import { OutlinedButton } from './OutlinedButton';
import { canRemoveFiles, isCompleted, isCompletedByUser, isJudged } from './taskRules';
import { UploadRow } from './UploadRow';
import type { Answer } from './useAnswer';

interface Props {
  record: TaskDetailRecord;
  answer: Answer;
  refresh: () => Promise<void>;
  toggleCompletion: () => Promise<boolean>;
}

/** Where the user writes an answer, adds files and hands both in. */
export function TaskSubmissionTab({ record, answer, refresh, toggleCompletion }: Props) {
  const language = useLanguage();
  const { primaryTextColor: color, questionSeperator } = useThemeColors();
  const keyboardInsets = useKeyboardInsets();
  const [isEditable, setEditable] = useState(false);
  const { userUnit, units } = record;
  const isLocked = isJudged(record);
  const hasAnswer = Boolean(userUnit?.description);
  const isFilled = hasAnswer || userUnit?.files !== undefined;
  const isReading = hasAnswer && !isEditable;
  const isNew = !hasAnswer && units[0].completionStatus === unitCompletetionTypes.notStarted;

  const askToRemove = (file: AttachmentRecord) =>
    store.dispatch(
      show(modals.confirm, {
        text: language.sureToDelete,
        buttonText: language.delete,
        func: () => answer.removeFile(file),
      }),
    );
  async function send(): Promise<void> {
    if (await answer.send()) setEditable(false);
  }

  return (
    <>
      <ScrollView
        {...keyboardInsets}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        refreshControl={<PullToRefresh refreshing={false} onRefresh={() => void refresh()} />}
      >
        {isNew ? (
          <BoldMarkupText text={language.taskSendDescription} style={[styles.hint, { color }]} />
        ) : (
          <View style={styles.heading}>
            <Text accessibilityRole="header" style={[styles.title, { color }]}>
              {language.taskDescription}
            </Text>
            <OutlinedButton
              label={language.fix}
              icon={require('@assets/images/ic_pencil.png')}
              isIconOnly
              isMuted={!isReading}
              disabled={isLocked || !hasAnswer}
              onPress={() => setEditable(!isEditable)}
            />
          </View>
        )}
        {isReading ? (
          <AnswerText text={answer.text} />
        ) : (
          <MultilineField
            onPage
            value={answer.text}
            onChangeText={answer.write}
            placeholder={language.taskDescriptionPlaceholder}
            style={styles.field}
          />
        )}
        <View style={styles.files}>
          {answer.files.map((file) => (
            <AttachmentRow
              key={file.id}
              item={file}
              type="delete"
              rightFunction={() => askToRemove(file)}
              isTaskDisabled={() => !canRemoveFiles(record)}
            />
          ))}
          {answer.upload && <UploadRow upload={answer.upload} onCancel={answer.cancelUpload} />}
        </View>
        <OutlinedButton
          label={language.addFile}
          icon={require('@assets/images/uploadIcon.png')}
          disabled={isLocked || answer.upload !== undefined}
          onPress={answer.addFile}
        />
        <View style={[styles.line, { backgroundColor: questionSeperator }]} />
        <OutlinedButton
          label={isFilled ? language.updateAndSend : language.send}
          isMain
          disabled={!answer.canSend}
          onPress={() => void send()}
        />
      </ScrollView>
      {isCompletedByUser(record) && (
        <CompletionButton
          does={isCompleted(record) ? 'takeBack' : 'complete'}
          onPress={() => void toggleCompletion()}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  files: { gap: actuatedNormalize(10) },
  list: {
    flexGrow: 1,
    gap: actuatedNormalize(14),
    paddingHorizontal: designWidth / 18,
    paddingVertical: actuatedNormalize(18),
  },
  hint: { fontSize: actuatedNormalize(14), lineHeight: actuatedNormalize(20) },
  heading: { alignItems: 'center', flexDirection: 'row', gap: 10, justifyContent: 'space-between' },
  title: { flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
  field: { minHeight: 170 },
  line: { height: 1 },
});
