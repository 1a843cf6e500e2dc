import { useLanguage } from '@/core/language';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';

interface Props {
  onPress: () => void;
  /** "Enroll" when left out. */
  label?: string;
}

/** Stands below the list of a tab. */
export function RegisterButton({ onPress, label }: Props) {
  const { register } = useLanguage();
  return (
    <ButtonBar>
      <BarButton text={label ?? register} onPress={onPress} />
    </ButtonBar>
  );
}
