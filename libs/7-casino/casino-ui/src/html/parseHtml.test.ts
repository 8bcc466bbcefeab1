/*
 * Compares the lines read from short pieces of HTML with a compact drawing of them. Each line
 * becomes one text that shows its marker, depth, heading tag, bold words and links, so a row can
 * state its whole result. Italic and underlined runs are drawn like plain ones.
 */
import { parseHtml } from './parseHtml';

/** "*bold*", "[text](address)"; an item begins with its marker. */
const draw = (html: string) =>
  parseHtml(html).map(({ tag, marker, depth, runs }) => {
    const text = runs.map(({ text: words, isBold, href }) => {
      const shown = isBold ? `*${words}*` : words;
      // Bold is marked first, so its stars stand inside the link's brackets.
      return href ? `[${shown}](${href})` : shown;
    });
    // Depth counts from 1 inside a list, so an outer item has no indent and one at depth 2 has two
    // spaces.
    return `${'  '.repeat(Math.max(depth - 1, 0))}${marker ? `${marker} ` : ''}${tag[0] === 'h' ? `${tag}: ` : ''}${text.join('')}`;
  });

// The last row expects no lines at all, since a line without runs is dropped.
test.each([
  ['paragraphs and a heading', '<p>One\n  line</p>\n<H4 class="x">Two</H4> three', ['One line', 'h4: Two', 'three']],
  [
    'looks inside each other',
    'Call <a href="tel:1"><strong>now</strong></a> or <b>never</b>.',
    ['Call [*now*](tel:1) or *never*.'],
  ],
  [
    'forced line ends, and those that only make room',
    '<p><strong>Pays:</strong> 96%<br> Often<br></p><p><br></p>',
    ['*Pays:* 96%\nOften', '\u00A0'],
  ],
  [
    'lists, also of paragraphs and of lists',
    '<ol><li><p>First</p></li><li>Second<ul><li>Inner</li></ul></li><li><h4>Third</h4></li></ol><p>After</p>',
    ['1. First', '2. Second', '  • Inner', '3. h4: Third', 'After'],
  ],
  ['other blocks', '<section>One</section><blockquote>Two</blockquote>three<hr>four', ['One', 'Two', 'three', 'four']],
  [
    'addresses written in any way',
    '<a data-href="x" href=https://a.test/?b=1&amp;c>go</a>',
    ['[go](https://a.test/?b=1&c)'],
  ],
  [
    'what is no text of the editor',
    '<!doctype html><title>T</title><style>p{}</style>A<!-- <b> --><script>alert("<p>")</script>B',
    ['AB'],
  ],
  [
    'unknown tags and names',
    '<blink data-x="a>b">Tom &amp; Ann&#8217;s &reg; caf&eacute;&hellip; &odd;</blink> 1 < 2',
    ['Tom & Ann’s ® café… &odd; 1 < 2'],
  ],
  ['nothing', '<p> </p><ul></ul>', []],
])('reads %s', (_what, html, lines) => expect(draw(html)).toEqual(lines));
