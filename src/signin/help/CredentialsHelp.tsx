import type { TextStyle } from 'react-native';
import { useLanguage } from '@/core/language';
import { hide } from '@/core/modal';
import { sendsNewPasswords, sendsOneTimePasswords } from '@/core/session/companySwitches';
import { useSwitch } from '@/core/session/useSwitch';
import { store } from '@/core/store';
import { setHelpModalRedirectPage } from '@/core/store/modal';
import { Colors, fontFamily, Text } from '@/core/ui';
import type { LoginStatus } from '../panels/status';

function redirect(status: LoginStatus): void {
  store.dispatch(hide());
  store.dispatch(setHelpModalRedirectPage(status));
}

interface Props {
  companyIsKnown: boolean;
  style: TextStyle;
}

/** How to learn one's user name and password, with the ways that the company offers. */
export function CredentialsHelp({ companyIsKnown, style }: Props) {
  const texts = useLanguage();
  const hasOneTimePassword = useSwitch(sendsOneTimePasswords);
  const hasNewPassword = useSwitch(sendsNewPasswords);
  if (!companyIsKnown) return <Text style={style}>{texts.helpModalUserCredentialsInfo}</Text>;
  const { part1, part1n, part2, part3, part3n, part4, part5 } =
    texts.helpModalUserCredentialsWithCompanyCode;
  return (
    <Text style={style}>
      {part1}
      {hasNewPassword && (
        <>
          {part1n} <Link text={part2} status="newPassword" /> {part3}
        </>
      )}
      {hasOneTimePassword && (
        <>
          {part3n} <Link text={part4} status="oneTimePass" /> {part5}
        </>
      )}
    </Text>
  );
}

function Link({ text, status }: { text: string; status: LoginStatus }) {
  return (
    <Text accessibilityRole="link" style={linkStyle} onPress={() => redirect(status)}>
      {text}
    </Text>
  );
}

const linkStyle = {
  color: Colors.improvementTagColor,
  fontFamily: fontFamily.bold,
  textDecorationLine: 'underline',
} as const;
