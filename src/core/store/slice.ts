export interface Action {
  type: string;
}

type Changes<S, A extends Action> = {
  [T in A['type']]: (state: S, action: Extract<A, { type: T }>) => S;
};

interface SliceReducer<S, A extends Action> {
  (state: S | undefined, action: Action): S;
  /** Never there: it hands on the type. */
  actions?: A;
}

/** A reducer from a table of pure changes; every other action leaves the very same state. */
export function sliceReducer<S, A extends Action>(
  initial: S,
  changes: Changes<S, A>,
): SliceReducer<S, A> {
  return (state = initial, action) =>
    Object.hasOwn(changes, action.type)
      ? changes[action.type as A['type']](state, action as never)
      : state;
}

/** The map without that entry; the same map when it has none. */
export function without<T>(map: Record<string, T>, key: number | string): Record<string, T> {
  if (!Object.hasOwn(map, key)) return map;
  const { [key]: _removed, ...rest } = map;
  return rest;
}
