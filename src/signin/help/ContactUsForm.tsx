import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { useLanguage } from '@/core/language';
import {
  closeDialog,
  dialog,
  DialogButton,
  DialogCard,
  DialogHeader,
  DialogRequest,
  DialogText,
  setModalData,
  useHeldDialog,
  type DataOf,
} from '@/core/modal';
import { store, useAppSelector } from '@/core/store';
import { useReCaptcha } from '../panels/useReCaptcha';
import { emptyForm, isUntouched } from './contactForm';
import { ContactFields } from './ContactFields';
import { sendHelpMail } from './sendHelpMail';
import { useReturnedSiteKey } from './siteKey';

interface FormState {
  /** Nothing has been entered that would be lost. */
  isClosable: boolean;
  /** The user is asked whether to leave. */
  areYouSureModalVisible: boolean;
  /** The question or a result shows in place of the form. */
  smallModalIsActive: boolean;
}

declare module '@/core/modal/kinds' {
  interface ModalData {
    contactUsForm: FormState & { setIsContactUsModalOpen: (isOpen: boolean) => void };
  }
}

/** A form that holds text asks first; one that is empty, or shows its result, closes. */
function leaveForm(data: DataOf<'contactUsForm'>): void {
  const showsResult = data.smallModalIsActive && !data.areYouSureModalVisible;
  if (data.isClosable || showsResult) {
    data.setIsContactUsModalOpen(false);
    closeDialog();
  } else {
    const asks = { areYouSureModalVisible: true, smallModalIsActive: true };
    store.dispatch(setModalData<'contactUsForm'>({ ...data, ...asks }));
  }
}

const thanksDuration = 5000;

export const ContactUsForm = dialog(Form, { locked: true, onDismiss: leaveForm });

function Form({ data }: { data: DataOf<'contactUsForm'> }) {
  const texts = useLanguage();
  const companyIsKnown = useAppSelector((state) => Boolean(state.totalInfo.companyCode));
  const [form, setForm] = useState(emptyForm);
  const [progress, setProgress] = useState<'writing' | 'sending' | 'sent' | 'failed'>('writing');
  useReCaptcha(!companyIsKnown);
  useReturnedSiteKey();

  const untouched = isUntouched(form);
  const close = useHeldDialog(!untouched && progress !== 'sent');
  const closeByItself = useEffectEvent(close);

  /** `leaveForm` reads these, to know what a tap beside the form may do. */
  const request = useContext(DialogRequest);
  const changeData = (changes: Partial<FormState>): void =>
    void store.dispatch(setModalData<'contactUsForm'>({ ...data, ...changes }, request));
  const tellState = useEffectEvent(changeData);
  // What could not be sent is still there to lose.
  const showsResult = progress === 'sent';
  useEffect(
    () => tellState({ isClosable: untouched, smallModalIsActive: showsResult }),
    [untouched, showsResult],
  );

  // However it closes: the way to the help is free again.
  const { setIsContactUsModalOpen } = data;
  useEffect(() => () => setIsContactUsModalOpen(false), [setIsContactUsModalOpen]);
  useEffect(() => {
    if (progress !== 'sent') return;
    const timer = setTimeout(() => closeByItself(), thanksDuration);
    return () => clearTimeout(timer);
  }, [progress]);

  const handlePressSend = async () => {
    setProgress('sending');
    const isSent = await sendHelpMail(form, companyIsKnown);
    setProgress(isSent ? 'sent' : 'failed');
  };

  if (data.areYouSureModalVisible)
    return (
      <DialogCard
        buttons={
          <>
            <DialogButton label={texts.yes} onPress={close} />
            <DialogButton
              look="outlined"
              label={texts.backToForm}
              onPress={() =>
                changeData({ areYouSureModalVisible: false, smallModalIsActive: false })
              }
            />
          </>
        }
      >
        <DialogHeader>{texts.warning}</DialogHeader>
        <DialogText>{texts.areYouSureModalText}</DialogText>
      </DialogCard>
    );
  if (progress === 'failed')
    return (
      <DialogCard
        buttons={<DialogButton label={texts.ok} onPress={() => setProgress('writing')} />}
      >
        <DialogHeader>{texts.error}</DialogHeader>
        <DialogText>{texts.errorContactUsSendMail}</DialogText>
      </DialogCard>
    );
  if (progress === 'sent')
    return (
      <DialogCard buttons={null}>
        <DialogHeader>{texts.contactUsSuccessModalTitle}</DialogHeader>
        <DialogText>{texts.contactUsFormSuccessResponse}</DialogText>
      </DialogCard>
    );
  return (
    <ContactFields
      form={form}
      companyIsKnown={companyIsKnown}
      isSending={progress === 'sending'}
      onChange={(changes) => setForm({ ...form, ...changes })}
      onSend={() => void handlePressSend()}
    />
  );
}
