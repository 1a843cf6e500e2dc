/*
 * Lists the type, evaluator, dates, description and files of a task, leaving out the sections for
 * type, evaluator and dates when they have nothing to show. Below the list stands a button to
 * complete the task or take that back, if the rules give one. The record and both actions come
 * from the parent; this tab keeps no state of its own.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { dateTimeText } from '@/core/rules';
import { store } from '@/core/store';
import { actuatedNormalize, designHeight, designWidth } from '@/core/ui';
import { HtmlPart } from '@/core/ui/HtmlPart';
import { PullToRefresh } from '@/core/ui/PullToRefresh';
import type { TaskDetailRecord } from '@/net/tasks';
import { AttachmentRow } from '@/players';
import { AboutRow, Section } from '../about/AboutRow';
import { CompletionButton } from './CompletionButton';
import { buttonOf, evaluatorOf, filesOf } from './taskRules';

interface Props {
  record: TaskDetailRecord;
  /**
   * The pull gesture starts it without waiting, and its spinner is told `false` throughout.
   */
  refresh: () => Promise<void>;
  /** Answers whether it is done. */
  toggleCompletion: () => Promise<boolean>;
}

/** What a task asks for, by when, and with which files. */
export function TaskAboutTab({ record, refresh, toggleCompletion }: Props) {
  const language = useLanguage();
  // The first unit is the one shown; further entries are ignored.
  const [unit] = record.units;
  // Trimming turns a name of mere spaces into an empty one, which drops the section just as a
  // missing name does.
  const type = unit.isHtmlContent ? undefined : record.taskTypes[0]?.name?.trim();
  const evaluator = evaluatorOf(record);
  const [start, end] = [dateTimeText(unit.startDate), dateTimeText(unit.endDate)];
  // Without a `userUnit` there is no button at all.
  const button = record.userUnit && buttonOf(record);

  // `button` is the value from the render in which the user pressed. After a completion it
  // therefore still says `complete`, even if the record has changed during the wait, and the
  // message appears. After taking back it says `takeBack`, and the function ends quietly, as it
  // does when the toggle answers false.
  async function toggle(): Promise<void> {
    if (!(await toggleCompletion()) || button !== 'complete') return;
    const { completedTask: header, completedTaskText: text, continue: buttonText } = language;
    store.dispatch(show(modals.info, { header, text, buttonText }));
  }

  return (
    <>
      <ScrollView
        contentContainerStyle={styles.list}
        refreshControl={<PullToRefresh refreshing={false} onRefresh={() => void refresh()} />}
      >
        {type && (
          <Section>
            <AboutRow icon={require('@assets/images/folderIcon.png')} label={language.taskType}>
              {type}
            </AboutRow>
          </Section>
        )}
        {evaluator && (
          <Section>
            <AboutRow
              icon={require('@assets/images/instructorIcon.png')}
              label={language.evaluator}
            >
              {evaluator}
            </AboutRow>
          </Section>
        )}
        {(start || end) && (
          <Section>
            {start && (
              <AboutRow icon={require('@assets/images/calendarIcon.png')} label={language.start}>
                {start}
              </AboutRow>
            )}
            {end && <AboutRow label={language.end}>{end}</AboutRow>}
          </Section>
        )}
        <HtmlPart title={language.description} html={unit.description} />
        <View style={styles.files}>
          {filesOf(record, unit.files).map((file) => (
            <AttachmentRow key={file.id} item={file} />
          ))}
        </View>
      </ScrollView>
      {button && <CompletionButton does={button} onPress={() => void toggle()} />}
    </>
  );
}

const styles = StyleSheet.create({
  files: { gap: actuatedNormalize(10) },
  list: { paddingBottom: designHeight / 20, paddingHorizontal: designWidth / 18 },
});
