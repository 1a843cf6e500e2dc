import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '../language';
import { FailureView } from './FailureView';
import { useThemeColors } from '../theme';

interface Props {
  /** What has to happen before another try can succeed. */
  onRetry?: () => void;
  /** What is shown: other data may not break it. */
  data?: unknown;
  onFail?: () => void;
  /** Stands among others, and takes only the room that it needs. */
  small?: boolean;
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
    return this.state.failed ? (
      <Failed retry={this.retry} small={this.props.small} />
    ) : (
      this.props.children
    );
  }
}

function Failed({ retry, small }: { retry: () => void; small?: boolean }) {
  const { unexpectedError } = useLanguage();
  const { backgroundColor } = useThemeColors();
  return (
    <View style={[!small && styles.failed, { backgroundColor }]}>
      <FailureView text={unexpectedError} retry={retry} small={small} />
    </View>
  );
}

const styles = StyleSheet.create({ failed: { flex: 1 } });
