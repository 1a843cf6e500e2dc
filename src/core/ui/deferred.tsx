import { Component, lazy, useReducer, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '../language';
import { fontFamily, StyleVariables } from './sizes';
import { Text } from './Text';
import { useThemeColors } from './theme';
import { Touchable } from './Touchable';

function Failed({ retry }: { retry: () => void }) {
  const language = useLanguage();
  const colors = useThemeColors();
  return (
    <View style={[styles.failed, { backgroundColor: colors.backgroundColor }]}>
      <Text style={[styles.text, { color: colors.primaryTextColor }]}>
        {language.unexpectedError}
      </Text>
      <Touchable style={styles.button} onPress={retry}>
        <Text style={[styles.retry, { color: colors.primaryTextColor }]}>{language.retry}</Text>
      </Touchable>
    </View>
  );
}

/** A screen that breaks, or whose code can't be fetched, leaves the rest of the app alone. */
class Boundary extends Component<{ retry: () => void; children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });

  private retry = () => {
    this.props.retry();
    this.setState({ failed: false });
  };

  override render() {
    return this.state.failed ? <Failed retry={this.retry} /> : this.props.children;
  }
}

/** A component whose code is fetched when it is first drawn, and again when that failed. */
export function deferred<P extends object>(
  load: () => Promise<{ default: ComponentType<P> }>,
): ComponentType<P> {
  let Part = lazy(load) as unknown as ComponentType<P>;
  return function Deferred(props: P) {
    const [, drawAgain] = useReducer((times: number) => times + 1, 0);
    const retry = () => {
      Part = lazy(load) as unknown as ComponentType<P>;
      drawAgain();
    };
    return (
      <Boundary retry={retry}>
        <Part {...props} />
      </Boundary>
    );
  };
}

const styles = StyleSheet.create({
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 16 },
  text: { textAlign: 'center', fontSize: StyleVariables.modalTextSize },
  button: { padding: 12 },
  retry: { fontFamily: fontFamily.bold, fontSize: StyleVariables.buttonText },
});
