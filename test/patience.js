/* global expect */
// A busy machine compiles what a screen loads late; only tests of screens need the library.
if (expect.getState().testPath?.endsWith('.tsx')) {
  require('@testing-library/dom').configure({ asyncUtilTimeout: 15_000 });
}
