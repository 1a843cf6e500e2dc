import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/core/store';
import {
  actuatedNormalize,
  designHeight,
  fontFamily,
  getInputStyleProps,
  GreyText,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { UserPhoto } from '@/core/ui/UserPhoto';

interface Props {
  label: string;
  onPress: () => void;
}

/** Looks like a field, and opens the writer. */
export function WritePrompt({ label, onPress }: Props) {
  const { textInputBackgroundColor: backgroundColor } = useThemeColors();
  const path = useAppSelector((state) => state.userInfo.user?.PhotoURL);
  return (
    <Touchable accessibilityLabel={label} onPress={onPress} style={styles.prompt}>
      <UserPhoto path={path} size={actuatedNormalize(35)} />
      <View style={[styles.field, { backgroundColor }, getInputStyleProps().style]}>
        <GreyText numberOfLines={2} style={styles.text}>
          {label}
        </GreyText>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  prompt: {
    alignItems: 'center',
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 10,
    minHeight: designHeight / 10,
    width: '90%',
  },
  field: {
    borderRadius: 10,
    flex: 1,
    justifyContent: 'center',
    minHeight: actuatedNormalize(36),
    paddingHorizontal: 15,
  },
  text: { fontFamily: fontFamily.semiBold },
});
