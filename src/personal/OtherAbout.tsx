import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet } from 'react-native';
import { editionConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { configureInitialLanguage } from '@/core/language/initial';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { getAwards } from '@/core/session/awards';
import { getLogo } from '@/core/session/logo';
import { getTextByIdFromTemplates } from '@/core/session/switches';
import { flushState, store, useAppSelector } from '@/core/store';
import { setRestartedState, setTextTemplates } from '@/core/store/settings';
import { removeHtmlTags } from '@/core/text';
import {
  designWidth,
  fontFamily,
  StyleVariables,
  Text,
  useIsDark,
  useThemeColors,
} from '@/core/ui';
import { FormButton } from '@/core/ui/form/FormButton';
import { useHeader } from '@/core/ui/headers';
import { getTextTemplates } from '@/net/notifications';
import { restartApp } from '@/platform/restart';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    OtherAbout: {
      /** Shown after a first sign-in: leads on to the home screen. */
      continueButtonEnabled?: boolean;
      closeHeaderLeft?: boolean;
      /** Starts the app anew, so that its layout turns. */
      willRestart?: boolean;
    };
  }
}

async function restart(): Promise<void> {
  store.dispatch(setRestartedState(true));
  await flushState();
  await restartApp();
}

async function greetAfterRestart(): Promise<void> {
  if (!store.getState().settings.restarted) return;
  await getAwards();
  store.dispatch(setRestartedState(false));
}

/** Whoever had to set a new password first comes here without them. */
const loadTexts = () =>
  getTextTemplates().then(
    ({ data }) => void store.dispatch(setTextTemplates(data)),
    () => undefined,
  );

/** What the company says of its academy; also the first page after a first sign-in. */
export default function OtherAbout() {
  const { continueButtonEnabled, closeHeaderLeft, willRestart } = useParams('OtherAbout');
  const language = useLanguage();
  const colors = useThemeColors();
  const isDark = useIsDark();
  const templates = useAppSelector((state) => state.settings.textTemplates);
  const hasOwnLogo = useAppSelector((state) => state.systemParameters.webLogoExists);
  const mayLeave = !continueButtonEnabled && !closeHeaderLeft;

  useEffect(() => {
    if (willRestart) void restart();
    else void greetAfterRestart();
    if (continueButtonEnabled) void configureInitialLanguage();
  }, [willRestart, continueButtonEnabled]);

  useEffect(() => void loadTexts(), []);
  useHeader({ title: language.about, back: mayLeave ? undefined : false });

  const splash = isDark ? editionConfig.splashDark : editionConfig.splashLight;
  const color = colors.primaryTextColor;
  return (
    <ScrollView
      style={{ backgroundColor: colors.backgroundColor }}
      contentContainerStyle={styles.page}
    >
      <Image
        source={hasOwnLogo ? { uri: getLogo() } : splash}
        resizeMode="contain"
        style={styles.logo}
      />
      <Text accessibilityRole="header" style={[styles.title, { color }]}>
        {removeHtmlTags(getTextByIdFromTemplates(templates, 227))}
      </Text>
      <Text style={[styles.text, { color }]}>
        {removeHtmlTags(getTextByIdFromTemplates(templates, 228))}
      </Text>
      {continueButtonEnabled && (
        <FormButton
          onPage
          label={language.continue}
          style={styles.button}
          onPress={() => NavigationService.replace('App', { screen: 'Home' })}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', padding: 24, gap: 20 },
  logo: { width: designWidth * 0.6, height: designWidth * 0.4 },
  title: {
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.modalHeaderTextSize,
    textAlign: 'center',
  },
  text: { fontSize: StyleVariables.modalTextSize, lineHeight: StyleVariables.modalTextSize * 1.5 },
  button: { marginTop: 'auto', width: '100%', maxWidth: 480 },
});
