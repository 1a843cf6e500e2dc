import { useLanguage } from '@/core/language';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';

interface Props {
  does: 'complete' | 'takeBack';
  onPress: () => void;
}

/** Stands below a tab of a task that its user completes. */
export function CompletionButton({ does, onPress }: Props) {
  const language = useLanguage();
  return (
    <ButtonBar>
      <BarButton
        look={does === 'complete' ? 'green' : 'outlined'}
        text={language[does]}
        onPress={onPress}
      />
    </ButtonBar>
  );
}
