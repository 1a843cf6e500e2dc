/*
 * Shows a group's wall as a paged list, with a prompt to write above it. `load` fetches each page
 * through loadPosts and also hands the first one to the owner of `wallPosts`, so a later mount can
 * start from those posts instead of from nothing. The object from usePages is shared: the list
 * draws from it, and useWallActions uses it to load the wall again after a change.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { PagedList } from '@/core/ui/PagedList';
import { usePages } from '@/core/ui/usePages';
import type { SocialgroupDetail, WallPost } from '@/net/records';
import { WritePrompt } from '@/posts';
import type { Scrolled } from '../group/groupRules';
import { loadPosts, ownIdsOf } from './loadPosts';
import { SocialgroupWallPost } from './SocialgroupWallPost';
import { useWallActions } from './useWallActions';

interface Props {
  /** The first page, once it was loaded. */
  wallPosts: readonly WallPost[];
  setWallPosts: (posts: readonly WallPost[]) => void;
  socialGroup: SocialgroupDetail;
  canMakeOperation: boolean;
  onScroll: (scrolled: Scrolled) => void;
}

/** What the members of a group share with each other. */
export function SocialgroupWall(props: Props) {
  const { wallPosts, setWallPosts, socialGroup, canMakeOperation, onScroll } = props;
  const { noPostsSocialGroupWall, couldntFindHeaderSocialGroupWall, whatToShare } = useLanguage();

  // Pages after the first stay with usePages and are not handed up, so `setWallPosts` gets posts
  // only when `skip` is 0.
  const load = async (skip: number, take: number) => {
    const page = await loadPosts(socialGroup.Id, skip, take);
    if (skip === 0) setWallPosts(page.items);
    return page;
  };
  // An empty list counts as nothing kept: `stored` is then undefined and the effect below asks for
  // the posts again.
  const hasKept = wallPosts.length > 0;
  const stored = hasKept ? wallPosts : undefined;
  const pages = usePages(load, {
    keyOf: ({ Id }) => Id,
    stored,
    goesOn: true,
    ownIds: ownIdsOf,
    pause: 1000,
  });
  const { refresh } = pages;
  // Runs once per mount. With `hasKept` as a dependency, a wall whose last post was deleted would
  // be refreshed a second time.
  useEffect(() => {
    if (!hasKept) void refresh();
    // Whoever comes back sees what is kept.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  const actions = useWallActions(socialGroup, pages);

  // The prompt's handler is wrapped so that nothing the prompt passes can arrive as the post to
  // edit: `goToPostScreen` without an argument means a new post.
  return (
    <View style={styles.wall}>
      {canMakeOperation && socialGroup.CanAddWallPost && (
        <WritePrompt label={whatToShare} onPress={() => actions.goToPostScreen()} />
      )}
      <PagedList
        pages={pages}
        keyExtractor={({ Id }) => String(Id)}
        initialNumToRender={5}
        maxToRenderPerBatch={1}
        renderItem={({ item }) => (
          <SocialgroupWallPost
            item={item}
            socialGroup={socialGroup}
            canMakeOperation={canMakeOperation}
            actions={actions}
          />
        )}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }) =>
          onScroll({
            offset: contentOffset.y,
            height: layoutMeasurement.height,
            contentHeight: contentSize.height,
          })
        }
        empty={
          <EmptyStateView
            couldntFindIcon={require('@assets/images/commentIcon.png')}
            couldntFindHeader={noPostsSocialGroupWall}
            couldntFindText={couldntFindHeaderSocialGroupWall}
          />
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ wall: { flex: 1 } });
