/*
 * Shows a description in a dialog of half the window's height, with a button that closes it. The
 * text is HTML and is drawn by `HtmlView`, so a spinner stands above it until that view reports
 * its end of loading.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import {
  dialog,
  DialogButton,
  DialogCard,
  DialogHeader,
  runThenHide,
  type DataOf,
} from '@/core/modal';
import { useWindow } from '@/core/ui';
import { HtmlView } from '@/core/ui/HtmlView';

declare module '@/core/modal/kinds' {
  interface ModalData {
    /** HTML. */
    description: { description: string };
  }
}

/** What a learning path or one of its courses is about. */
export default dialog(DescriptionModal, { frame: 'sides' });

/**
 * Can be passed to `dialog` further up because function declarations are hoisted; as a `const` it
 * would not be initialized there yet.
 */
function DescriptionModal({ data }: { data: DataOf<'description'> }) {
  const { description, downloadModalClose } = useLanguage();
  const { column, height } = useWindow();
  // `HtmlView` is mounted from the start, beside the spinner: if it waited for this flag,
  // `loadEnd` would never come.
  const [isLoading, setLoading] = useState(true);
  return (
    <DialogCard
      style={[styles.card, { height: height / 2 }]}
      buttons={
        <DialogButton label={downloadModalClose} look="outlined" onPress={() => runThenHide()} />
      }
    >
      <DialogHeader>{description}</DialogHeader>
      {isLoading && <ActivityIndicator size={30} color="black" />}
      <HtmlView
        modal
        htmlText={data.description}
        specialWidth={column * 0.78}
        loadEnd={() => setLoading(false)}
        style={styles.html}
      />
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  card: { justifyContent: 'space-between', width: '100%' },
  // Its page has a margin of its own.
  html: { marginStart: -8 },
});
