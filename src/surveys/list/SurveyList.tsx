/*
 * Shows the surveys under two tabs, with a kind filter and a search field between the tabs and the
 * list. One `usePolls` feeds both tabs, so a switch only changes which of the loaded surveys are
 * picked. A search or a chosen kind refreshes the polls, and so does each return of focus to the
 * screen.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { SearchField } from '@/core/ui/SearchField';
import { TopTab } from '@/core/ui/TopTab';
import { TopTabBar } from '@/core/ui/TopTabBar';
import { useSearch } from '@/core/ui/useSearch';
import { gaSendView } from '@/net/usageLogs';
import { KindFilter } from './KindFilter';
import { SurveyListTab } from './SurveyListTab';
import { usePolls } from './usePolls';

const searchDelay = 750;

/** The surveys that the user may answer, and those that they may answer again. */
export default function SurveyList() {
  const { surveys, notStartedSurveys, unCompletedSurveys, searchWithinSurveys } = useLanguage();
  const { backgroundColor } = useThemeColors();
  // Also the key of the list below, so a switch of tabs mounts a new list instead of reusing the
  // other tab's.
  const [active, setActive] = useState(0);
  const [chosen, setChosen] = useState<number>();
  // A ref beside the state, so that a request started within the same tap already reads the new
  // kind; `chosen` keeps its old value until the next render.
  const kind = useRef<number>(undefined);
  useHeader({ title: surveys });
  useEffect(() => gaSendView('SurveyList'), []);

  // `polls` is declared only on the next line. That works because the function reads it when a
  // search runs, by which time the render has set it.
  const search = useSearch({ search: () => polls.refresh(), shortest: 1, delay: searchDelay });
  const polls = usePolls(() => ({ keyword: search.keyword(), kind: kind.current }));
  const { refresh } = polls;
  // `void` drops the promise: a focus effect may return only a cleanup function or nothing.
  useFocusEffect(useCallback(() => void refresh(), [refresh]));

  const tabs = [notStartedSurveys, unCompletedSurveys].map((name, index) => ({ name, index }));
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <TopTabBar
        tabData={tabs}
        active={active}
        renderItem={({ name, index }) => (
          <TopTab name={name} isActive={index === active} onPress={() => setActive(index)} />
        )}
      />
      <View style={styles.fields}>
        <KindFilter
          chosen={chosen}
          onChoose={(next, asked) => {
            setChosen(next);
            // Must come before `searchNow`, since the question is read from the ref when a request
            // begins.
            kind.current = asked;
            search.searchNow();
          }}
        />
        <SearchField search={search} placeholder={searchWithinSurveys} />
      </View>
      <SurveyListTab key={active} polls={polls} notAnswered={active === 0} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  fields: { gap: 10, paddingHorizontal: 20, paddingVertical: 12, zIndex: 1 },
});
