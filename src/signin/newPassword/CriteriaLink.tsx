import { useEffect, useState } from 'react';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { useThemeColors } from '@/core/ui';
import { FormLink } from '@/core/ui/form/FormLink';
import { getPasswordCriteria } from '@/net/system';

/** The customer's rules for passwords, once they are known. */
export function useCriteria(): string[] | undefined {
  const [criterias, setCriterias] = useState<string[]>();
  useEffect(() => {
    getPasswordCriteria().then(
      ({ PasswordRequirements }) => setCriterias(PasswordRequirements),
      () => undefined,
    );
  }, []);
  return criterias;
}

interface Props {
  label: string;
  criterias?: string[];
  backDropOpacity?: number;
}

export function CriteriaLink({ label, criterias, backDropOpacity }: Props) {
  const { primaryTextColor } = useThemeColors();
  return (
    <FormLink
      label={label}
      color={primaryTextColor}
      disabled={!criterias}
      onPress={() =>
        criterias && store.dispatch(show(modals.passwordCriteria, { criterias, backDropOpacity }))
      }
    />
  );
}
