import { createElement, type ComponentType } from 'react';
import { Part, useScreen } from '../feature';
import { Loading } from '../ui/Loading';
import { createOuterStack } from './outerStack';
import { authRoutes, type AuthRoute } from './routes';
import { screenLayout } from './screenLayout';

const Root = createOuterStack();
const Auth = createOuterStack();

/** Drawn before the features are there, and again when they are. */
const waitingScreen = (name: AuthRoute) =>
  function WaitingScreen() {
    const screen = useScreen(name);
    return screen ? createElement(screen) : <Loading />;
  };
const authScreens: Record<AuthRoute, ComponentType> = {
  Login: waitingScreen('Login'),
  BrowseWebView: waitingScreen('BrowseWebView'),
};

const SignedIn = () => <Part name="SignedInScreens" />;

function AuthStack() {
  return (
    <Auth.Navigator screenLayout={screenLayout}>
      {authRoutes.map((name) => (
        <Auth.Screen key={name} name={name} component={authScreens[name]} />
      ))}
    </Auth.Navigator>
  );
}

export function AppStack() {
  return (
    <Root.Navigator screenLayout={screenLayout}>
      <Root.Screen name="Auth" component={AuthStack} />
      <Root.Screen name="App" component={SignedIn} />
    </Root.Navigator>
  );
}
