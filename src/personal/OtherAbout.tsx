import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { buildConfig, editionConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { configureInitialLanguage } from '@/core/session/initialLanguage';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';
import { getAwards } from '@/core/session/awards';
import { getLogo } from '@/core/session/logo';
import { restartWithState } from '@/core/session/restart';
import { getTextByIdFromTemplates } from '@/core/rules/switches';
import { getImageBaseUrl } from '@/core/session/webBase';
import { store, useAppSelector } from '@/core/store';
import { setRestartedState, setTextTemplates } from '@/core/store/settings';
import { htmlWords } from '@/core/text/htmlWords';
import {
  actuatedNormalize,
  designWidth,
  fontFamily,
  StyleVariables,
  Text,
  useIsDark,
  useThemeColors,
} from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';
import { useHeader } from '@/core/ui/headers';
import { Loading } from '@/core/ui/Loading';
import { useLoad } from '@/core/ui/useLoad';
import { gaSendView } from '@/net/usageLogs';
import { getTextTemplates } from '@/net/notifications';
import { appVersion } from '@/platform/appInfo';

declare module '@/core/navigation/routes' {
  interface RouteParams {
    OtherAbout: {
      /** Shown after a first sign-in: leads on to the home screen. */
      continueButtonEnabled?: boolean;
      /** Starts the app anew, so that its layout turns. */
      willRestart?: boolean;
      /** What the header's arrow does instead of going back. */
      backFunction?: () => void;
    };
  }
}

function restart(): Promise<void> {
  store.dispatch(setRestartedState(true));
  return restartWithState();
}

async function greetAfterRestart(): Promise<void> {
  if (!store.getState().settings.restarted) return;
  await getAwards();
  store.dispatch(setRestartedState(false));
}

async function loadTexts(): Promise<void> {
  const { data } = await getTextTemplates();
  store.dispatch(setTextTemplates(data));
}

/** The company's words about its academy, its logo, and which version of the app this is. */
function About() {
  const { primaryTextColor: color } = useThemeColors();
  const isDark = useIsDark();
  const templates = useAppSelector((state) => state.settings.textTemplates);
  const hasOwnLogo = useAppSelector((state) => state.systemParameters.webLogoExists);
  const splash = isDark ? editionConfig.splashDark : editionConfig.splashLight;
  return (
    <ScrollView contentContainerStyle={styles.column}>
      <Text accessibilityRole="header" style={[styles.title, { color }]}>
        {htmlWords(getTextByIdFromTemplates(templates, 227))}
      </Text>
      <Text style={[styles.text, { color }]}>
        {htmlWords(getTextByIdFromTemplates(templates, 228))}
      </Text>
      <Image
        source={hasOwnLogo ? { uri: getLogo() } : splash}
        resizeMode="contain"
        style={styles.logo}
      />
      <Text style={[styles.version, { color }]}>
        {appVersion} ({buildConfig.buildNumber})
      </Text>
    </ScrollView>
  );
}

/** What the company says of its academy; also the first page after a first sign-in. */
export default function OtherAbout() {
  const { continueButtonEnabled, willRestart, backFunction } = useParams('OtherAbout');
  const texts = useLanguage();
  const { backgroundColor } = useThemeColors();
  const templates = useAppSelector((state) => state.settings.textTemplates);
  const { load } = useLoad(loadTexts);
  const isEmpty = getTextByIdFromTemplates(templates, 227) === '';
  const isLoading = load.state === 'loading' && templates.length === 0;

  useEffect(() => {
    gaSendView('About');
    editionConfig.imageBaseUrl = getImageBaseUrl();
  }, []);
  useEffect(() => {
    if (willRestart) void restart();
    else void greetAfterRestart();
    if (continueButtonEnabled) void configureInitialLanguage();
  }, [willRestart, continueButtonEnabled]);

  useHeader({
    title: texts.about,
    titleSize: StyleVariables.largeHeaderText,
    back: continueButtonEnabled || willRestart ? false : backFunction,
  });
  // Only the arrow leads back.
  useScreenBackKey(() => true);

  // Nobody is to begin reading or tapping on a page that goes at once.
  if (willRestart) return <Loading />;
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <View style={styles.page}>
        {isLoading && <Loading />}
        {!isLoading && !isEmpty && <About />}
        {!isLoading && isEmpty && (
          <EmptyStateView
            couldntFindIcon={require('@assets/images/bookIcon.png')}
            couldntFindText={texts.noData}
          />
        )}
      </View>
      {continueButtonEnabled && (
        <ButtonBar>
          <BarButton
            text={texts.continue}
            onPress={() => NavigationService.replace('App', { screen: 'Home' })}
          />
        </ButtonBar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { alignItems: 'center', alignSelf: 'center', gap: 20, paddingVertical: 24, width: '90%' },
  title: {
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(20),
    maxWidth: '100%',
    textAlign: 'center',
  },
  text: { fontSize: actuatedNormalize(17), letterSpacing: 0.9, maxWidth: '100%' },
  logo: { height: 200, width: designWidth * 0.6 },
  version: { fontSize: actuatedNormalize(16), textAlign: 'center' },
});
