import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { hide, modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { store, useAppSelector } from '@/core/store';
import { actuatedNormalize, designWidth, useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { IconButton } from '@/core/ui/IconButton';
import { useHeader } from '@/core/ui/headers';
import { PagedList } from '@/core/ui/PagedList';
import { headerEdge } from '@/core/ui/headers/edge';
import { usePages } from '@/core/ui/usePages';
import {
  deleteActivityContentNote,
  getActivityContentNotes,
  type ContentNote,
} from '@/net/contentNotes';
import type { UnitProgressId } from '@/net/records';
import { NoteBox } from './NoteBox';
import { changeNotes, notesChanged, unitForNotes, withUnitNames, type ShownNote } from './notes';

/** What the user has noted on the units of an activity. */
export default function ActivityMyNotes() {
  const { activity, selectedUnitsForNotes, allUnits } = useParams('ActivityMyNotes');
  const { myNotes, addNewNote, noteHaventYet } = useLanguage();
  const { backgroundColor, primaryTextColor } = useThemeColors();
  const userID = useAppSelector(({ loginInfo }) => loginInfo.data?.userID) ?? 0;
  const [focusedId, setFocusedId] = useState<number>();

  const pages = usePages(
    async (skip): Promise<ShownNote[]> => {
      // The notes come all at once.
      if (skip > 0) return [];
      const outcome = await getActivityContentNotes(userID, activity.id);
      if (!outcome.isSuccess) throw outcome.error;
      return withUnitNames(outcome.data);
    },
    { keyOf: ({ NoteID }) => NoteID },
  );
  const { refresh, busy, items } = pages;
  useFocusEffect(useCallback(() => void refresh(), [refresh]));
  useEffect(() => notesChanged.subscribe(() => void refresh()), [refresh]);

  const unit = unitForNotes(selectedUnitsForNotes, allUnits);
  const about = { ActivityID: unit?.activity || activity.id, UserID: userID };
  const add = ({ unitID: ContentID }: { unitID: UnitProgressId }) =>
    NavigationService.navigate('NoteAddAndEdit', { ...about, ContentID, isNew: true, Note: '' });
  const edit = ({ NoteID, Note, ContentID }: ContentNote) =>
    NavigationService.navigate('NoteAddAndEdit', {
      ...about,
      ContentID: ContentID || (unit?.unitID ?? 0),
      isNew: false,
      Note,
      NoteID,
    });

  function askToDelete({ NoteID }: ContentNote): void {
    const clearFocusedNote = () => {
      setFocusedId(undefined);
      store.dispatch(hide());
    };
    const deleteNote = async () => {
      clearFocusedNote();
      await changeNotes(() => deleteActivityContentNote(userID, NoteID));
      notesChanged.tell();
    };
    setFocusedId(NoteID);
    store.dispatch(
      show(modals.noteDelete, { deleteNote: () => void deleteNote(), clearFocusedNote }),
    );
  }

  useHeader({
    title: myNotes,
    titleSize: actuatedNormalize(17),
    right: unit && (
      <IconButton
        label={addNewNote}
        icon={require('@assets/images/plusIcon.png')}
        size={18}
        hitSlop={8}
        onPress={() => void add(unit)}
        style={[styles.add, { borderColor: primaryTextColor }]}
      />
    ),
  });

  return (
    <PagedList
      // What it shows may just have been changed.
      pages={{ ...pages, items: busy === 'refresh' ? undefined : items }}
      keyExtractor={({ NoteID }) => String(NoteID)}
      renderItem={({ item }) => (
        <NoteBox
          note={item}
          isFocused={item.NoteID === focusedId}
          onEdit={() => void edit(item)}
          onDelete={() => askToDelete(item)}
        />
      )}
      onScrollBeginDrag={() => setFocusedId(undefined)}
      empty={
        <EmptyStateView
          couldntFindIcon={require('@assets/images/noteIcon.png')}
          couldntFindHeader={noteHaventYet}
        />
      }
      style={{ backgroundColor }}
      contentContainerStyle={items?.length ? styles.list : undefined}
    />
  );
}

const styles = StyleSheet.create({
  add: { borderRadius: 6, borderWidth: 1.5, marginEnd: headerEdge, padding: 5 },
  list: { padding: designWidth / 18, paddingBottom: 120 },
});
