import { useEffect, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { Colors, fontFamily, rtlTransform, StyleVariables, Text, Touchable } from '@/core/ui';
import { useBackKey } from '@/platform/back';
import { PanelFrame } from '../parts/PanelFrame';
import type { ChangeStatus } from '../loginStatus';
import { SamlWebView } from './SamlWebView';
import { useSamlTexts } from './useSamlTexts';

interface Props {
  backFunction: () => void;
  changeStatus: ChangeStatus;
  loginCompleted: () => unknown;
  setIsInCompanyLogin: (isOpen: boolean) => void;
}

/** The way in through the company's own sign-in page, beside the one by password. */
export function SamlPanel(props: Props) {
  const { backFunction, changeStatus, loginCompleted, setIsInCompanyLogin } = props;
  const language = useLanguage();
  const texts = useSamlTexts();
  const [isWebView, setIsWebView] = useState(false);
  useEffect(() => {
    if (!isWebView) return;
    setIsInCompanyLogin(true);
    return () => setIsInCompanyLogin(false);
  }, [isWebView, setIsInCompanyLogin]);

  const close = () => setIsWebView(false);
  useBackKey(() => {
    close();
    return true;
  });
  const onError = () => {
    close();
    store.dispatch(show(modals.error, { text: language.samlConnectionError }));
  };
  if (isWebView)
    return <SamlWebView loginCompleted={loginCompleted} onError={onError} onReturn={close} />;
  return (
    <PanelFrame onReturn={backFunction}>
      {texts ? (
        <View style={styles.ways}>
          {!!texts.samlText255 && <Text style={styles.description}>{texts.samlText255}</Text>}
          <Way label={texts.samlText253} onPress={() => setIsWebView(true)} />
          <Way label={texts.samlText254} onPress={() => changeStatus('normal')} />
        </View>
      ) : (
        <ActivityIndicator size="large" color={Colors.indicatorInModalColor} />
      )}
    </PanelFrame>
  );
}

function Way({ label, onPress }: { label?: string; onPress: () => void }) {
  return (
    <Touchable style={styles.way} onPress={onPress}>
      <Text style={styles.label}>{label}</Text>
      <Image
        source={require('@assets/images/leftToRightArrow.png')}
        tintColor={Colors.loginTextColor}
        resizeMode="contain"
        style={[styles.arrow, rtlTransform]}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  ways: { gap: 14 },
  description: {
    marginBottom: 10,
    color: Colors.messageTextColor,
    fontFamily: fontFamily.regular,
    fontSize: StyleVariables.loginHeaderTextSize,
    lineHeight: StyleVariables.loginHeaderTextSize * 1.3,
  },
  way: {
    minHeight: StyleVariables.button20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: 14,
    backgroundColor: 'white',
  },
  label: {
    flex: 1,
    color: Colors.loginTextColor,
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.cancelText,
    lineHeight: StyleVariables.cancelText * 1.3,
  },
  arrow: { width: 20, height: 20 },
});
