import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useLanguage } from '../language';
import { Colors } from '../theme/colors';
import { actuatedNormalize, designWidth, StyleVariables } from './sizes';
import { Text } from './Text';
import { useThemeColors } from '../theme';

interface Props {
  couldntFindIcon: ImageSourcePropType;
  couldntFindHeader?: string;
  couldntFindText?: string;
}

/** Stands in the place of a list that has nothing to show. */
export function EmptyStateView({ couldntFindIcon, couldntFindHeader, couldntFindText }: Props) {
  const { noAllTitle } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  return (
    <View style={styles.column}>
      <Image
        source={couldntFindIcon}
        resizeMode="contain"
        tintColor={Colors.thirdColor}
        style={styles.icon}
      />
      <Text style={[styles.title, { color: primaryTextColor }]}>
        {couldntFindHeader ?? noAllTitle}
      </Text>
      <Text style={styles.message}>{couldntFindText}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    alignItems: 'center',
    alignSelf: 'center',
    // In the middle of the room that a list would have.
    flexGrow: 1,
    justifyContent: 'center',
    marginVertical: designWidth / 20,
    width: '95%',
  },
  icon: { height: actuatedNormalize(85), width: actuatedNormalize(85) },
  title: { fontSize: StyleVariables.emptyTitleText, marginTop: '4.5%', textAlign: 'center' },
  message: {
    color: Colors.surveylistTagAndTitleGray,
    fontSize: 1.07 * StyleVariables.emptyMessageText,
    marginTop: '1.75%',
    textAlign: 'center',
  },
});
