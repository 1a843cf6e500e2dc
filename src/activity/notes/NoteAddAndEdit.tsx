/*
 * Shows one multiline field for writing or changing a note, with a save button in the header. The
 * route's params give the starting text and the ids that go along with it. Pressing save runs
 * keep, which refuses blank text, locks the field and the button while the request runs, and then
 * either leaves the screen or, if the user has already gone, tells the notesChanged listeners.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import { useParams } from '@/core/navigation/useParams';
import { store } from '@/core/store';
import { actuatedNormalize, designWidth, useThemeColors } from '@/core/ui';
import { MultilineField } from '@/core/ui/form/MultilineField';
import { HeaderTextButton, useHeader } from '@/core/ui/headers';
import { addActivityContentNote, editActivityContentNote } from '@/net/contentNotes';
import { beginWriting } from '@/net/repeats';
import { changeNotes, notesChanged } from './notes';
import { useLeave } from '@/core/navigation/useLeave';

const longest = 4000;

/** Where a note is written. */
export default function NoteAddAndEdit() {
  // NoteID alone decides between adding and editing; isNew only picks the title. Whatever else the
  // params hold ends up in `about` and is sent with the text.
  const { isNew, NoteID, Note, ...about } = useParams('NoteAddAndEdit');
  const { addNewNote, fix, save, noteAdd, blankNoteWarning } = useLanguage();
  const { backgroundColor, secondGray } = useThemeColors();
  const { isHere, leave } = useLeave();
  const [text, setText] = useState(Note);
  const [isSaving, setSaving] = useState(false);
  // Compared with the text the screen opened with, so typing something and then undoing it counts
  // as unchanged.
  useHeldScreen(text !== Note);
  useEffect(beginWriting, []);

  async function keep(): Promise<void> {
    // Spaces and line breaks alone count as blank, but text that passes is sent untrimmed.
    if (!text.trim()) return void store.dispatch(show(modals.error, { text: blankNoteWarning }));
    setSaving(true);
    const note = { ...about, Note: text };
    const isSaved = await changeNotes(() =>
      NoteID === undefined
        ? addActivityContentNote(note)
        : editActivityContentNote({ ...note, NoteID }),
    );
    // Cleared before the outcome is looked at: after a failure the text is still there, can be
    // edited, and can be saved again.
    setSaving(false);
    if (!isSaved) return;
    if (isHere()) leave();
    // The user went back to the notes before this one was among them.
    else notesChanged.tell();
  }

  useHeader({
    title: isNew ? addNewNote : fix,
    titleSize: actuatedNormalize(17),
    right: <HeaderTextButton text={save} disabled={isSaving} onPress={() => void keep()} />,
  });

  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <MultilineField
        autoFocus
        onPage
        scrolls
        value={text}
        // What is typed now would not be saved.
        editable={!isSaving}
        onChangeText={setText}
        placeholder={noteAdd}
        longest={longest}
        counter={`${text.length}/ ${longest}`}
        style={[styles.field, { backgroundColor, borderColor: secondGray }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: designWidth / 18 },
  field: { flexShrink: 1, height: 275 },
});
