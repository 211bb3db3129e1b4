/*
 * Checks the sanitizer with three tables: the exact output for various kinds of markup, the
 * removal of passages for other readers, and the time that large broken pages take. All go through
 * `clean`, which hides elements whose `data-for` is "others".
 */
import { sanitizeHtml } from './sanitizeHtml';

const clean = (html: string) => sanitizeHtml(html, ({ 'data-for': target }) => target === 'others');

// Whole strings are compared, so the notation counts too: list items gain their missing end tags
// and "&" in an address becomes "&amp;". A link whose address isn't accepted keeps its text and
// loses only `href`.
test.each([
  [
    'texts, lists and links stay',
    '<p>A &amp; <b>b</b></p><ul><li>1<li>2</ul>',
    '<p>A &amp; <b>b</b></p><ul><li>1</li><li>2</li></ul>',
  ],
  [
    'links lead to pages',
    '<a href="https://a.b/?c=1&d=2" onclick="x()">c</a>',
    '<a href="https://a.b/?c=1&amp;d=2">c</a>',
  ],
  ['scripts in links', '<a href="javascript:x()">c</a><a href=" &#106;avascript:x()">d</a>', '<a>c</a><a>d</a>'],
  ['scripts', 'a<script>if (a<b) "</p>"</script >b<SCRIPT src=x>', 'ab'],
  ['handlers and pictures', '<img src=x onerror=x()>a<svg onload=x()><text>b</text></svg>c', 'ac'],
  ['text that looks like a tag', 'a < b <img src=x onerror="x()"', 'a &lt; b '],
  [
    'quotes that try to break out of an attribute',
    `<a href='https://a"onmouseover="x()'>c</a>`,
    '<a href="https://a&quot;onmouseover=&quot;x()">c</a>',
  ],
  ['comments', 'a<!-- <p> -->b<!--><script>x()</script>c', 'abc'],
  ['whole pages', '<!doctype html><html><head><title>a</title></head><body onload=x()>b</body></html>', 'b'],
  ['unknown tags are removed without their content', '<marquee><i>a</i></marquee>', '<i>a</i>'],
])('%s', (_, html, expected) => expect(clean(html)).toBe(expected));

// The parser decides where a hidden element ends. A new paragraph closes an open one, so its "yes"
// stays, and of two equal attributes the first counts. With the tags stripped, exactly "yes" must
// be left, so both a surviving "no" and a lost "yes" fail.
test.each([
  '<div data-for="others">no<div>no</div>no</div>yes',
  '<ul><li data-for="others">no<ul><li>no</li></ul>no<li>yes</ul>',
  '<p data-for="others">no<p>yes</p>',
  '<p data-for=others>no<b>no</p>yes',
  '<b><p data-for="others">no</b>no</p>yes',
  '<div><table data-for="others"><tr><td>no</div>no</td></tr></table>yes</div>',
  '<section data-for="others">no<hr data-for="others"></section>yes<hr data-for="others">',
  '<custom-tag data-for="others">no</custom-tag>yes',
  "<p data-for='others' data-for='us'>no</p>yes",
])('passages for others are removed with their content, and nothing else: %s', (html) =>
  expect(clean(html).replace(/<[^>]*>/g, '')).toBe('yes'),
);

// The last number is the length of the text that must remain: half tags leave nothing, while
// 20,000 times "a" leaves 20,000 letters. The unclosed tags nest so deeply that recursion could
// exhaust the stack.
test.each([
  ['half a tag', '<a', 1600, 0],
  ['a tag that never ends', '<b>a', 20_000, 20_000],
])('a page that repeats %s is sanitized quickly', (_, part, times, length) => {
  const start = performance.now();
  expect(clean(part.repeat(times)).replace(/<[^>]*>/g, '')).toHaveLength(length);
  expect(performance.now() - start).toBeLessThan(4000);
});
