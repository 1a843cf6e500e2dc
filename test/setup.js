/* global jest */
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};
globalThis.matchMedia ??= () => ({
  matches: false,
  addListener() {},
  removeListener() {},
  addEventListener() {},
  removeEventListener() {},
});

// Screens are opened with functions that they call back. The library warns of these because a stored
// navigation state would lose them; the app stores none.
jest.mock('../node_modules/@react-navigation/core/lib/module/checkSerializable.js', () => ({
  checkSerializable: () => ({ serializable: true }),
}));
