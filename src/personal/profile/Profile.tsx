import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { isDashboardClosed } from '@/core/rules/switches';
import { store } from '@/core/store';
import { StyleVariables, Text, Touchable, useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { Loaded } from '@/core/ui/Loaded';
import { Loading } from '@/core/ui/Loading';
import { useLoad } from '@/core/ui/useLoad';
import { gaSendView } from '@/net/usageLogs';
import { loadStatistics } from './loadProfile';
import { PhotoBlock } from './PhotoBlock';
import { Statistics } from './Statistics';

type Period = 'thisYear' | 'allTimes';

export default function Profile() {
  const { profile } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const [isClosed] = useState(isDashboardClosed);
  const [period, setPeriod] = useState<Period>('thisYear');
  const [isPhotoChanging, setPhotoChanging] = useState(false);
  const statistics = useLoad(loadStatistics);
  useHeader({ title: profile, titleSize: StyleVariables.largeHeaderText });
  useEffect(() => gaSendView('ProfilePage'), []);

  const changePhoto = () =>
    store.dispatch(
      show(modals.profilePhoto, {
        func0: setPhotoChanging,
        func1: ({ loading }) => setPhotoChanging(loading),
      }),
    );
  const photo = <PhotoBlock isLarge={isClosed} onChange={changePhoto} />;
  if (isClosed) return <View style={[styles.alone, { backgroundColor }]}>{photo}</View>;
  return (
    <ScrollView style={{ backgroundColor }} contentContainerStyle={styles.page}>
      {photo}
      <PeriodSwitch period={period} choose={setPeriod} />
      {isPhotoChanging ? (
        <Loading />
      ) : (
        <Loaded from={statistics}>
          {(value) => <Statistics stats={value[period]} allTimes={value.allTimes} />}
        </Loaded>
      )}
    </ScrollView>
  );
}

function PeriodSwitch({ period, choose }: { period: Period; choose: (period: Period) => void }) {
  const language = useLanguage();
  return (
    <View accessibilityRole="tablist" style={styles.switch}>
      {(['thisYear', 'allTimes'] as const).map((one) => (
        <Touchable
          key={one}
          accessibilityRole="tab"
          aria-selected={one === period}
          style={[styles.period, one === period && styles.chosen]}
          onPress={() => choose(one)}
        >
          <Text style={{ color: one === period ? 'white' : 'black' }}>{language[one]}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  alone: { flex: 1 },
  page: { flexGrow: 1, gap: 20, paddingBottom: 40, paddingTop: 20 },
  switch: { alignSelf: 'center', flexDirection: 'row', gap: 10, paddingHorizontal: 16 },
  period: {
    backgroundColor: '#EEEEEE',
    borderRadius: 8,
    flexShrink: 1,
    paddingHorizontal: 24,
    paddingVertical: 10,
  },
  chosen: { backgroundColor: '#007AFF' },
});
