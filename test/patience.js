/* global expect */
const { readFileSync } = require('node:fs');

// A busy machine takes its time for what a screen loads late, or a server answers. The library is
// loaded only for tests that use it, most of them through what draws screens.
const { testPath } = expect.getState();
if (testPath.endsWith('.tsx') || readFileSync(testPath, 'utf8').includes("'@testing-library/"))
  require('@testing-library/dom').configure({ asyncUtilTimeout: 15_000 });
