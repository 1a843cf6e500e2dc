import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '../language';
import { fontFamily, StyleVariables } from './sizes';
import { Text } from './Text';
import { useThemeColors } from './theme';
import { Touchable } from './Touchable';

interface Props {
  /** What has to happen before another try can succeed. */
  onRetry?: () => void;
  /** What is shown: other data may not break it. */
  data?: unknown;
  onFail?: () => void;
  children: ReactNode;
}

/** A part that breaks, or whose code can't be fetched, leaves the rest of the app alone. */
export class PartBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });

  override componentDidUpdate({ data }: Props) {
    if (this.state.failed && data !== this.props.data) this.setState({ failed: false });
  }

  override componentDidCatch() {
    this.props.onFail?.();
  }

  private retry = () => {
    this.props.onRetry?.();
    this.setState({ failed: false });
  };

  override render() {
    return this.state.failed ? <Failed retry={this.retry} /> : this.props.children;
  }
}

function Failed({ retry }: { retry: () => void }) {
  const language = useLanguage();
  const colors = useThemeColors();
  const color = colors.primaryTextColor;
  return (
    <View style={[styles.failed, { backgroundColor: colors.backgroundColor }]}>
      <Text style={[styles.text, { color }]}>{language.unexpectedError}</Text>
      <Touchable style={styles.button} onPress={retry}>
        <Text style={[styles.retry, { color }]}>{language.retry}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 16 },
  text: { textAlign: 'center', fontSize: StyleVariables.modalTextSize },
  button: { padding: 12 },
  retry: { fontFamily: fontFamily.bold, fontSize: StyleVariables.buttonText },
});
