/*
 * Builds the personal menu from the app's own entries, the company's links and the logout row.
 * Only the links need the server: a short load shows just a spinner, a long one shows the menu
 * with the spinner below it, and after a failure the menu does without links. The first failure is
 * told once, and later returns to the screen try again without a message.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { language, useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { useReturn } from '@/core/navigation/useReturn';
import { openOutside } from '@/core/links/openOutside';
import { askToLogout } from '@/core/session/askToLogout';
import { controlOfSurveyAndNavigate } from '@/core/session/compulsorySurvey';
import { store, useAppSelector } from '@/core/store';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  fontFamily,
  StyleVariables,
  useThemeColors,
} from '@/core/ui';
import { MenuRow } from '@/core/ui/MenuRow';
import { useLoad } from '@/core/ui/useLoad';
import { useTakesLong } from '@/core/ui/useTakesLong';
import { Spinner } from '@/core/ui/Spinner';
import { catchUpOn } from '@/net/loadedOnce';
import { getOtherMenuItems } from '@/net/notifications';
import { gaSendView } from '@/net/usageLogs';
import { companyLinks } from './companyLinks';
import { openEntries, pressEntry } from './menuEntries';

/**
 * Turned into links within the load, so that trouble with the reply's content also ends as a
 * failed load.
 */
const loadLinks = async () => companyLinks((await getOtherMenuItems()).mobileMenu);

const Row = ({ label, onPress }: { label?: string; onPress: () => void }) => (
  <MenuRow
    withIcon
    elementText={label}
    elementTextSize={actuatedNormalize(18)}
    elementTextFontFamily={fontFamily.bold}
    elementTextPaddingLeft={designWidth / 27}
    elementTouchablePaddingVertical={actuatedNormalize(13)}
    elementIconName={require('@assets/images/chevronIcon.png')}
    elementIconSize={StyleVariables.otherElementIconSize}
    elementIconColor={Colors.otherElementIcon}
    elementOnPress={onPress}
  />
);

/** The way to everything personal, to what the company adds, and out: also past a slow server. */
export default function Other() {
  const texts = useLanguage();
  const { backgroundColor } = useThemeColors();
  // The customer's switches decide which entries there are.
  useAppSelector(({ customization }) => customization.afterLoginCustomization);
  const { load, reload } = useLoad(loadLinks);

  useEffect(() => {
    gaSendView('Other');
    void catchUpOn('menuItems');
  }, []);
  // Later tries are quiet: without a net the user comes back here from every entry.
  const [hasFailed, setHasFailed] = useState(false);
  // Set while rendering, which makes React render again at once; without the check of `hasFailed`
  // this would never end. It is not set back, so it means that a load has failed at some time, not
  // that the last one did.
  if (load.state === 'failed' && !hasFailed) setHasFailed(true);
  // Runs on the change to true only, so further failures bring no second message.
  useEffect(() => {
    if (hasFailed) store.dispatch(show(modals.error, { text: language.unexpectedError }));
  }, [hasFailed]);
  // A tab stays for the whole session.
  useReturn(() => void (load.state === 'failed' && reload()));
  // `useCallback` keeps the function the same; a new one at each render would run the check again
  // each time, not just on focus. `void` keeps the promise from being taken for a cleanup
  // function.
  useFocusEffect(useCallback(() => void controlOfSurveyAndNavigate().catch(() => undefined), []));

  // After a first failure this stays false, so a retry leaves the menu standing without a spinner.
  const isLoading = load.state === 'loading' && !hasFailed;
  const takesLong = useTakesLong(isLoading);
  const spinner = <Spinner style={styles.spinner} />;
  if (isLoading && !takesLong)
    return <View style={[styles.screen, { backgroundColor }]}>{spinner}</View>;
  // Empty while loading and after a failure, so the app's own entries and the logout never wait
  // for the links.
  const links = load.state === 'ready' ? load.value : [];
  // `openEntries` is asked at each render, and the subscription to the customization above brings
  // that render about when the switches change. The links are keyed by position, as two may have
  // the same name.
  return (
    <ScrollView style={[styles.screen, { backgroundColor }]}>
      <View style={styles.start} />
      {openEntries().map((entry) => (
        <Row key={entry.route} label={texts[entry.label]} onPress={() => pressEntry(entry)} />
      ))}
      {links.map(({ name, address }, index) => (
        <Row key={index} label={name} onPress={() => void openOutside(address)} />
      ))}
      <Row label={texts.logout} onPress={askToLogout} />
      {isLoading && spinner}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  spinner: { marginTop: actuatedNormalize(50) },
  start: {
    borderBottomColor: Colors.commentsGreyModal,
    borderBottomWidth: 0.75,
    height: actuatedNormalize(20),
  },
});
