const selectors = require('jsdom/lib/jsdom/living/helpers/selectors');

// Looking up roles asks for the style of every element, for which jsdom matches all rules. Most of
// the app's rules name a single class, which the element can answer by itself, many times faster.
// jsdom takes this function along when it loads.
const { matchesDontThrow } = selectors;
selectors.matchesDontThrow = (element, selector) =>
  /^\.[\w-]+$/.test(selector)
    ? element.classList.contains(selector.slice(1))
    : matchesDontThrow(element, selector);

const { TestEnvironment } = require('jest-environment-jsdom');

// jsdom lacks the web platform's newer globals; Node has the same ones.
const shared = [
  'fetch',
  'Request',
  'Response',
  'Headers',
  'ReadableStream',
  'TransformStream',
  'WritableStream',
  'TextEncoder',
  'TextDecoder',
  'structuredClone',
  'Uint8Array',
  'ArrayBuffer',
];

module.exports = class extends TestEnvironment {
  async setup() {
    await super.setup();
    for (const name of shared) this.global[name] = globalThis[name];
    Object.defineProperty(this.global, 'crypto', { value: globalThis.crypto, configurable: true });
  }
};
