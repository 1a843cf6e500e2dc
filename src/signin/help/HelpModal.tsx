import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { buildConfig } from '@/core/edition';
import { languageTypes, useLanguage } from '@/core/language';
import { openOutside } from '@/core/links/openOutside';
import {
  DialogButton,
  DialogCard,
  DialogHeader,
  hide,
  modals,
  show,
  type DataOf,
} from '@/core/modal';
import { canBeContacted } from '@/core/rules/companySwitches';
import { useSwitch } from '@/core/rules/useSwitch';
import { store, useAppSelector } from '@/core/store';
import { actuatedNormalize, rtlTransform, StyleVariables } from '@/core/ui';
import { BoldMarkupText } from '@/core/ui/BoldMarkupText';
import { CredentialsHelp } from './CredentialsHelp';
import { fetchSiteKey, useReturnedSiteKey } from './siteKey';

declare module '@/core/modal/kinds' {
  interface ModalData {
    help: { setIsContactUsModalOpen: (isOpen: boolean) => void };
  }
}

/** The maker's online help, in Turkish or in English. */
function openQuestions(): void {
  const address = new URL(buildConfig.helpPageUrl);
  const isTurkish = Number(store.getState().settings.language) === languageTypes.turkish;
  address.searchParams.set('lang', isTurkish ? 'tr' : 'en');
  void openOutside(address.href);
}

function openContactForm(data: DataOf<'help'>): void {
  data.setIsContactUsModalOpen(true);
  const state = { isClosable: true, areYouSureModalVisible: false, smallModalIsActive: false };
  store.dispatch(show(modals.contactUsForm, { ...data, ...state }));
}

function OutsideIcon() {
  return (
    <Image
      source={require('@assets/images/leftToRightArrow.png')}
      tintColor="black"
      style={[styles.outside, rtlTransform]}
    />
  );
}

/** In points of the design. */
function heightFor(companyIsKnown: boolean, canContact: boolean): number {
  if (companyIsKnown && !canContact) return 270;
  return !companyIsKnown && canContact ? 390 : 330;
}

export function HelpModal({ data }: { data: DataOf<'help'> }) {
  const texts = useLanguage();
  const companyIsKnown = useAppSelector((state) => Boolean(state.totalInfo.companyCode));
  const canContact = useSwitch(canBeContacted);
  const [view, setView] = useState<'main' | 'companyCode' | 'credentials'>('main');
  useReturnedSiteKey();
  useEffect(() => {
    if (!companyIsKnown) void fetchSiteKey();
  }, [companyIsKnown]);

  const minHeight = actuatedNormalize(heightFor(companyIsKnown, canContact));
  if (view === 'companyCode')
    return (
      <DialogCard style={{ minHeight }} buttons={null}>
        <DialogHeader style={styles.centred}>{texts.helpModalCompanyCodeProcess}</DialogHeader>
        <BoldMarkupText
          text={texts.helpModalCompanyCodeInfo}
          style={[styles.text, styles.centred]}
        />
      </DialogCard>
    );
  if (view === 'credentials')
    return (
      <DialogCard style={{ minHeight }} buttons={null}>
        <DialogHeader style={styles.centred}>{texts.helpModalUserCredentialsProcess}</DialogHeader>
        <CredentialsHelp companyIsKnown={companyIsKnown} style={styles.text} />
      </DialogCard>
    );
  const credentials = texts.helpModalUserCredentialsProcessButton;
  return (
    <DialogCard
      style={{ minHeight, justifyContent: 'space-between' }}
      buttons={
        <View style={styles.buttons}>
          {!companyIsKnown && (
            <DialogButton
              look="outlined"
              label={texts.helpModalCompanyCodeProcess}
              onPress={() => setView('companyCode')}
            />
          )}
          <DialogButton
            look="outlined"
            label={credentials}
            onPress={() => setView('credentials')}
          />
          <DialogButton
            look="outlined"
            label={texts.askedQuestions}
            icon={<OutsideIcon />}
            onPress={openQuestions}
          />
          {canContact && (
            <DialogButton label={texts.contactUs} onPress={() => openContactForm(data)} />
          )}
          <DialogButton look="plain" label={texts.cancel} onPress={() => store.dispatch(hide())} />
        </View>
      }
    >
      <DialogHeader style={styles.centred}>{texts.help}</DialogHeader>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  text: {
    marginVertical: 8,
    color: 'black',
    fontSize: StyleVariables.modalTextSize,
    lineHeight: StyleVariables.modalTextSize * 1.35,
  },
  buttons: { gap: 10 },
  outside: { width: 18, height: 18, transform: [{ rotate: '-45deg' }] },
});
