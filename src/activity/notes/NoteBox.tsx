import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';
import { headerEdge } from '@/core/ui/headers/edge';
import { noteDate, type ShownNote } from './notes';

interface Props {
  note: ShownNote;
  /** The user is asked whether to delete it. */
  isFocused: boolean;
  onEdit: () => void;
  onDelete: () => void;
}

export function NoteBox({ note, isFocused, onEdit, onDelete }: Props) {
  const { fix, noteDelete } = useLanguage();
  const { primaryTextColor: color, secondGray, thirdGray } = useThemeColors();
  return (
    <View style={styles.entry}>
      {note.ShowContentName && (
        <Text accessibilityRole="header" style={[styles.unit, { color }]}>
          {note.ContentName}
        </Text>
      )}
      <View style={[styles.box, { borderColor: isFocused ? color : secondGray }]}>
        <View style={styles.top}>
          <Text style={[styles.date, { color: thirdGray }]}>{noteDate(note)}</Text>
          <PictureButton
            label={fix}
            source={require('@assets/images/ic_pencil.png')}
            onPress={onEdit}
          />
          <PictureButton
            label={noteDelete}
            source={require('@assets/images/trashIcon.png')}
            color={Colors.secondaryRed}
            onPress={onDelete}
          />
        </View>
        <Text selectable style={[styles.text, { color }]}>
          {note.Note}
        </Text>
      </View>
    </View>
  );
}

interface PictureButtonProps {
  label: string;
  source: ImageSourcePropType;
  onPress: () => void;
  color?: string;
  /** Stands in the header. */
  isFramed?: boolean;
}

export function PictureButton({ label, source, onPress, color, isFramed }: PictureButtonProps) {
  const { primaryTextColor } = useThemeColors();
  return (
    <Touchable
      accessibilityLabel={label}
      onPress={onPress}
      hitSlop={isFramed ? 8 : undefined}
      style={isFramed ? [styles.framed, { borderColor: primaryTextColor }] : styles.button}
    >
      <Image source={source} tintColor={color ?? primaryTextColor} style={styles.picture} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  entry: { gap: 10, marginBottom: 16 },
  unit: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15), marginTop: 6 },
  box: { borderRadius: 10, borderWidth: 1, paddingBottom: 14, paddingStart: 14 },
  top: { alignItems: 'center', flexDirection: 'row' },
  date: { flex: 1, fontSize: actuatedNormalize(13) },
  button: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
  framed: { borderRadius: 6, borderWidth: 1.5, marginEnd: headerEdge, padding: 5 },
  picture: { height: 18, width: 18 },
  text: {
    fontSize: actuatedNormalize(15),
    lineHeight: actuatedNormalize(21),
    paddingEnd: 14,
  },
});
