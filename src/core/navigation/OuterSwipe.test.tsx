import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { OuterSwipe } from './OuterSwipe';

const Outer = createNativeStackNavigator();
const Inner = createNativeStackNavigator();
const Empty = () => null;

function App() {
  return (
    <Inner.Navigator
      screenLayout={({ options, children }) => (
        <>
          <OuterSwipe isAllowed={options.gestureEnabled !== false} />
          {children}
        </>
      )}
    >
      <Inner.Screen name="Plain" component={Empty} />
      <Inner.Screen name="Exam" component={Empty} options={{ gestureEnabled: false }} />
    </Inner.Navigator>
  );
}

test('a stack above another is swiped away only with its first screen, if that allows it', () => {
  const ref = createNavigationContainerRef<ParamListBase>();
  const allowed = new Map<string, boolean | undefined>();
  render(
    <NavigationContainer ref={ref}>
      <Outer.Navigator
        screenLayout={({ route, options, children }) => {
          allowed.set(route.key, options.gestureEnabled);
          return children;
        }}
      >
        <Outer.Screen name="App" component={App} />
      </Outer.Navigator>
    </NavigationContainer>,
  );
  const go = (action: ReturnType<typeof StackActions.push | typeof StackActions.pop>) =>
    act(() => ref.dispatch(action));
  const isAllowed = () => allowed.get(ref.getRootState()!.routes.at(-1)!.key);

  go(StackActions.push('App', { screen: 'Plain' }));
  expect(isAllowed()).toBe(true);
  go(StackActions.push('Exam'));
  expect(isAllowed()).toBe(false);
  go(StackActions.pop());
  expect(isAllowed()).toBe(true);
  go(StackActions.push('App', { screen: 'Exam' }));
  expect(isAllowed()).toBe(false);
});
