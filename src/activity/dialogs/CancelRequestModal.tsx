/*
 * Lets the user choose a reason, write a text and ask to be taken out of an activity. The reasons
 * are loaded when the dialog opens, and sending is possible once one is chosen and the text holds
 * more than blanks. `sendRequest` shows the outcome in a dialog of its own, and its promise tells
 * the form whether to close. A refusal is an answer just as a consent is; a failed request leaves
 * the form open for another try.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { language, useLanguage } from '@/core/language';
import {
  DialogButton,
  DialogCard,
  DialogHeader,
  modals,
  show,
  useHeldDialog,
  type DataOf,
} from '@/core/modal';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { DropDown } from '@/core/ui/form/DropDown';
import { FormButton } from '@/core/ui/form/FormButton';
import { FormLink } from '@/core/ui/form/FormLink';
import { MultilineField } from '@/core/ui/form/MultilineField';
import { useLoad } from '@/core/ui/useLoad';
import { getCancelReasons, sendCancel, type CancelReason } from '@/net/activities';

declare module '@/core/modal/kinds' {
  interface ModalData {
    cancelRequest: { activityId: number };
  }
}

function sendRequest(activityId: number, reason: CancelReason, text: string): Promise<boolean> {
  const request = async () => {
    // The text goes out as it was written; trimming only serves to find out whether there is any.
    const { data } = await sendCancel(activityId, reason.reasonID, text);
    // Throwing sends an incomplete reply down the same path as a failed call, to the general error
    // below.
    if (!data?.activityUserCancel) throw new Error('The server does not say what became of it.');
    const { isCancelled, message } = data.activityUserCancel;
    const { cancelRequestSendedHeader: sent, cancelRequestNotSendedHeader: notSent } = language;
    // The text is the server's own in both cases, and only the header depends on the outcome.
    store.dispatch(show(modals.info, { header: isCancelled ? sent : notSent, text: message }));
  };
  return perform(
    request,
    () => void store.dispatch(show(modals.error, { text: language.unexpectedError })),
  );
}

/** Asks why the user wants to be taken out of an activity. */
export default function CancelRequestModal({
  data: { activityId },
}: {
  data: DataOf<'cancelRequest'>;
}) {
  const { cancelRequest, chooseReason, whyCancel, send, cancel, retry } = useLanguage();
  const { load, reload } = useLoad(async () => (await getCancelReasons()).data.cancelReasons);
  const [reason, setReason] = useState<CancelReason>();
  const [text, setText] = useState('');
  // A chosen reason or a written text is something to lose; blanks alone are not.
  const close = useHeldDialog(reason !== undefined || text.trim() !== '');
  const submit = async () => {
    // The check of `reason` also narrows its type, since the button's disabled state tells the
    // compiler nothing.
    if (reason && (await sendRequest(activityId, reason, text))) close();
  };
  return (
    <DialogCard
      buttons={
        <>
          <FormButton
            label={send}
            disabled={!reason || text.trim() === ''}
            onPress={() => void submit()}
          />
          <DialogButton label={cancel} look="plain" onPress={close} />
        </>
      }
    >
      <DialogHeader>{cancelRequest}</DialogHeader>
      <View style={styles.fields}>
        {load.state === 'ready' && (
          <DropDown
            label={chooseReason}
            placeholder={chooseReason}
            value={reason?.reasonID}
            choices={load.value.map(({ reasonID, reasonName }) => ({
              value: reasonID,
              label: reasonName,
            }))}
            onChoose={(_, index) => setReason(load.value[index])}
          />
        )}
        {load.state === 'failed' && <FormLink onCard label={retry} onPress={() => void reload()} />}
        <MultilineField placeholder={whyCancel} value={text} onChangeText={setText} />
      </View>
    </DialogCard>
  );
}

const styles = StyleSheet.create({ fields: { gap: 12, paddingBottom: 8 } });
