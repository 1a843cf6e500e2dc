import { Image, StyleSheet, View } from 'react-native';
import { unitCompletetionTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, designWidth, fontFamily, Text, useThemeColors } from '@/core/ui';
import type { UnitRecord, UnitTask } from '@/net/records';

interface Props {
  unit: Pick<UnitRecord, 'completionStatus'>;
  task?: UnitTask;
}

export function TaskHeaderCard({ unit: { completionStatus }, task }: Props) {
  const { hasNotBeenStarted, hasBeenCompleted, continues } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  const states: Partial<Record<number, string>> = {
    [unitCompletetionTypes.notStarted]: hasNotBeenStarted,
    [unitCompletetionTypes.completed]: hasBeenCompleted,
    [unitCompletetionTypes.continue]: continues,
  };
  return (
    <View style={styles.card}>
      <Image source={require('@assets/images/task.png')} style={styles.picture} />
      <View style={styles.texts}>
        <Text accessibilityRole="header" numberOfLines={2} style={[styles.title, { color }]}>
          {task?.title.trim()}
        </Text>
        <Text style={[styles.state, { color }]}>{states[completionStatus ?? -1]}</Text>
      </View>
    </View>
  );
}

const side = designWidth / 5;

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 14,
    paddingHorizontal: designWidth / 18,
    paddingVertical: actuatedNormalize(12),
  },
  picture: { borderRadius: 10, height: side, width: side },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
  state: { fontSize: actuatedNormalize(14), opacity: 0.6 },
});
