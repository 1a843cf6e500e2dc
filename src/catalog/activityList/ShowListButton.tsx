import { useLanguage } from '@/core/language';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';

interface Props {
  /** How many the list will have. */
  count?: number;
  disabled: boolean;
  onPress: () => void;
}

/** Leads back to the list, once something is chosen. */
export function ShowListButton({ count, disabled, onPress }: Props) {
  const { showList } = useLanguage();
  const label = count === undefined ? showList : `${showList} (${count})`;
  return (
    <ButtonBar>
      <BarButton text={label} disabled={disabled} onPress={onPress} />
    </ButtonBar>
  );
}
