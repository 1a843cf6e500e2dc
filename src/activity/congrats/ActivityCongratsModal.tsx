/*
 * Draws the full-screen card for a completed activity, from the picture and the result down to
 * suggestions of what to do next. The activity record comes in as the dialog's data; its id feeds
 * the hooks that find the finishing place and the suggestions, and the layout adapts to what they
 * return. The close button and the certificate button both end in closeCongrats.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '@/core/language';
import { dialog, hide, hideCongrats, DialogTitle, type DataOf } from '@/core/modal';
import { CloseIcon } from '@/core/modal/CloseIcon';
import { store } from '@/core/store';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  fontFamily,
  isRTL,
  StyleVariables,
  Text,
  Touchable,
  useThemeColors,
  useWindow,
} from '@/core/ui';
import type { ActivityRecord } from '@/net/records';
import { openCertificate } from '../dialogs/openCertificate';
import { Confetti } from './Confetti';
import { ResultBoxes } from './ResultBoxes';
import { SuggestedNext } from './SuggestedNext';
import { useFinishingPlace } from './useFinishingPlace';
import { useSuggestions } from './useSuggestions';

/**
 * Declaration merging gives the dialogs a new kind, which DataOf looks up below to type the
 * component's data.
 */
declare module '@/core/modal/kinds' {
  interface ModalData {
    activityCongrats: ActivityRecord;
  }
}

/** The card stands in the overlay or in a dialog. */
function closeCongrats(): void {
  // Dispatching just one would leave the card standing in the other place, and uncovered() would
  // go on waiting for it.
  store.dispatch(hide());
  store.dispatch(hideCongrats());
}

/** Celebrates a completed activity over the whole screen. */
export default dialog(ActivityCongratsModal, { frame: 'full' });

/**
 * Has to stay a function declaration: the export above uses it while the module loads, which works
 * only because declarations are hoisted.
 */
function ActivityCongratsModal({ data: activity }: { data: DataOf<'activityCongrats'> }) {
  const { congratsUpper, downloadModalClose } = useLanguage();
  const { backgroundColor, primaryTextColor } = useThemeColors();
  // The picture takes its height from here: a window 880 high gives 200, and the ratio of 560 to
  // 440 makes that about 255 wide.
  const window = useWindow();
  // The close button reaches from top + 6 to top + 50 and the content begins at top + 56, so they
  // don't touch until the user scrolls.
  const { top, bottom } = useSafeAreaInsets();
  const place = useFinishingPlace(activity.id);
  const suggestions = useSuggestions(activity.id);
  // The confetti comes last to fall over everything else, and its layer lets touches through to
  // the buttons. It flies in from the left edge and is left out in right-to-left layouts.
  return (
    // Not the window's height, of which Android's buttons take a part.
    <View accessibilityViewIsModal style={[StyleSheet.absoluteFill, { backgroundColor }]}>
      <ScrollView
        contentContainerStyle={[
          styles.content,
          { maxWidth: window.column },
          { paddingTop: top + 56, paddingBottom: bottom + 32 },
          !suggestions.areOpen && styles.centered,
        ]}
      >
        <Image
          source={require('@assets/images/completionImage.png')}
          resizeMode="contain"
          style={[styles.picture, { height: window.height / 4.4 }]}
        />
        <DialogTitle style={[styles.header, { color: primaryTextColor }]}>
          {congratsUpper}
        </DialogTitle>
        {place !== undefined && (
          <Text style={[styles.place, { color: primaryTextColor }]}>{place}</Text>
        )}
        <ResultBoxes activity={activity} />
        {activity.certificate && <CertificateButton activity={activity} />}
        <SuggestedNext {...suggestions} />
      </ScrollView>
      <Touchable
        accessibilityLabel={downloadModalClose}
        onPress={closeCongrats}
        style={[styles.close, { top: top + 6 }]}
      >
        <CloseIcon size={20} color={primaryTextColor} />
      </Touchable>
      {!isRTL && <Confetti />}
    </View>
  );
}

function CertificateButton({ activity }: { activity: ActivityRecord }) {
  const { seeCertificate } = useLanguage();
  // The card closes at once, without waiting for anything that openCertificate may still be doing.
  const open = () => {
    openCertificate(activity);
    closeCongrats();
  };
  return (
    <Touchable onPress={open} style={styles.certificate}>
      <Image
        source={require('@assets/images/certificateIcon.png')}
        tintColor="black"
        style={styles.certificateIcon}
      />
      <Text style={styles.certificateText}>{seeCertificate}</Text>
    </Touchable>
  );
}

/**
 * flexGrow stretches short content to the height of the ScrollView; without it, centered would
 * have no spare room to work with. The certificate button has a least height instead of a fixed
 * one, so a long text can wrap.
 */
const styles = StyleSheet.create({
  content: {
    alignSelf: 'center',
    flexGrow: 1,
    paddingHorizontal: designWidth * 0.07,
    width: '100%',
  },
  centered: { justifyContent: 'center' },
  picture: { alignSelf: 'center', aspectRatio: 560 / 440 },
  header: {
    fontFamily: fontFamily.heavy,
    fontSize: actuatedNormalize(27),
    marginTop: 18,
    textAlign: 'center',
  },
  place: {
    fontSize: actuatedNormalize(17),
    lineHeight: actuatedNormalize(17) * 1.4,
    marginTop: 8,
    textAlign: 'center',
  },
  close: {
    alignItems: 'center',
    end: 8,
    height: 44,
    justifyContent: 'center',
    position: 'absolute',
    width: 44,
  },
  certificate: {
    alignItems: 'center',
    backgroundColor: Colors.certificateButtonColor,
    borderRadius: designWidth / 35,
    flexDirection: 'row',
    gap: 10,
    justifyContent: 'center',
    marginTop: 20,
    minHeight: StyleVariables.button15,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  certificateIcon: { height: 22, width: 22 },
  certificateText: {
    color: 'black',
    flexShrink: 1,
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(17),
    textAlign: 'center',
  },
});
