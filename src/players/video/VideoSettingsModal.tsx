/*
 * Lets the user pick a playback rate and a subtitle track in one dialog of up to three pages. The
 * menu leads to a page of choices for each, and both of those are drawn by the same radio list.
 * Choices go straight to the callbacks in the dialog's data, so there is no confirming step. The
 * dialog closes itself only through the close button of a choices page; after a choice, closing is
 * left to the callbacks.
 */
import { useState } from 'react';
import {
  Image,
  ScrollView,
  StatusBar,
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageSourcePropType,
} from 'react-native';
import { useLanguage } from '@/core/language';
import { hide, DialogTitle, type DataOf } from '@/core/modal';
import { store } from '@/core/store';
import {
  actuatedNormalize,
  fontFamily,
  isDevicePad,
  rtlTransform,
  StyleVariables,
  Text,
  Touchable,
} from '@/core/ui';
import { IconButton } from '@/core/ui/IconButton';

/**
 * Merges this dialog's data into the shared list of dialogs, so that whoever shows it and the
 * component below are checked against the same shape.
 */
declare module '@/core/modal/kinds' {
  interface ModalData {
    videoSettings: {
      isVideoRateChangable: boolean;
      rate: number;
      handleVideoRate: (rate: number) => void;
      isSubtitleChangable: boolean;
      /** The names of the languages. */
      subtitles: readonly string[];
      /** An index of `subtitles`; null for none. */
      selectedSubtitle: number | null;
      /**
       * Gets an index of `subtitles`, or null to turn them off, never the row number of the list
       * on the screen.
       */
      handleSelectSubtitle: (index: number | null) => void;
    };
  }
}

/**
 * The rows of the rate page, in this order. The chosen one is found by exact comparison, so a rate
 * that isn't listed here leaves no row marked.
 */
const rates = [0.5, 0.75, 1, 1.25, 1.5, 1.75, 2];

type Page = 'menu' | 'rate' | 'subtitle';

/** The playback rate and the subtitles of a video. */
export default function VideoSettingsModal({ data }: { data: DataOf<'videoSettings'> }) {
  const { closed, normal, opened, playbackSpeed, subtitles, videoSubtitle } = useLanguage();
  const { isVideoRateChangable, isSubtitleChangable, selectedSubtitle } = data;
  // With nothing but the rate to set, a menu would have a single row, so the dialog opens on the
  // rate page and offers no way back.
  const onlyRate = isVideoRateChangable && !isSubtitleChangable;
  // Read at the first render only; later changes of the data don't move the user to another page.
  const [page, setPage] = useState<Page>(onlyRate ? 'rate' : 'menu');
  // A copy of its own, so that the mark and the menu's value follow a choice at once, without new
  // data from outside.
  const [rate, setRate] = useState(data.rate);
  // Undefined also takes the close button away, as the choices page shows both or neither.
  const backToMenu = onlyRate ? undefined : () => setPage('menu');

  return (
    <View style={styles.card}>
      <StatusBar hidden={false} />
      {page === 'menu' && (
        <>
          {isVideoRateChangable && (
            <MenuRow
              icon={require('@assets/images/speedIcon.png')}
              text={playbackSpeed}
              value={rate === 1 ? normal : String(rate)}
              onPress={() => setPage('rate')}
            />
          )}
          {isSubtitleChangable && (
            <MenuRow
              icon={require('@assets/images/subtitleIcon.png')}
              text={subtitles}
              value={selectedSubtitle === null ? closed : opened}
              onPress={() => setPage('subtitle')}
            />
          )}
        </>
      )}
      {page === 'rate' && (
        <Choices
          title={playbackSpeed}
          onBack={backToMenu}
          texts={rates.map((each) => (each === 1 ? `1 (${normal})` : String(each)))}
          chosen={rates.indexOf(rate)}
          onChoose={(index) => {
            // The rows are made from `rates`, so the index is within it. On the subtitle page the
            // rows are shifted by one, because "closed" comes first: track 1 is row 2, choosing
            // row 2 hands on 1, and row 0 hands on null.
            setRate(rates[index]!);
            data.handleVideoRate(rates[index]!);
          }}
        />
      )}
      {page === 'subtitle' && (
        <Choices
          title={videoSubtitle}
          onBack={backToMenu}
          texts={[closed, ...data.subtitles]}
          chosen={selectedSubtitle === null ? 0 : selectedSubtitle + 1}
          onChoose={(index) => data.handleSelectSubtitle(index === 0 ? null : index - 1)}
        />
      )}
    </View>
  );
}

