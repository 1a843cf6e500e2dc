/*
 * Draws the foot of the boarding screen: a sign-in button and, where the build asks for it, one
 * that opens the browse page. Texts and layout follow the chosen language. The caller owns the
 * waiting state and decides what a press on sign-in does.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { buildConfig } from '@/core/edition';
import { languageTypes, turkishToUpper, useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { Colors, fontFamily, StyleVariables, Text, Touchable, useWindow } from '@/core/ui';
import { buttonGap, buttonHeight, edge } from './measures';

interface Props {
  isWaiting: boolean;
  onLogin: () => void;
}

/**
 * While isWaiting is true the sign-in button is disabled, so a second tap can't call onLogin
 * again. The spinner then takes the place of the words, which is why the button also carries them
 * as its accessibility label.
 */
export function BoardingButtons({ isWaiting, onLogin }: Props) {
  const texts = useLanguage();
  // The id serves twice: it picks the layout below and goes to BrowseWebView as its parameter.
  const language = useAppSelector((state) => state.settings.language);
  // Its words are too long to stand side by side.
  const isStacked = language === languageTypes.georgian;
  const login = turkishToUpper(texts.login);
  // False when stacked, which a style array ignores. In a column, flex: 1 would share out height
  // instead of width.
  const size = !isStacked && styles.half;
  // Both side edges come off the column: one as wide as designWidth keeps 88% of it, since edge is
  // 6%.
  const width = useWindow().column - 2 * edge;
  return (
    <View style={[styles.buttons, { width }, isStacked && styles.stacked]}>
      {Boolean(buildConfig.showBrowseButton) && (
        <Touchable
          style={[styles.button, size]}
          onPress={() => void NavigationService.navigate('BrowseWebView', { language })}
        >
          <Text style={[styles.label, styles.browse]}>{turkishToUpper(texts.browse)}</Text>
        </Touchable>
      )}
      <Touchable
        style={[styles.button, styles.filled, size]}
        accessibilityLabel={login}
        accessibilityState={{ busy: isWaiting }}
        disabled={isWaiting}
        onPress={onLogin}
      >
        {isWaiting ? (
          <ActivityIndicator color={Colors.loginTextColor} />
        ) : (
          <Text style={[styles.label, styles.login]}>{login}</Text>
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    alignSelf: 'center',
    justifyContent: 'center',
    gap: buttonGap,
  },
  stacked: { flexDirection: 'column' },
  button: {
    minHeight: buttonHeight,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: Colors.browseTextColor,
    borderRadius: 10,
  },
  half: { flex: 1, maxWidth: '50%' },
  filled: { backgroundColor: Colors.browseTextColor },
  label: { textAlign: 'center', fontFamily: fontFamily.bold, fontSize: StyleVariables.cancelText },
  browse: { color: Colors.browseTextColor },
  login: { color: Colors.loginTextColor },
});
