import { initialState, rootReducer, type RootState } from './reducer';
import type { Action } from './slice';

function deepFreeze<T>(value: T): T {
  if (typeof value === 'object' && value !== null && !Object.isFrozen(value)) {
    Object.freeze(value);
    Object.values(value).forEach(deepFreeze);
  }
  return value;
}

/** Every state is frozen before the next action: a reducer that changes one throws. */
export const after = (actions: Action[], from: RootState = initialState): RootState =>
  actions.reduce((state, action) => rootReducer(deepFreeze(state), deepFreeze(action)), from);
