import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import type { WallComment } from '@/net/records';
import { recordsOf } from '@/net/recordsOf';
import { AuthorLine, RichText } from '@/posts';
import { FoldingLabel } from './FoldingLabel';

/** A comment on a post, with its answers folded below it. */
export function SocialgroupCommentThread({ item }: { item: WallComment }) {
  const { seeCommentReplies } = useLanguage();
  const [isOpen, setOpen] = useState(false);
  const answers = recordsOf(item.comments);
  return (
    <View style={styles.thread}>
      <Comment item={item} />
      {answers.length > 0 && (
        <FoldingLabel
          label={`(${answers.length}) ${seeCommentReplies}`}
          isOpen={isOpen}
          onPress={() => setOpen(!isOpen)}
        />
      )}
      {isOpen && (
        <View style={styles.answers}>
          {answers.toReversed().map((answer) => (
            <Comment key={answer.id} item={answer} />
          ))}
        </View>
      )}
    </View>
  );
}

const Comment = ({ item }: { item: WallComment }) => (
  <View style={styles.comment}>
    <AuthorLine author={item.user} properties={item.userproperties} postedOn={item.postedOn} />
    <RichText
      text={item.commentBody}
      form={item.hasHTMLContent ? 'html' : 'plain'}
      folds={!item.hasHTMLContent}
    />
  </View>
);

const styles = StyleSheet.create({
  thread: { gap: 8 },
  comment: { gap: 6 },
  answers: { gap: 12, marginStart: 24 },
});
