import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useLanguage, type LanguageKey } from '../language';
import { screenNotShown } from '../session/unshownSurveys';
import { actuatedNormalize, useThemeColors } from '../ui';
import { useHeader } from '../ui/headers';
import type { RouteName } from './routes';

type Look = [title: LanguageKey, icon: ImageSourcePropType];

const book: ImageSourcePropType = require('@assets/images/bookIcon.png');
const people: ImageSourcePropType = require('@assets/images/sharedIcon.png');
const search: ImageSourcePropType = require('@assets/images/searchIcon.png');
const filter: ImageSourcePropType = require('@assets/images/filterIcon.png');
const sort: ImageSourcePropType = require('@assets/images/sortIcon.png');

const looks: Partial<Record<RouteName, Look>> = {
  Search: ['search', search],
  SearchFilter: ['filter', filter],
  SearchSort: ['sort', sort],
  Profile: ['profile', people],
};

/** Stands where a feature has no screen yet. */
export function ComingScreen() {
  const route = useRoute();
  const { name, params } = route;
  const language = useLanguage();
  const { backgroundColor, thirdColor } = useThemeColors();
  const [key, icon] = looks[name as RouteName] ?? ['detail', book];
  const own = params as { screenTitle?: string; title?: string } | undefined;
  const title = own?.screenTitle || own?.title || (language[key] as string);
  useHeader({ title });
  useEffect(() => screenNotShown(route), [route]);
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <Image source={icon} resizeMode="contain" tintColor={thirdColor} style={styles.icon} />
    </View>
  );
}

const side = actuatedNormalize(72);

const styles = StyleSheet.create({
  screen: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  icon: { height: side, opacity: 0.5, width: side },
});
