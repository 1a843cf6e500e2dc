/*
 * Offers a facility as a choice, with its name and address as HTML below the label and a link for
 * its map. The link stands beneath the choice row and not inside it, so a tap on it opens the map
 * without choosing the facility.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { openOutside } from '@/core/links/openOutside';
import { Colors, fontFamily, sized, Text, Touchable } from '@/core/ui';
import { SurveyText, useColumnWidth } from '../form/questions/SurveyText';
import { ChoiceRow } from './ChoiceRow';
import type { Facility } from './records';

interface Props {
  facility: Facility;
  label: string;
  isChosen: boolean;
  onChoose: () => void;
}

/** A place to sleep, with a way to see it on a map. */
export function FacilityRow({ facility, label, isChosen, onChoose }: Props) {
  const { detail } = useLanguage();
  // The HTML text is given a width of its own, narrower than the column, because the facility is
  // indented and the ring stands before the text.
  const textWidth = useColumnWidth() - 64;
  // The link needs a `mapUrl` longer than two characters, so two dashes, for example, show none.
  const { name, adress, mapUrl } = facility;
  return (
    <View style={styles.facility}>
      <ChoiceRow label={label} isChosen={isChosen} onChoose={onChoose}>
        {[name, adress].map(
          (text, place) => text && <SurveyText key={place} isHtml text={text} width={textWidth} />,
        )}
      </ChoiceRow>
      {mapUrl && mapUrl.length > 2 && (
        <Touchable
          accessibilityRole="link"
          onPress={() => void openOutside(mapUrl)}
          style={styles.link}
        >
          <Text style={styles.detail}>{detail}</Text>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The start margins add up: the choice row stands 32 in, and the link 64.
 */
const styles = StyleSheet.create({
  facility: { marginStart: 32 },
  link: { alignSelf: 'flex-start', marginStart: 32, minHeight: 44, justifyContent: 'center' },
  detail: {
    color: Colors.unitTouchableTextColor,
    fontFamily: fontFamily.semiBold,
    fontSize: sized(15),
  },
});
