import {
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type StackNavigationState,
} from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

type Props = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  StackNavigationState<ParamListBase>,
  object,
  EventMapBase,
  unknown
>;

/** Every start draws it: it does without the headers and transitions of the usual stack. */
function OuterStack(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  return render(
    <View style={styles.fill}>
      {state.routes.map(({ key }, index) => (
        <View
          key={key}
          aria-hidden={index !== state.index}
          style={[StyleSheet.absoluteFill, index !== state.index && styles.covered]}
        >
          {descriptors[key]?.render()}
        </View>
      ))}
    </View>,
  );
}

export const createOuterStack = createNavigatorFactory(OuterStack);

const styles = StyleSheet.create({ fill: { flex: 1 }, covered: { display: 'none' } });
