/*
 * Lists the rules for a password in a notice that can be closed with its button.
 */
import { ScrollView } from 'react-native';
import { useLanguage } from '@/core/language';
import { DialogText, type DataOf } from '@/core/modal';
import { useWindow } from '@/core/ui';
import { Notice } from './Notice';

declare module '@/core/modal/kinds' {
  interface ModalData {
    passwordCriteria: { criterias: string[] };
  }
}

export default function PasswordCriteriaModal({ data }: { data: DataOf<'passwordCriteria'> }) {
  const texts = useLanguage();
  // The list takes at most two thirds of the window's height, 600 of 900. A longer one scrolls
  // inside the card, so that it can't push the button off the screen.
  const { height } = useWindow();
  return (
    <Notice header={texts.passwordCriteria} button={texts.ok}>
      <ScrollView style={{ maxHeight: (height * 2) / 3 }} nestedScrollEnabled>
        {data.criterias.map((criterion, index) => (
          <DialogText key={index} style={{ marginVertical: 6 }}>
            {criterion}
          </DialogText>
        ))}
      </ScrollView>
    </Notice>
  );
}
