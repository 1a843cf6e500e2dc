import { useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, fontFamily, rtlTransform, StyleVariables, Text, Touchable } from '@/core/ui';
import { VisitedPages } from '@/platform/visitedPages';
import { isEndPage, isIdentityPage, samlStart } from './samlPages';
import { startSamlSession } from './samlSession';

interface Props {
  onReturn: () => void;
  onError: () => void;
  loginCompleted: () => unknown;
}

/** The company's own sign-in page, up to the last one, which says who has signed in. */
export function SamlWebView({ onReturn, onError, loginCompleted }: Props) {
  const texts = useLanguage();
  const { height } = useWindowDimensions();
  const [samlUrl] = useState(samlStart);
  const [isLoading, setIsLoading] = useState(true);
  const [accessedLoginPage, setAccessedLoginPage] = useState(false);
  const [loginSuccess, setLoginSuccess] = useState(false);

  const onLoadStart = (address: string) => {
    if (isIdentityPage(address)) setAccessedLoginPage(true);
    // The way back from the identity provider shows nothing worth seeing.
    if (accessedLoginPage && address.includes('http-redirect')) setIsLoading(true);
    if (isEndPage(address, samlUrl)) setLoginSuccess(true);
  };
  return (
    <View style={[styles.screen, { marginTop: height * 0.035 }]}>
      <View style={styles.bar}>
        <Touchable style={[styles.back, { marginTop: height * 0.014 }]} onPress={onReturn}>
          <Image
            source={require('@assets/images/backArrow.png')}
            tintColor="black"
            style={[styles.arrow, rtlTransform]}
          />
          <Text style={styles.return}>{texts.return}</Text>
        </Touchable>
      </View>
      <View style={styles.page}>
        <VisitedPages
          address={samlUrl}
          isReadable={(address) => isEndPage(address, samlUrl)}
          onLoadStart={onLoadStart}
          onLoadEnd={() => setIsLoading(false)}
          onText={(text) => void startSamlSession(text, loginCompleted).catch(onError)}
          onError={onError}
          style={StyleSheet.absoluteFill}
        />
        {(isLoading || loginSuccess) && (
          <View style={styles.cover}>
            <ActivityIndicator size="large" color="black" />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The help button stands at its end.
  bar: { height: 56, paddingHorizontal: 12 },
  back: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: Colors.textBackgroundGrey,
  },
  arrow: { width: 20, height: 20 },
  return: {
    color: 'black',
    fontFamily: fontFamily.semiBold,
    fontSize: StyleVariables.cancelText,
  },
  page: { flex: 1, backgroundColor: 'white' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
});
