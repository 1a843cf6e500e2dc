/*
 * Draws one note as a bordered box with its date, a pencil button, a bin button and the text. It
 * holds no state: the note arrives with ShowContentName already worked out, and both buttons
 * merely call back. The unit's name stands above the box when that flag is set, so later notes
 * about the same unit go without a heading.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors, fontFamily, smallText, Text, useThemeColors } from '@/core/ui';
import { IconButton } from '@/core/ui/IconButton';
import { noteDate, type ShownNote } from './notes';

interface Props {
  note: ShownNote;
  /** The user is asked whether to delete it. */
  isFocused: boolean;
  /**
   * Gets no argument, so the caller has to bind the note it means; the same goes for onDelete.
   */
  onEdit: () => void;
  onDelete: () => void;
}

export function NoteBox({ note, isFocused, onEdit, onDelete }: Props) {
  const { fix, noteDelete } = useLanguage();
  const { primaryTextColor: color, secondGray, transparentText } = useThemeColors();
  return (
    <View style={styles.entry}>
      {note.ShowContentName && (
        <Text accessibilityRole="header" style={[styles.unit, { color }]}>
          {note.ContentName}
        </Text>
      )}
      <View style={[styles.box, { borderColor: isFocused ? color : secondGray }]}>
        <View style={styles.top}>
          <Text style={[styles.date, { color: transparentText }]}>{noteDate(note)}</Text>
          <IconButton
            label={fix}
            icon={require('@assets/images/ic_pencil.png')}
            size={18}
            onPress={onEdit}
            style={styles.button}
          />
          <IconButton
            label={noteDelete}
            icon={require('@assets/images/trashIcon.png')}
            size={18}
            color={Colors.secondaryRed}
            onPress={onDelete}
            style={styles.button}
          />
        </View>
        <Text selectable style={[styles.text, { color }]}>
          {note.Note}
        </Text>
      </View>
    </View>
  );
}

/**
 * The buttons measure 44 by 44 around an icon of 18, which leaves room for a finger. The box has
 * no padding at its top or end, so they reach into its corner; that is why the text brings a
 * paddingEnd of its own.
 */
const styles = StyleSheet.create({
  entry: { gap: 10, marginBottom: 16 },
  unit: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15), marginTop: 6 },
  box: { borderRadius: 10, borderWidth: 1, paddingBottom: 14, paddingStart: 14 },
  top: { alignItems: 'center', flexDirection: 'row' },
  date: { flex: 1, fontSize: smallText(13) },
  button: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
  text: {
    fontSize: actuatedNormalize(15),
    lineHeight: actuatedNormalize(21),
    paddingEnd: 14,
  },
});
