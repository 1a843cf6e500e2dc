import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { useLeave } from '@/core/navigation/useLeave';
import { useParams } from '@/core/navigation/useParams';
import { store } from '@/core/store';
import { fontFamily, sized, Text, useThemeColors } from '@/core/ui';
import { BarButton } from '@/core/ui/ButtonBar';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { useHeader } from '@/core/ui/headers';
import { gaSendView } from '@/net/usageLogs';
import type { ActivityRecord } from '@/net/records';
import { PeoplePicker } from '../PeoplePicker';
import { useChosen } from '../useChosen';
import { assign } from './assign';
import { isFull, reasonAgainst, remainingPlaces, type Teammate } from './team';
import { useTeam } from './useTeam';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    AssignTrainingToTheTeam: { title?: string; activity: Pick<ActivityRecord, 'id'> };
  }
}

const keyOf = ({ id }: Teammate) => String(id);

/** A manager puts people of the team into an activity. */
export default function AssignTrainingToTheTeam() {
  const { title, activity } = useParams('AssignTrainingToTheTeam');
  const texts = useLanguage();
  const { search, pages, places, isDirect, toggleDirect } = useTeam(activity.id);
  const selection = useChosen(keyOf);
  const { chosen, isChosen, toggle, clear } = selection;
  const { leave } = useLeave();
  useHeader({ title });
  useEffect(() => gaSendView('Recommend'), []);

  const inform = (text: string) =>
    store.dispatch(show(modals.lockedInfo, { header: texts.info, text }));
  const choose = (user: Teammate) => {
    const reason = reasonAgainst(user);
    if (reason) inform(reason);
    else if (!isChosen(user) && isFull(places, chosen.length))
      inform(texts.capacityOfTheCourseError);
    else toggle(user);
  };
  const send = async () => {
    clear();
    await assign(
      activity.id,
      chosen.map(({ id }) => id),
    );
    leave();
  };
  const confirm = () =>
    store.dispatch(
      show(modals.confirm, {
        header: texts.warning,
        text: texts.wantToAssignCourse,
        buttonText: texts.assignToSelected,
        func: () => void send(),
      }),
    );
  const isNone = chosen.length === 0;
  return (
    <PeoplePicker
      above={places.limit >= 0 && <Remaining count={remainingPlaces(places, chosen.length)} />}
      placeholder={texts.searchUser}
      search={search}
      option={{ text: texts.onlyBringMyTeammates, isTicked: isDirect, onPress: toggleDirect }}
      pages={pages}
      keyOf={keyOf}
      selection={selection}
      onPress={choose}
      isBarred={(user) => reasonAgainst(user) !== undefined}
      empty={
        <EmptyStateView
          couldntFindIcon={require('@assets/images/personIcon.png')}
          couldntFindText={texts.noUserMatchingYourCriteria}
        />
      }
      buttons={
        <>
          <BarButton text={texts.assignToSelected} disabled={isNone} onPress={confirm} />
          <BarButton text={texts.cancel} look="outlined" disabled={isNone} onPress={clear} />
        </>
      }
    />
  );
}

function Remaining({ count }: { count: number }) {
  const { remainingCapacity } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  return (
    <Text style={[styles.remaining, { color }]}>
      {remainingCapacity}: <Text style={styles.count}>{count}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  remaining: { alignSelf: 'flex-end', fontSize: sized(15) },
  count: { fontFamily: fontFamily.bold, fontSize: sized(19) },
});
