import { StyleSheet, type TextProps } from 'react-native';
import { fontFamily, Text, windowHeight } from '@/core/ui';

/** A line of a unit's card. */
export const CardText = ({ isHeading, ...rest }: TextProps & { isHeading?: boolean }) => (
  <Text style={[styles.text, isHeading && styles.heading]} {...rest} />
);

const styles = StyleSheet.create({
  text: {
    color: 'white',
    fontSize: Math.min(windowHeight / 48, 21),
    textAlign: 'center',
    // Keeps it readable above a light picture.
    textShadowColor: 'rgba(0,0,0,0.7)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  heading: { fontFamily: fontFamily.semiBold, fontSize: Math.min(windowHeight / 45, 24) },
});
