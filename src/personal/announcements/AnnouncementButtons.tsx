import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';

interface Props {
  /** The user's word is asked for, not only a look. */
  asksForWord: boolean;
  disabled?: boolean;
  onConfirm: () => void;
  /** Without it there is no way around the answer. */
  onCancel?: () => void;
}

export function AnnouncementButtons({ asksForWord, disabled, onConfirm, onCancel }: Props) {
  const { iReadAndConfirmed, ok, cancel } = useLanguage();
  return (
    <ButtonBar>
      <View style={styles.column}>
        <BarButton
          text={asksForWord ? iReadAndConfirmed : ok}
          disabled={disabled}
          onPress={onConfirm}
        />
        {onCancel && (
          <BarButton look="outlined" text={cancel} disabled={disabled} onPress={onCancel} />
        )}
      </View>
    </ButtonBar>
  );
}

const styles = StyleSheet.create({ column: { flex: 1, gap: 10 } });
