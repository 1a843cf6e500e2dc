import type { TextProps, TextStyle } from 'react-native';
import { useLanguage } from '@/core/language';
import { hide } from '@/core/modal';
import { sendsNewPasswords, sendsOneTimePasswords } from '@/core/rules/companySwitches';
import { useSwitch } from '@/core/rules/useSwitch';
import { store } from '@/core/store';
import { setHelpModalRedirectPage } from '@/core/store/modal';
import { Colors, fontFamily, Text } from '@/core/ui';
import { PartedText } from '@/core/ui/PartedText';
import type { LoginStatus } from '../panels/loginStatus';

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
        <PartedText text={{ part1: part1n, part2, part3 }} emphasis={linkTo('newPassword')} />
      )}
      {hasOneTimePassword && (
        <PartedText
          text={{ part1: part3n, part2: part4, part3: part5 }}
          emphasis={linkTo('oneTimePass')}
        />
      )}
    </Text>
  );
}

const linkStyle = {
  color: Colors.improvementTagColor,
  fontFamily: fontFamily.bold,
  textDecorationLine: 'underline',
} as const;

const linkTo = (status: LoginStatus): TextProps => ({
  accessibilityRole: 'link',
  style: linkStyle,
  onPress: () => redirect(status),
});
