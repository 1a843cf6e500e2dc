/*
 * Asks a question in the opener's words, to be answered with yes or cancel. Each button passes its
 * handler to runThenHide when pressed, and either handler may be missing, so an opener gives only
 * those it needs.
 */
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import {
  DialogButton,
  DialogCard,
  DialogHeader,
  DialogText,
  runThenHide,
  type DataOf,
} from '@/core/modal';

declare module '@/core/modal/kinds' {
  interface ModalData {
    yesCancel: {
      header?: string;
      /**
       * Drawn as it comes, so the opener has to pass it in the user's language.
       */
      text: string;
      handlePressYes?: () => void;
      handlePressCancel?: () => void;
    };
  }
}

export default function YesCancelModal({ data }: { data: DataOf<'yesCancel'> }) {
  const { warning, yes, downloadCancel } = useLanguage();
  // The header is optional too: a missing or empty one is replaced by the general warning title.
  const { header, text, handlePressYes, handlePressCancel } = data;
  return (
    <DialogCard
      buttons={
        <>
          <DialogButton label={yes} onPress={() => runThenHide(handlePressYes)} />
          <DialogButton
            label={downloadCancel}
            look="plain"
            onPress={() => runThenHide(handlePressCancel)}
          />
        </>
      }
    >
      <DialogHeader>{header || warning}</DialogHeader>
      <DialogText style={styles.text}>{text}</DialogText>
    </DialogCard>
  );
}

const styles = StyleSheet.create({ text: { fontSize: 16, lineHeight: 22 } });
