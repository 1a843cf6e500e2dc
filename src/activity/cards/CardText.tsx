import { StyleSheet, type TextProps } from 'react-native';
import { designHeight, fontFamily, Text } from '@/core/ui';

/** A line of a unit's card. */
export const CardText = ({ isHeading, ...rest }: TextProps & { isHeading?: boolean }) => (
  <Text style={[styles.text, isHeading && styles.heading]} {...rest} />
);

const styles = StyleSheet.create({
  text: {
    color: 'white',
    fontSize: Math.min(designHeight / 48, 21),
    textAlign: 'center',
    // Keeps it readable above a light picture.
    textShadowColor: 'rgba(0,0,0,0.7)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  heading: { fontFamily: fontFamily.semiBold, fontSize: Math.min(designHeight / 45, 24) },
});
