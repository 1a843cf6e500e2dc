import { useMemo } from 'react';
import { NavigationService } from '@/core/navigation';
import { perform } from '@/core/session/ask';
import type { Reloading } from '@/core/ui/usePages';
import type { SocialgroupDetail, WallPost } from '@/net/records';
import {
  deletePost,
  deleteSocialgroupWallPostUnpin,
  putSocialgroupWallPostPin,
} from '@/net/socialgroups';
import { writePost } from './openWriter';

/** A deleted post may be open by itself. What a push has opened meanwhile has no group beneath. */
function closePost(): void {
  if (NavigationService.getActiveScreen() === 'PostDetail')
    void NavigationService.navigate('SocialgroupContent');
}

/** What changes the wall; afterwards it is loaded anew. */
export function useWallActions(group: SocialgroupDetail, { reload, showAdded }: Reloading) {
  return useMemo(() => {
    const refreshPosts = () => void reload();
    const showOwn = () => void showAdded();
    const change = async (action: () => Promise<unknown>, then?: () => void) => {
      if (await perform(action)) then?.();
      // Also after a failure: it may have been done, or the wall have changed.
      refreshPosts();
    };
    return {
      refreshPosts,
      /** After the user has written something new. */
      showOwn,
      /** To write a post, or to change one. */
      goToPostScreen: (post?: WallPost) => writePost(group, post ? refreshPosts : showOwn, post),
      deletePost: (post: WallPost) => void change(() => deletePost(post.ObjectID), closePost),
      pin: (groupId: number, postId: number) =>
        void change(() => putSocialgroupWallPostPin(groupId, postId)),
      unpin: (groupId: number, postId: number) =>
        void change(() => deleteSocialgroupWallPostUnpin(groupId, postId)),
    };
  }, [group, reload, showAdded]);
}

export type WallActions = ReturnType<typeof useWallActions>;
