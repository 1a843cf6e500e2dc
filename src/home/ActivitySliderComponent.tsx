/*
 * Draws a card whose picture lies behind two texts in the current language, and whose press opens
 * the Search screen inside Home. It takes no props, so the home and the tab of own training can
 * both show it as it is.
 */
import { Image, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { actuatedNormalize, fontFamily, smallText, Text, Touchable } from '@/core/ui';

/** Invites to look for new courses. */
export function ActivitySliderComponent() {
  const { sliderMessage, sliderHeader } = useLanguage();
  return (
    <Touchable
      onPress={() => void NavigationService.navigate('Home', { screen: 'Search' })}
      style={styles.card}
    >
      <Image
        source={require('@assets/images/sliderPicture.jpg')}
        resizeMode="cover"
        style={styles.picture}
      />
      <Text style={[styles.text, styles.message]}>{sliderMessage}</Text>
      <Text style={[styles.text, styles.header]}>{sliderHeader}</Text>
    </Touchable>
  );
}

/**
 * The picture is positioned absolutely and takes no room, so the paddings, the texts and the
 * minimum height alone give the card its size. The texts come after the picture in the card and
 * are therefore drawn over it. Hiding the overflow cuts the picture to the round corners.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    alignSelf: 'center',
    // Until the picture is there, the texts can be read, too.
    backgroundColor: '#173a52',
    borderRadius: 15,
    justifyContent: 'flex-end',
    minHeight: actuatedNormalize(190),
    overflow: 'hidden',
    paddingBottom: actuatedNormalize(22),
    paddingTop: actuatedNormalize(110),
    width: '90%',
  },
  picture: { ...StyleSheet.absoluteFill, height: '100%', width: '100%' },
  text: { color: 'white', textAlign: 'center' },
  message: { fontSize: smallText(13), maxWidth: actuatedNormalize(240) },
  header: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(16), marginTop: 4 },
});
