import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { loadFonts } from './platform/fonts';
import { AppRoot } from './core/AppRoot';
import { registerFeatures } from './core/feature';
import { NavigationService } from './core/navigation';
import { restored, store } from './core/store';
import { feature as activity } from './activity';
import { feature as home } from './home';
import { feature as personal } from './personal';
import { feature as players } from './players';
import { feature as signin } from './signin';

registerFeatures([signin, home, activity, personal, players]);

// Development and the browser flows look inside.
if (__DEV__ || process.env.EXPO_PUBLIC_TEST_HOOKS) {
  Object.assign(globalThis, { app: { store, NavigationService } });
}

void loadFonts().catch(() => undefined);

/** Nothing is drawn before the stored state, its theme and its language are back. */
function App() {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void restored.finally(() => setReady(true));
  }, []);
  return ready ? (
    <Provider store={store}>
      <AppRoot />
    </Provider>
  ) : null;
}

registerRootComponent(App);
