import { useLanguage } from '@/core/language';
import type { ChangeStatus, LoginStatus } from './status';
import { PanelButton } from './parts/PanelButton';
import { PanelCard } from './parts/PanelCard';
import { PanelFrame } from './parts/PanelFrame';

const headings = {
  saml: 'samlText1',
  twoFactor: 'validationCode',
  oneTimePass: 'ssoHeader',
  oneTimeVal: 'ssoHeader',
  newPassword: 'createNewPassword',
} as const satisfies Partial<Record<LoginStatus, string>>;

export interface ComingPanelProps {
  status: keyof typeof headings;
  changeStatus: ChangeStatus;
}

/** Stands where a way to sign in has no panel yet. */
export function ComingPanel({ status, changeStatus }: ComingPanelProps) {
  const texts = useLanguage();
  return (
    <PanelFrame>
      <PanelCard title={texts[headings[status]]}>
        <PanelButton label={texts.return} onPress={() => changeStatus('normal')} />
      </PanelCard>
    </PanelFrame>
  );
}
