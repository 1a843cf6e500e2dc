import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { isPhotoUpdateOpen } from '@/core/rules/switches';
import { useSwitch } from '@/core/rules/useSwitch';
import { useAppSelector } from '@/core/store';
import {
  actuatedNormalize,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
  useWindow,
} from '@/core/ui';
import { UserPhoto } from '@/core/ui/UserPhoto';
import { CameraIcon } from './CameraIcon';

interface Props {
  /** Stands alone on its screen. */
  isLarge: boolean;
  onChange: () => void;
}

export function PhotoBlock({ isLarge, onChange }: Props) {
  const { addPhoto } = useLanguage();
  const { profileBordorColor: borderColor, primaryTextColor: color } = useThemeColors();
  const { name, surname, PhotoURL, PhotoID } = useAppSelector((state) => state.userInfo.user);
  const isChangeable = useSwitch(isPhotoUpdateOpen);
  const { column, height } = useWindow();
  const sizes = isLarge ? largeIn(Math.min(column, height * 0.7)) : small;
  const badge = {
    borderRadius: sizes.badge / 2,
    height: sizes.badge,
    start: sizes.start,
    width: sizes.badge,
  };
  return (
    <View style={[styles.block, isLarge && styles.alone]}>
      <Touchable accessibilityLabel={addPhoto} disabled={!isChangeable} onPress={onChange}>
        <View style={{ borderColor, borderRadius: sizes.photo, borderWidth: sizes.border }}>
          <UserPhoto key={String(PhotoID)} path={PhotoURL} size={sizes.photo - 2 * sizes.border} />
        </View>
        {isChangeable && (
          <View style={[styles.badge, badge]}>
            <CameraIcon size={sizes.badge / 2} />
          </View>
        )}
      </Touchable>
      <Text style={[styles.name, { color }]}>{[name, surname].filter(Boolean).join(' ')}</Text>
    </View>
  );
}

const small = { photo: actuatedNormalize(120), border: 3, badge: 30, start: actuatedNormalize(10) };
const largeIn = (room: number) => ({
  photo: 0.9 * room,
  border: 0.0225 * room,
  badge: 0.225 * room,
  start: 0.0675 * room,
});

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  alone: { flex: 1, justifyContent: 'center' },
  badge: {
    alignItems: 'center',
    backgroundColor: 'white',
    bottom: 0,
    boxShadow: '0 1px 4px rgba(0,0,0,.3)',
    justifyContent: 'center',
    position: 'absolute',
  },
  name: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(20), textAlign: 'center' },
});
