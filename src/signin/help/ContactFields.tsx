import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { DialogCard, DialogHeader } from '@/core/modal';
import { Colors, fontFamily, StyleVariables, Text, useWindow } from '@/core/ui';
import { Field } from '@/core/ui/form/Field';
import { FormButton } from '@/core/ui/form/FormButton';
import { MultilineField } from '@/core/ui/form/MultilineField';
import { useKeyboardHeight } from '@/platform/keyboard';
import { Consent } from './Consent';
import { canBeSent, hasWrongMail, longestMessage, type ContactForm } from './contactForm';

interface Props {
  form: ContactForm;
  companyIsKnown: boolean;
  isSending: boolean;
  onChange: (changes: Partial<ContactForm>) => void;
  onSend: () => void;
}

export function ContactFields({ form, companyIsKnown, isSending, onChange, onSend }: Props) {
  const texts = useLanguage();
  const { column, height } = useWindow();
  // Beside the consent no line of the message would be seen.
  const isLowScreen = height < column * 1.9;
  const wrongMail = hasWrongMail(form);
  // Nobody agrees to what has scrolled out of sight; only the fields need the room more.
  const isCramped = useKeyboardHeight() > 0 || isLowScreen;
  const consent = (
    <Consent given={form.aggrement} onChange={(aggrement) => onChange({ aggrement })} />
  );
  return (
    <DialogCard
      style={{ height: height * (companyIsKnown ? 0.74 : 0.8), ...styles.card }}
      buttons={
        <>
          {!isCramped && consent}
          {isSending ? (
            <ActivityIndicator color="black" style={styles.sending} />
          ) : (
            <FormButton
              label={texts.send}
              disabled={!canBeSent(form, companyIsKnown)}
              onPress={onSend}
            />
          )}
        </>
      }
    >
      <DialogHeader>{texts.contactUsModalTitle}</DialogHeader>
      <View style={styles.fields}>
        <Field
          placeholder={texts.fullName}
          value={form.fullName}
          onChangeText={(fullName) => onChange({ fullName })}
          maxLength={100}
          autoCapitalize="words"
          autoComplete="name"
        />
        <Field
          placeholder={texts.yourCompanyMail}
          value={form.mail}
          onChangeText={(mail) => onChange({ mail })}
          maxLength={100}
          keyboardType="email-address"
          autoComplete="email"
          wrong={wrongMail}
        />
        {wrongMail && (
          <Text style={styles.error} accessibilityRole="alert">
            {texts.mailFormatError}
          </Text>
        )}
        {!companyIsKnown && (
          <Field
            placeholder={texts.yourCompanyName}
            value={form.companyName}
            onChangeText={(companyName) => onChange({ companyName })}
            maxLength={100}
            autoCapitalize="words"
            autoComplete="organization"
          />
        )}
        <MultilineField
          placeholder={texts.yourMessage}
          longest={longestMessage}
          value={form.message}
          onChangeText={(message) => onChange({ message })}
        />
        {isCramped && consent}
      </View>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  card: { justifyContent: 'space-between' },
  fields: { gap: 12 },
  error: {
    marginTop: -6,
    color: Colors.wrongBorderColor,
    fontFamily: fontFamily.regular,
    fontSize: StyleVariables.cardSmallText,
  },
  sending: { height: StyleVariables.button15 },
});
