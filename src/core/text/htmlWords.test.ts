import { htmlWords } from './htmlWords';

test.each([
  [undefined, ''],
  ['Safety &amp; quality<br/>for all<BR>of us', 'Safety & quality\nfor all\nof us'],
  ['<h1>Welcome</h1><p>1 &lt; 2</p>', 'Welcome\n1 < 2'],
])('%j says %j', (html, words) => expect(htmlWords(html)).toBe(words));
