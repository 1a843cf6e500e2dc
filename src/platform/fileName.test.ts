import { storedName } from './fileName';

test.each([
  ['Site Map.webp', 'Site Map-7.webp'],
  ['../../x.html', 'x-7.html'],
  ['..\\..\\x.html', 'x-7.html'],
  ['..', '..-7'],
  ['', '-7'],
  ['folder/', '-7'],
  ['a\u0000b:"c.tar.gz', 'a_b__c.tar-7.gz'],
  ['çalışma.pdf', 'çalışma-7.pdf'],
  [`${'😀'.repeat(200)}.pdf`, `${'😀'.repeat(60)}-7.pdf`],
])('%s is stored as a single name', (name, stored) => expect(storedName(name, 7)).toBe(stored));
