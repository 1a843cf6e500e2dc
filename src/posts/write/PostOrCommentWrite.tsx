/*
 * Lays out the writing screen and connects its hooks. The route's parameters feed the draft; the
 * text box and the paperclip change it, and the header's button passes its current state to
 * `share`. The screen is held while the draft has changes, and the function that lets it go is
 * given to the sharing hook.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import { useParams } from '@/core/navigation/useParams';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';
import { useAppSelector } from '@/core/store';
import { Colors, designWidth, fontFamily, Text, useThemeColors } from '@/core/ui';
import { IconButton } from '@/core/ui/IconButton';
import { HeaderShareButton, useHeader } from '@/core/ui/headers';
import { UserPhoto } from '@/core/ui/UserPhoto';
import { DraftAttachments } from './DraftAttachments';
import { MentionsTextBox } from './MentionsTextBox';
import { useDraft } from './useDraft';
import { useShare } from './useShare';

/** Where posts, comments and answers are written and edited. */
export default function PostOrCommentWrite() {
  const { postOrCommentWriteParams: params } = useParams('PostOrCommentWrite');
  const { backgroundColor } = useThemeColors();
  const draft = useDraft(params);
  // Has to run before useShare, which needs the function it returns.
  const letGo = useHeldScreen(draft.isChanged);
  const share = useShare(params, letGo);

  // The draft is read at the press and not at the render, so what is sent is its state at that
  // moment. Nothing here waits for the promise or catches it: `share` has to deal with its own
  // failures.
  useHeader({
    title: params.headerTitle,
    right: <HeaderShareButton isText headerRightOnPress={() => void share(draft.current())} />,
  });
  // Only the arrow leaves: what was written would be lost.
  useScreenBackKey(() => true);

  // With "handled", a tap on a button such as the paperclip works at once while the keyboard is
  // open, instead of just closing it. The text box reads `initial` once and relies on
  // `draft.write` staying the same function.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <AuthorRow onAttach={draft.attach} />
        <MentionsTextBox
          initial={params.data.commentBody}
          isMentionsDisabledForTask={params.isTask === true}
          onChangeText={draft.write}
        />
        <DraftAttachments {...draft.attachments} />
      </ScrollView>
    </View>
  );
}

/**
 * Photo and name come from two different parts of the store, so one can be there without the
 * other. Without login data the name stays blank and the row still stands.
 */
function AuthorRow({ onAttach }: { onAttach: () => void }) {
  const { primaryTextColor: color } = useThemeColors();
  const { add } = useLanguage();
  const photo = useAppSelector((state) => state.userInfo.user.PhotoURL);
  const author = useAppSelector((state) => state.loginInfo.data);
  return (
    <View style={styles.author}>
      <UserPhoto path={photo} size={designWidth / 12} />
      <Text style={[styles.name, { color }]}>
        {author?.userName} {author?.userSurname}
      </Text>
      <IconButton
        label={add}
        icon={require('@assets/images/paperclipIcon.png')}
        size={22}
        color={Colors.thirdColor}
        onPress={onAttach}
        style={styles.attach}
      />
    </View>
  );
}

/**
 * The name takes the free width and so pushes the paperclip to the edge. The icon measures 22, but
 * its button 44, to be easier to hit.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingHorizontal: '5%', paddingVertical: 12 },
  author: { alignItems: 'center', flexDirection: 'row', gap: 10 },
  name: { flex: 1, fontFamily: fontFamily.bold, fontSize: designWidth / 27 },
  attach: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
});
