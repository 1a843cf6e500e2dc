import { htmlWords, serverText } from './htmlWords';

test.each([
  [undefined, ''],
  ['Safety &amp; quality<br/>for all<BR>of us', 'Safety & quality\nfor all\nof us'],
  ['<h1>Welcome</h1><p>1 &lt; 2</p>', 'Welcome\n1 < 2'],
  ['Bring<ul class="a">\n<li>boots</li>\n<li>gloves</li></ul>', 'Bring\nboots\ngloves'],
])('%j says %j', (html, words) => expect(htmlWords(html)).toBe(words));

test.each([
  ['Ali Veli has <b>refused</b>', 'Ali Veli has refused'],
  [
    '<p class="a">Kat&#305;l&inodot;m dolu.</p><p>Sonra<br />deneyin.</p>',
    'Katılım dolu.\nSonra\ndeneyin.',
  ],
  ['Write to <ali@acme.test>, 1 < 2 &amp; 3', 'Write to <ali@acme.test>, 1 < 2 & 3'],
  ['Full<script>alert("<b>")</script><!-- x --><img src=x onerror=alert(1)>.', 'Full.'],
  // Drawn as text, it stays text.
  ['&lt;script&gt; is not allowed', '<script> is not allowed'],
  ['\n<!DOCTYPE html><html><body><h1>Service Unavailable</h1></body></html>', undefined],
  ['<head><title>Document Moved</title></head>', undefined],
  ['<?xml version="1.0"?><Error><Code>Busy</Code></Error>', undefined],
  ['<string xmlns="http://schemas.test/">x</string>', undefined],
  ['<p>&nbsp;</p>', undefined],
  [{ Message: 'x' }, undefined],
])('a server that sends %j says %j', (reply, words) => expect(serverText(reply)).toBe(words));

test('long texts with nothing closed are read at once', () => {
  const start = performance.now();
  for (const piece of ['<script ', '<!--', '<b ', '<']) serverText(piece.repeat(50_000));
  expect(performance.now() - start).toBeLessThan(500);
});
