/*
 * Checks the built-in drawings against the names used in the source tree and against a few fixed
 * examples. The first test walks the folders, collects quoted icon names and looks each one up
 * through getDrawing. The last one reads the finished SVG text back to compare the room for each
 * line with the width of its letters.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { drawingSvg } from './drawingSvg';
import { getDrawing } from './getDrawing';
import { measureLetters } from './measureLetters';

const ROOT = join(__dirname, '../../../../..');
/**
 * A name must end in a letter or digit, so a bare prefix such as 'icon_ui_' that is joined to
 * something later doesn't count.
 */
const QUOTED = /['"`]((?:icon_ui_|ui_|icon_sports_)[a-zA-Z0-9_-]*[a-zA-Z0-9])['"`]/g;

/**
 * Test files are left out, otherwise the deliberately unknown name further down would be reported
 * as missing.
 */
function* sources(folder: string): Generator<string> {
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const path = join(folder, entry.name);
    if (entry.isDirectory() && entry.name !== 'node_modules') yield* sources(path);
    else if (/\.tsx?$/.test(entry.name) && !/\.test\.tsx?$/.test(entry.name)) yield path;
  }
}

it('draws every icon that the code names', () => {
  const missing = new Set<string>();
  for (const folder of ['libs', 'app']) {
    for (const path of sources(join(ROOT, folder))) {
      for (const [, name = ''] of readFileSync(path, 'utf8').matchAll(QUOTED)) {
        if (!getDrawing(name)) missing.add(`${name} in ${path.slice(ROOT.length + 1)}`);
      }
    }
  }
  expect([...missing]).toEqual([]);
});

it('draws both spellings and the short form alike, and marks in letters', () => {
  expect(getDrawing('ui_chevron-down')).toEqual(getDrawing('icon_ui_chevron_down'));
  expect(getDrawing('brand_cc_visa_color')).toMatchObject({ kind: 'mark', text: 'VISA' });
  expect(getDrawing('brand_varantis_orlenza_color')).toMatchObject({
    kind: 'mark',
    text: 'VARANTIS',
    under: 'ORLENZA',
  });
  // A sign as wide as it is high: screens give it one size for both.
  expect(getDrawing('brand_vrn_responsible_gaming_color')).toEqual(getDrawing('icon_ui_responsible_gaming'));
  expect(getDrawing('flag_atlantis')).toMatchObject({ kind: 'flag' });
  expect(getDrawing('icon_ui_no_such')).toBeUndefined();
});

it('never squeezes the second line of a mark into the width of the first', () => {
  const mark = getDrawing('brand_nba_playoffs_onDark');
  if (mark?.kind !== 'mark') throw new Error('The mark of the playoffs is not in letters');
  const lines = [...drawingSvg(mark, '#fff').matchAll(/textLength="([^"]+)".*?font-size="([^"]+)".*?>([^<]+)</g)];
  // The given length less the natural width at the drawn size: below zero the letters would be
  // squeezed.
  const room = lines.map(([, length, size, letters = '']) => Number(length) - Number(size) * measureLetters(letters));
  expect(lines.map(([, , , letters]) => letters)).toEqual(['NBA', 'PLAYOFFS']);
  // Length and size are read back rounded to one decimal, so a slight shortfall is allowed.
  expect(Math.min(...room)).toBeGreaterThan(-0.5);
});
