/*
 * Shows two tabs of groups and keeps which one is active. Both lists come from useGroupLists,
 * which is called here and not in the tabs, so they outlast a switch between them. Each time the
 * screen gets the focus, it runs the survey check and loads both lists again.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { controlOfSurveyAndNavigate } from '@/core/session/compulsorySurvey';
import { useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { TopTab } from '@/core/ui/TopTab';
import { TopTabBar } from '@/core/ui/TopTabBar';
import { gaSendView } from '@/net/usageLogs';
import { AllSocialgroupsTab } from './AllSocialgroupsTab';
import { MySocialgroupsTab } from './MySocialgroupsTab';
import { useGroupLists } from './useGroupLists';
import { useGroupOfLink } from './useGroupOfLink';

/** The company's social groups: those of the user, and all. */
export default function SocialgroupList() {
  const { myGroups, allGroups, socialGroups } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const [activeTabIndex, setActive] = useState(0);
  // What remains in handlers is joining and leaving, which only the tab of all groups takes.
  const { mine, all, canCreateNewGroup, refreshSocialGroups, ...handlers } = useGroupLists();
  useHeader({ title: socialGroups });
  useEffect(() => gaSendView('SocialGroupList'), []);
  useGroupOfLink(() => setActive(1));
  // The callback must stay the same between renders, or the effect would run again after each
  // render and reload the lists without end.
  useFocusEffect(
    useCallback(() => {
      // A failed check is swallowed, and the reload doesn't wait for it.
      void controlOfSurveyAndNavigate().catch(() => undefined);
      void refreshSocialGroups();
    }, [refreshSocialGroups]),
  );

  const tabs = [myGroups, allGroups].map((name, index) => ({ name, index }));
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <TopTabBar
        tabData={tabs}
        active={activeTabIndex}
        renderItem={({ name, index }) => (
          <TopTab
            name={name}
            isActive={index === activeTabIndex}
            onPress={() => setActive(index)}
          />
        )}
      />
      {activeTabIndex === 0 ? (
        <MySocialgroupsTab pages={mine} canCreateNewGroup={canCreateNewGroup} />
      ) : (
        <AllSocialgroupsTab pages={all} {...handlers} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
