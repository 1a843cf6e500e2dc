/*
 * Puts the comments on one object on a screen: a paged list of threads above a prompt for writing
 * a new one. Loading and all changes come from useComments, whose actions are handed to every item
 * and also serve the prompt. The outer component only reads the route parameters and keys the
 * inner one by object id, so another object starts with a fresh list and fresh state.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import { useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { useHeader } from '@/core/ui/headers';
import { PagedList } from '@/core/ui/PagedList';
import { gaSendView } from '@/net/usageLogs';
import { WritePrompt } from '../WritePrompt';
import { CommentItem } from './CommentItem';
import type { CommentsParams } from './params';
import { useComments } from './useComments';

/** What people say about an activity, a course or a task. */
export default function CommentsMain() {
  const params = useParams('CommentsMain');
  // A link may open the comments on something else in the same place.
  return <Comments key={params.item?.objectID} {...params} />;
}

function Comments(params: CommentsParams) {
  const { title, forActivity, isTask } = params;
  const { comments, noCommentTitle, noCommentMessage, writeComment } = useLanguage();
  const { backgroundColor } = useThemeColors();
  const { pages, actions } = useComments(params);
  // Only a missing title falls back to the general word; an empty string would be kept.
  useHeader({ title: title ?? comments });
  useEffect(() => gaSendView('Comments'), []);
  // The prompt calls its action through an arrow function without arguments: a press event passed
  // on would be taken for the comment to answer.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <PagedList
        pages={pages}
        keyExtractor={({ id }) => String(id)}
        initialNumToRender={3}
        maxToRenderPerBatch={2}
        renderItem={({ item }) => (
          <CommentItem item={item} actions={actions} forActivity={forActivity} isTask={isTask} />
        )}
        empty={
          <EmptyStateView
            couldntFindIcon={require('@assets/images/commentIcon.png')}
            couldntFindHeader={noCommentTitle}
            couldntFindText={noCommentMessage}
          />
        }
      />
      <WritePrompt label={`${writeComment}...`} onPress={() => actions.onPressAddComment()} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
