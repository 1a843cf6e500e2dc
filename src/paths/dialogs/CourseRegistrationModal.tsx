import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import {
  DialogButton,
  DialogCard,
  DialogHeader,
  DialogText,
  runThenHide,
  type DataOf,
} from '@/core/modal';
import { getTags } from '@/core/rules';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable } from '@/core/ui';
import { CardTags } from '@/core/ui/CardTags';
import type { LearningPathActivity } from '@/net/records';
import { runsOf } from '../courses';
import { runDatesText } from '../texts';
import './kinds';

/** The dates of a course, to choose one. */
export default function CourseRegistrationModal({ data }: { data: DataOf<68> }) {
  const { register, courseModalHeader, downloadModalClose } = useLanguage();
  const runs = runsOf(data.item);
  return (
    <DialogCard
      style={styles.card}
      buttons={
        <View style={runs.length > 2 && styles.apart}>
          <DialogButton label={downloadModalClose} look="outlined" onPress={() => runThenHide()} />
        </View>
      }
    >
      <DialogHeader style={styles.header}>{register}</DialogHeader>
      <DialogText>{courseModalHeader}</DialogText>
      <View style={styles.runs}>
        {runs.map((run) => (
          <Run key={run.ID} run={run} onPress={() => data.redirectToActivity(run)} />
        ))}
      </View>
    </DialogCard>
  );
}

function Run({ run, onPress }: { run: LearningPathActivity; onPress: () => void }) {
  const { isRegisteredSuggestionTag, mustTagDarkFont } = getTags();
  const tags = [
    ...(run.IsRegistered ? [isRegisteredSuggestionTag] : []),
    ...(run.IsMandatory ? [mustTagDarkFont] : []),
  ];
  return (
    <Touchable onPress={onPress} style={styles.run}>
      <Text style={styles.name}>{run.Name}</Text>
      <Text style={[styles.dates, tags.length > 0 && styles.aboveTags]}>{runDatesText(run)}</Text>
      <CardTags tags={tags} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 10, maxHeight: 478 },
  header: { marginBottom: 0 },
  apart: { marginTop: 16 },
  runs: { gap: 10 },
  run: { backgroundColor: Colors.buttonInactive, borderRadius: 10, padding: 12 },
  name: { color: 'black', fontFamily: fontFamily.bold, fontSize: actuatedNormalize(15) },
  dates: { color: 'black', fontSize: actuatedNormalize(13), marginTop: 4 },
  aboveTags: { marginBottom: 12 },
});
