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

test.each([
  ['IMG_1', 'image/jpeg', 'IMG_1-7.jpg'],
  ['Rapor v1.2', 'application/pdf', 'Rapor v1.2-7.pdf'],
  ['plan.pdf', 'text/plain', 'plan-7.pdf'],
  ['data', 'application/x-unknown', 'data-7'],
])('%s of the type %s is stored with an ending', (name, type, stored) =>
  expect(storedName(name, 7, type)).toBe(stored),
);
