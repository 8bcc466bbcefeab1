/*
 * Runs hand-built markets through the row builder and checks the buttons that come out: their ids,
 * labels, prices and whether they are closed. The cases share one two-way market with a home and
 * an away side, and vary its moving lines, the display rows and the boost flag.
 */
import type { Market, MarketDisplayRow, Selection } from '@varantis/sportsbook-shared/api';

import { configureMovingLineMarket } from './configureMovingLines';

const open = { active: true, display: true };
const side = (type: string): Selection => ({ id: type, marketId: 'm', type, price: { a: -110 }, ...open });
const at = (line: number, away: number, status = {}) => ({
  line,
  ...open,
  ...status,
  selections: [{ selectionType: 'away', price: { a: away } }],
});
/**
 * The entry's own line is what a button shows when no moving line can be drawn. The pipes are
 * there to be stripped from the team's name.
 */
const AWAY_ROW = { selectionIds: ['away'], team: '|Riptide|', selections: [{ id: 'away', line: '+3.5' }] };

function rowsOf(movingLines: Market['movingLines'], rows: MarketDisplayRow[] = [AWAY_ROW], isOddsBoost = false) {
  const selections = [side('home'), side('away')];
  const market = { id: 'm', type: 'two-way-handicap', line: -3.5, ...open, selections, movingLines };
  // The selection `stray` points at a market that the map lacks, which makes its row an unknown
  // one.
  return configureMovingLineMarket({
    marketDisplayRows: rows,
    selectionMap: { home: side('home'), away: side('away'), stray: { ...side('stray'), marketId: 'gone' } },
    marketsById: { m: market },
    event: { id: 'e', ...open },
    oddsFormat: 'american',
    isOddsBoost,
  });
}

test('each displayed line is a button in the side’s own terms, the main line at the market’s price', () => {
  // Lines are given from the home side, so -4.5 reads +4.5 for away. The hidden -4 takes no
  // position, which makes -3.5 the button at index 1, and the 999 listed there gives way to the
  // market's own -110.
  const linePrices = [
    at(-4.5, -130),
    at(-4, -120, { display: false }),
    at(-3.5, 999),
    at(0, 150),
    at(1, 170, { active: false }),
    at(2, Number.NaN),
  ];
  const buttons = rowsOf({ ...open, linePrices })[0]!.selections!;
  expect(buttons.map(({ id, line, lineLabel, odds, isDisabled }) => [id, lineLabel ?? line, odds, isDisabled])).toEqual(
    [
      ['away[slider_index]--0', '+4.5', '-130', false],
      ['away[slider_index]--1', '+3.5', '-110', false],
      ['away[slider_index]--2', 'PICK', '+150', false],
      ['away[slider_index]--3', '-1.0', '+170', true],
      ['away[slider_index]--4', '-2.0', 'N/A', true],
    ],
  );
});

test.each([
  ['suspended', { active: false, display: true, linePrices: [at(-3.5, 100)] }],
  ['hidden', { active: true, display: false, linePrices: [at(-3.5, 100)] }],
  ['all hidden', { ...open, linePrices: [at(-3.5, 100, { display: false })] }],
  ['missing', undefined],
])('lines that are %s leave the row’s own entries, closed', (_name, movingLines) => {
  expect(rowsOf(movingLines)[0]!.selections).toMatchObject([{ id: 'away-0', line: '+3.5', isDisabled: true }]);
});

test('rows without ids or with an unknown market are left out, and the rest counted anew', () => {
  // The first two rows fall out. A null id is only an empty cell, and an empty list has no unknown
  // id in it, so the last two stay as e-0 and e-1.
  const rows = [{}, { selectionIds: ['stray'] }, { ...AWAY_ROW, selectionIds: ['away', null] }, { selectionIds: [] }];
  expect(rowsOf(undefined, rows).map(({ id, competitor }) => [id, competitor?.team])).toEqual([
    ['e-0', 'Riptide'],
    ['e-1', undefined],
  ]);
});

test('a boost’s row has a name in place of a competitor', () => {
  const [row] = rowsOf(undefined, [{ ...AWAY_ROW, displayName: 'Big Win' }], true);
  expect([row!.name, row!.competitor]).toEqual(['Big Win', {}]);
});