interface MenuRowProps {
  icon: ImageSourcePropType;
  text: string;
  /**
   * What is set now, shown in grey beside the name or, where there is no room, below it.
   */
  value: string;
  onPress: () => void;
}

/**
 * A row of the menu. Its arrow gets rtlTransform, since it points to where the next page lies.
 */
function MenuRow({ icon, text, value, onPress }: MenuRowProps) {
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Image source={icon} resizeMode="contain" tintColor="black" style={styles.icon} />
      <View style={styles.words}>
        <Text style={[styles.text, styles.label]}>{text}</Text>
        <Text style={[styles.text, styles.value]}>{value}</Text>
      </View>
      <Image
        source={require('@assets/images/chevronIcon.png')}
        resizeMode="contain"
        tintColor="#868686"
        style={[styles.arrow, rtlTransform]}
      />
    </Touchable>
  );
}

interface ChoicesProps {
  title: string;
  /** Without it the page is all there is: a choice ends the dialog. */
  onBack?: () => void;
  texts: string[];
  /**
   * A row of `texts`; -1 marks none.
   */
  chosen: number;
  onChoose: (index: number) => void;
}

/**
 * Draws a titled list in which one row at most is marked. It keeps no choice of its own: a press
 * only reports the row, and the mark moves when the parent passes another `chosen`.
 */
function Choices({ title, onBack, texts, chosen, onChoose }: ChoicesProps) {
  const { back, downloadModalClose } = useLanguage();
  // Read through the hook so that turning the device measures anew. When the window is wider than
  // high, the list gets a height limit and scrolls within it, which leaves room for the header.
  const { width, height } = useWindowDimensions();
  return (
    <>
      <View style={styles.header}>
        {onBack && (
          <IconButton
            label={back}
            icon={require('@assets/images/backArrow.png')}
            size={22}
            color="black"
            isDirected
            hitSlop={12}
            onPress={onBack}
          />
        )}
        <DialogTitle style={[styles.text, styles.title]}>{title}</DialogTitle>
        {onBack && (
          <IconButton
            label={downloadModalClose}
            icon={require('@assets/images/closeIcon.png')}
            size={22}
            color="black"
            hitSlop={12}
            onPress={() => store.dispatch(hide())}
          />
        )}
      </View>
      <ScrollView style={width > height && styles.low}>
        {texts.map((text, index) => (
          <Touchable
            key={index}
            role="radio"
            aria-checked={index === chosen}
            onPress={() => onChoose(index)}
            style={styles.choice}
          >
            <Text style={[styles.text, index === chosen && styles.chosen]}>{text}</Text>
          </Touchable>
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    backgroundColor: 'white',
    borderRadius: 20,
    maxHeight: '100%',
    paddingVertical: 12,
    width: isDevicePad ? '80%' : '100%',
  },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 20,
  },
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 20,
  },
  icon: { height: 22, width: 22 },
  arrow: { height: 16, width: 16 },
  text: { color: 'black', fontSize: StyleVariables.optionText },
  // On a small phone the value goes below a long word.
  words: {
    columnGap: 12,
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
  },
  label: { flexShrink: 1 },
  value: { color: '#868686' },
  title: { flex: 1, fontFamily: fontFamily.semiBold, textAlign: 'center' },
  low: { maxHeight: isDevicePad ? actuatedNormalize(180) : 240 },
  choice: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 20 },
  chosen: { fontFamily: fontFamily.bold },
});
