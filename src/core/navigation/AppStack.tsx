import { useIsFocused, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { screens } from '../feature';
import AppScreens from './AppScreens';
import { holdLogin, placeLogin } from './loginPlace';
import { createOuterStack } from './outerStack';
import { screenLayout } from './screenLayout';

const Root = createOuterStack();
const Auth = createOuterStack();

/** The login screen itself is drawn by the root. */
function LoginRoute() {
  const { params } = useRoute();
  const isFocused = useIsFocused();
  useLayoutEffect(() => placeLogin(isFocused, params), [isFocused, params]);
  useLayoutEffect(() => holdLogin(), []);
  return null;
}

function AuthStack() {
  return (
    <Auth.Navigator screenLayout={screenLayout}>
      <Auth.Screen name="Login" component={LoginRoute} />
      <Auth.Screen name="BrowseWebView" component={screens.BrowseWebView} />
    </Auth.Navigator>
  );
}

export function AppStack() {
  return (
    <Root.Navigator screenLayout={screenLayout}>
      <Root.Screen name="Auth" component={AuthStack} />
      <Root.Screen name="App" component={AppScreens} />
    </Root.Navigator>
  );
}
