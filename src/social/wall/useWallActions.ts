import { useMemo } from 'react';
import { NavigationService } from '@/core/navigation';
import { perform } from '@/core/session/ask';
import type { SocialgroupDetail, WallPost } from '@/net/records';
import {
  deletePost,
  deleteSocialgroupWallPostUnpin,
  putSocialgroupWallPostPin,
} from '@/net/socialgroups';
import { writePost } from './openWriter';

/** What changes the wall; afterwards it is loaded anew. */
export function useWallActions(group: SocialgroupDetail, refresh: () => unknown) {
  return useMemo(() => {
    const refreshPosts = () => void refresh();
    const change = async (action: () => Promise<unknown>, then?: () => void) => {
      if (await perform(action)) then?.();
      // Also after a failure: it may have been done, or the wall have changed.
      refreshPosts();
    };
    return {
      refreshPosts,
      /** To write a post, or to change one. */
      goToPostScreen: (post?: WallPost) => writePost(group, refreshPosts, post),
      deletePost: (post: WallPost) =>
        void change(
          () => deletePost(post.ObjectID),
          // It may have been open by itself.
          () => void NavigationService.navigate('SocialgroupContent'),
        ),
      pin: (groupId: number, postId: number) =>
        void change(() => putSocialgroupWallPostPin(groupId, postId)),
      unpin: (groupId: number, postId: number) =>
        void change(() => deleteSocialgroupWallPostUnpin(groupId, postId)),
    };
  }, [group, refresh]);
}

export type WallActions = ReturnType<typeof useWallActions>;
