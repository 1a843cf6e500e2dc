import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { AppRoot } from './core/AppRoot';
import { registerFeatures, setFeatureSource } from './core/feature';
import { handleDefaultAppLanguageWhenLogout } from './core/language/choose';
import { NavigationService } from './core/navigation';
import { restored, store } from './core/store';
import { afterDrawing } from './platform/drawing';
import { loadFonts } from './platform/fonts';
import Login from './signin/Login';

registerFeatures([{ screens: { Login } }]);
setFeatureSource(async () => {
  // Nobody waits for the features while the first page is still being drawn.
  if (!store.getState().loginInfo.data) await afterDrawing();
  await import('./features');
});

// Development and the browser flows look inside.
if (__DEV__ || process.env.EXPO_PUBLIC_TEST_HOOKS) {
  Object.assign(globalThis, { app: { store, NavigationService } });
}

void loadFonts().catch(() => undefined);

async function getReady(): Promise<void> {
  await restored;
  if (!store.getState().loginInfo.data) handleDefaultAppLanguageWhenLogout();
}
const ready = getReady();

/** Nothing is drawn before the stored state, its theme and its language are back. */
function App() {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    void ready.finally(() => setReady(true));
  }, []);
  return isReady ? (
    <Provider store={store}>
      <AppRoot />
    </Provider>
  ) : null;
}

registerRootComponent(App);
