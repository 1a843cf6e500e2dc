import { applyMiddleware, legacy_createStore as createStore, type UnknownAction } from 'redux';
import { useSelector } from 'react-redux';
import { setLanguage } from '../language';
import { setTheme } from '../theme';
import { leaveBehind } from './leaveBehind';
import { persist, readState, type Persistence } from './persistence';
import { initialState, persistedSlices, rootReducer, type RootState } from './reducer';
import { keepStoredState } from './stored';

export type { RootState } from './reducer';

const RESTORED = 'RESTORED';
export const restoreState = (state: Partial<RootState>) => ({ type: RESTORED, state }) as const;

let tellOfAction = (_action: UnknownAction): void => {};
/** Runs after each action has changed the state. */
export const onAction = (listener: typeof tellOfAction) => {
  tellOfAction = listener;
};

export const store = createStore(
  (state: RootState | undefined, action: UnknownAction) =>
    action.type === RESTORED && state
      ? { ...state, ...(action.state as Partial<RootState>) }
      : rootReducer(state, action),
  applyMiddleware(() => (next) => (action) => {
    const result = next(action);
    tellOfAction(action as UnknownAction);
    return result;
  }),
);

export const useAppSelector = useSelector.withTypes<RootState>();

/** What keeps the state; there once it has been restored. */
export let persistence: Persistence = { flush: async () => undefined, letGo: () => undefined };

/**
 * Brings back the stored state, then its theme and language. Nothing is drawn before it ends.
 * Answers with the slices that could be read.
 */
export const restored: Promise<Partial<RootState>> = readState(initialState, persistedSlices).then(
  (stored) => {
    const state = leaveBehind(stored);
    store.dispatch(restoreState(state));
    persistence = persist(
      { ...store, getState: keepStoredState(store.getState) },
      persistedSlices,
      initialState,
    );
    const { theme, language } = store.getState().settings;
    setTheme(theme);
    setLanguage(language);
    return state;
  },
);
