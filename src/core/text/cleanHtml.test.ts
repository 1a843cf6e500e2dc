import { cleanHtml } from './cleanHtml';

test.each([
  // What editors of the portal write stays.
  '<h2 style="color:rgb(0, 0, 0);text-align:center">Güvenlik &amp; Sağlık</h2>',
  '<table border="1" width="400"><tr><td colspan="2" bgcolor="#eee">1 &lt; 2</td></tr></table>',
  '<a href="https://acme.test/?a=1&amp;b=2">1</a><a href="/main/activity/5">2</a>',
  '<img src="data:image/png;base64,AAAA" alt="" /><img src="pictures/1.png" width="20" />',
  '<font color="red" size="4">a</font><ol start="3"><li>b</li></ol>',
])('keeps %s', (html) => expect(cleanHtml(html)).toBe(html));

test.each([
  ['a<script>alert(1)</script>b', 'ab'],
  ['a<SCRIPT SRC=//evil.test/x.js></SCRIPT >b', 'ab'],
  ['<scr<script></script>ipt>alert(1)</script>', '&lt;script&gt;alert(1)'],
  ['<img src=x onerror="alert(1)">', '<img src="x" />'],
  ['<p onclick=alert(1) onmouseover=alert(1)>a</p>', '<p>a</p>'],
  ['<a href="javascript:alert(1)">a</a>', '<a>a</a>'],
  ['<a href=" jAvA&#x09;script&colon;alert(1)">a</a>', '<a>a</a>'],
  ['<a href="data:text/html,x">a</a><a href="intent:x">b</a>', '<a>a</a><a>b</a>'],
  ['<svg onload=alert(1)><a xlink:href="javascript:alert(1)">a</a></svg>', ''],
  ['<math><mtext><style><img src=x onerror=alert(1)></style></mtext></math>', ''],
  ['<noscript><p title="</noscript><img src=x onerror=alert(1)>">', ''],
  ['<form action="https://evil.test"><input name="password">a</form>', 'a'],
  ['<style>body{display:none}</style><link rel=stylesheet href=//evil.test>a', 'a'],
  ['<meta http-equiv="refresh" content="0;url=//evil.test"><base href="//evil.test">a', 'a'],
  ['<object data="x.swf"></object><embed src="x.swf">a', 'a'],
  ['List<String> <ali@x.com> 1 < 2 > 0', 'List&lt;String&gt; &lt;ali@x.com&gt; 1 &lt; 2 &gt; 0'],
  ['a <b and <i>c</i>', 'a &lt;b and <i>c</i>'],
  ['<p class="a<b">a</p><o:p></o:p><!-- <x> -->', '<p>a</p>'],
  ['<p style="height:100vh;color:red;min-height: 50dvh">a</p>', '<p style="color:red;">a</p>'],
  [
    '<span onclick="gapFillingBlankClicked(3)">_</span><i onclick="gapFillingBlankClicked(x)">a</i>',
    '<span data-blank="3">_</span><i>a</i>',
  ],
])('cleans %s', (html, expected) => {
  expect(cleanHtml(html)).toBe(expected);
});

test.each([
  ['https://www.youtube.com/embed/x?rel=0', 'https://www.youtube.com/embed/x?rel=0'],
  ['//youtu.be/x', 'https://youtu.be/x'],
  ['http://acme.test:4700/player', 'http://acme.test:4700/player'],
  ['https://evil.test/www.youtube.com', undefined],
  ['https://www.youtube.com@evil.test/', undefined],
  ['https://www.youtube.com\\@evil.test/', undefined],
  ['javascript:alert(1)//www.youtube.com/', undefined],
  ['', undefined],
])('an embedded page from %j becomes %j', (src, expected) => {
  const cleaned = cleanHtml(
    `<iframe srcdoc="x" onload="x" src="${src}"></iframe>`,
    'acme.test:4700',
  );
  expect(cleaned).toBe(expected ? `<iframe data-src="${expected}"></iframe>` : '');
});
