/*
 * Draws a full-width strip with an icon and a text for a unit that was passed or failed, and
 * nothing for another status. One flag, isSuccess, picks the colour, the icon and the text, so the
 * three can't disagree.
 */
import { Image, StyleSheet, View } from 'react-native';
import { unitSuccessStatusTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors, fontFamily, smallText, Text } from '@/core/ui';

/** How the unit ended for the user, at the foot of its card. */
export function UnitResultBanner({ successStatus }: { successStatus?: number }) {
  // Stands before the early return, as a hook has to run on each render.
  const { successfull, sorryFailed } = useLanguage();
  const isSuccess = successStatus === unitSuccessStatusTypes.successfull;
  // After this line a false isSuccess can only mean failed, which is why the choices below need
  // just two branches. A missing status ends here too.
  if (!isSuccess && successStatus !== unitSuccessStatusTypes.failed) return null;
  const backgroundColor = isSuccess ? Colors.successfulBgColor : Colors.unsuccessfulBgColor;
  return (
    <View style={[styles.banner, { backgroundColor }]}>
      <Image
        source={
          isSuccess
            ? require('@assets/images/successIcon.png')
            : require('@assets/images/failIcon.png')
        }
        tintColor="white"
        style={styles.icon}
      />
      <Text numberOfLines={1} style={styles.text}>
        {isSuccess ? successfull : sorryFailed}
      </Text>
    </View>
  );
}

const iconSize = actuatedNormalize(15);

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 6,
    height: '10%',
    justifyContent: 'center',
    minHeight: 22,
    paddingHorizontal: 12,
    width: '100%',
  },
  icon: { height: iconSize, width: iconSize },
  text: {
    color: 'white',
    flexShrink: 1,
    fontFamily: fontFamily.semiBold,
    fontSize: smallText(13),
  },
});
