import { Platform } from 'react-native';
import { hidesCaret } from './caretWorkaround';

test.each([
  ['android', 'Redmi', 29, true],
  ['android', 'Redmi', 28, false],
  ['android', 'google', 34, false],
  ['ios', 'Redmi', 29, false],
])('on %s, a phone of %s with version %s', (os, Brand, version, isHidden) => {
  const phone = { OS: os, Version: version, constants: { Brand } };
  for (const [name, value] of Object.entries(phone))
    Object.defineProperty(Platform, name, { value, configurable: true });
  expect(hidesCaret()).toBe(isHidden);
});
