/*
 * Shows one group: its record is loaded first, and the cover, the header's menu and the open tab
 * all draw on it. Group holds the state that outlives a change of tab, namely the chosen tab, the
 * cover's fold and the lists the tabs have loaded. Tabs get their lists from it and hand fresh
 * ones back through setters. The wall also reports its scrolling upwards, which decides whether
 * the cover is shown.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLeave } from '@/core/navigation/useLeave';
import { useThemeColors } from '@/core/ui';
import { HeaderMenuButton, useHeader } from '@/core/ui/headers';
import { Loaded } from '@/core/ui/Loaded';
import { useLoad } from '@/core/ui/useLoad';
import { gaSendView } from '@/net/usageLogs';
import { getSocialgroupDetail } from '@/net/socialgroups';
import type { SocialgroupDetail } from '@/net/records';
import { SocialgroupAboutTab } from '../about/SocialgroupAboutTab';
import { SocialgroupMembersTab } from '../members/SocialgroupMembersTab';
import { SocialgroupResourcesTab } from '../resources/SocialgroupResourcesTab';
import { SocialgroupWall } from '../wall/SocialgroupWall';
import { openGroupMenu } from './groupMenu';
import { GroupTabs, type GroupTab } from './GroupTabs';
import { canMakeOperation, showsCover, type Scrolled } from './groupRules';
import { SocialgroupCover } from './SocialgroupCover';
import { SocialgroupNotificationsTab } from './SocialgroupNotificationsTab';
import { showGroupList, useGroupBackKey } from './useGroupBackKey';
import { useGroupParams } from './useGroupParams';
import { useKeptLists } from './useKeptLists';

/** A social group: its cover, and what belongs to it in five tabs. */
export default function SocialgroupContent() {
  const params = useGroupParams();
  // The key makes another group start afresh, with its own record, lists, tab and cover. Without
  // it the first group's posts would stay under the second one's title.
  return <Group key={params.socialgroupId} {...params} />;
}

async function loadGroup(id: number): Promise<SocialgroupDetail> {
  const reply = await getSocialgroupDetail(id);
  // A reply without data is thrown, so it counts as a failed load and can be tried again like a
  // refused request.
  if (!reply.data) throw reply;
  return reply.data;
}

function Group(params: ReturnType<typeof useGroupParams>) {
  const { socialgroupId, title, showThreeDotIcon } = params;
  const { navigationBackgroundColor } = useThemeColors();
  const [tab, setTab] = useState<GroupTab>('wall');
  const [showCoverImage, setShowCoverImage] = useState(true);
  const group = useLoad(() => loadGroup(socialgroupId));
  // Undefined while the group loads and after a failure, so the cover stays empty and the tabs
  // show no mark for notifications.
  const detail = group.load.state === 'ready' ? group.load.value : undefined;
  const kept = useKeptLists();
  const { leave } = useLeave();
  useGroupBackKey(params);
  // Runs when Group mounts, and so again for another group, but not on a change of tab.
  useEffect(() => gaSendView('SocialGroupDetail'), []);

  // The list comes up at once, without waiting for the reload.
  const refreshForUpdateGroup = () => {
    void group.reload();
    showGroupList();
  };
  // While the group is still loading the menu button already stands there, but pressing it does
  // nothing.
  useHeader({
    title,
    titleSize: 19,
    // What couldn't be loaded has no menu.
    right: showThreeDotIcon === true && group.load.state !== 'failed' && (
      <HeaderMenuButton
        onPress={() => detail && openGroupMenu(detail, { leave, refresh: refreshForUpdateGroup })}
      />
    ),
  });

  // showsCover needs its own last answer, so the updater form is used. It reads the latest state,
  // and the callback can stay the same through all renders.
  const followWall = useCallback(
    (scrolled: Scrolled) => setShowCoverImage((isShown) => showsCover(isShown, scrolled)),
    [],
  );
  return (
    <View style={[styles.screen, { backgroundColor: navigationBackgroundColor }]}>
      <SocialgroupCover
        socialgroupDetail={detail}
        memberCount={kept.totalMember}
        showCoverImage={showCoverImage}
      />
      <GroupTabs
        active={tab}
        onChange={setTab}
        hasNotifications={Boolean(detail?.NotificationCount)}
      />
      <Loaded from={group}>
        {(record) => <TabContent tab={tab} group={record} kept={kept} onScrollWall={followWall} />}
      </Loaded>
    </View>
  );
}

interface TabProps {
  tab: GroupTab;
  group: SocialgroupDetail;
  kept: ReturnType<typeof useKeptLists>;
  onScrollWall: (scrolled: Scrolled) => void;
}

/**
 * Only the open tab is mounted. What a tab holds in its own state is lost on a change, so whatever
 * should be there on return has to go into kept.
 */
function TabContent({ tab, group, kept, onScrollWall }: TabProps) {
  const mayAct = canMakeOperation(group);
  switch (tab) {
    case 'wall':
      return (
        <SocialgroupWall
          wallPosts={kept.wallPosts}
          setWallPosts={kept.setWallPosts}
          socialGroup={group}
          canMakeOperation={mayAct}
          onScroll={onScrollWall}
        />
      );
    case 'notifications':
      return (
        <SocialgroupNotificationsTab
          notifications={kept.notifications}
          setNotifications={kept.setNotifications}
          socialgroupDetail={group}
        />
      );
    case 'members':
      // Takes all of kept, so the names in useKeptLists have to match this tab's props.
      return <SocialgroupMembersTab {...kept} socialgroupDetail={group} />;
    case 'resources':
      return (
        <SocialgroupResourcesTab
          resources={kept.resources}
          setResources={kept.setResources}
          socialGroup={group}
          canMakeOperation={mayAct}
        />
      );
    case 'about':
      return (
        <SocialgroupAboutTab
          explanation={group.Explanation}
          createdOn={group.CreatedOn}
          isPublic={group.IsContentPublic}
        />
      );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
