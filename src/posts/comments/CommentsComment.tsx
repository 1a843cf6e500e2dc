/*
 * Shows a single comment in full on its own screen, with unshortened text and whole media. The
 * comment and its delete and edit callbacks arrive as route parameters, so the screen loads
 * nothing and leaves every change to the list that opened it.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { fullName } from '@/core/text';
import { designWidth, Text, useThemeColors } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { gaSendView } from '@/net/usageLogs';
import { AuthorLine } from '../AuthorLine';
import { WholeMedia } from '../media/WholeMedia';
import { CommentHtml } from './CommentHtml';
import { mediaOf, withPictureFile } from './mediaOf';
import { openCommentMenu } from './openCommentMenu';

/** One comment by itself, all of it. */
export default function CommentsComment() {
  const params = useParams('CommentsComment');
  // The item is the one handed over on opening; a later change in the list does not reach it.
  const { item, onPressDeleteComment, onPressEditComment: onEdit, forActivity } = params;
  const { users: author, commentBody } = item;
  const { backgroundColor, primaryTextColor: color } = useThemeColors();
  useHeader({ title: fullName(author) });
  useEffect(() => gaSendView('CommentDetail'), []);
  // The callback returns nothing to wait for, so the screen closes at once, whether or not the
  // server then agrees.
  const onDelete = () => {
    onPressDeleteComment();
    // The list waits for the server.
    NavigationService.goBack();
  };
  // A picture that was attached as a file is moved to the front of the pictures before the media
  // are drawn.
  return (
    <ScrollView style={{ backgroundColor }} contentContainerStyle={styles.page}>
      <AuthorLine
        author={author}
        postedOn={item.postedOn}
        onOptions={() => openCommentMenu(item, { onDelete, onEdit })}
      />
      {item.hasHTMLContent ? (
        <CommentHtml text={commentBody} forActivity={forActivity} />
      ) : (
        commentBody !== '' && <Text style={[styles.text, { color }]}>{commentBody}</Text>
      )}
      <WholeMedia {...withPictureFile(mediaOf(item))} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingHorizontal: '5%', paddingVertical: 16 },
  text: { fontSize: designWidth / 27, letterSpacing: 0.29, lineHeight: designWidth / 19 },
});
