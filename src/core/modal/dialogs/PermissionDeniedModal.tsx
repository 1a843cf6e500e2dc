import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { language, useLanguage } from '../../language';
import { actuatedNormalize, fontFamily, sized, Text, Touchable, useWindow } from '../../ui';
import { runThenHide } from '../runThenHide';
import type { DataOf } from '../kinds';
import { ModalHeader } from '../ModalHeader';

declare module '@/core/modal/kinds' {
  interface ModalData {
    permissionDenied: { type: 'storage' | 'camera' | 'location' };
  }
}

const textOf = (type: DataOf<'permissionDenied'>['type']): string | undefined =>
  ({
    storage: language.storagePermissionDeniedText,
    camera: language.cameraPermissionDeniedText,
    location: language.locationPermissionDeniedText,
  })[type];

export function PermissionDeniedModal({ data }: { data: DataOf<'permissionDenied'> }) {
  const { info, ok } = useLanguage();
  const { column } = useWindow();
  const [text] = useState(() => textOf(data.type));
  return (
    <View style={[styles.card, { width: column / 1.15 }]}>
      <ModalHeader title={info} />
      <ScrollView style={styles.scroll}>
        <Text style={styles.text}>{text}</Text>
      </ScrollView>
      <Touchable style={styles.button} onPress={() => runThenHide()}>
        <Text style={styles.label}>{ok}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    maxWidth: '100%',
    flexShrink: 1,
    alignSelf: 'center',
    padding: sized(16),
    borderRadius: sized(20),
    backgroundColor: 'white',
  },
  scroll: { flexGrow: 0, flexShrink: 1, marginTop: 8, marginBottom: 24, paddingHorizontal: 7 },
  text: { color: 'black', fontSize: actuatedNormalize(20) },
  button: {
    width: '80%',
    height: 50,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: 'black',
  },
  label: { color: 'white', fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(20) },
});
