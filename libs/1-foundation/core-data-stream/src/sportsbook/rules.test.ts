/*
 * Checks the plain rules behind the price streams with tables of cases: how topics are built, how
 * a pushed path is classified, how price messages are parsed and how close a start must be. Raw
 * moving-line messages pass through the schema before the formatter, the same order in which the
 * subscription hook uses the two.
 */
import { formatMovingLines, movingLinesMessageSchema } from './formatMovingLines';
import { objectTypeIdentifierFromPricingDiffusion, selectionPriceMessageSchema } from './priceMessages';
import { isBefore24HoursFromNow } from './priceWindow';
import { buildCashoutTopic, buildPricingTopic, getApiBrandCode } from './topicPaths';

// With no current jurisdiction the region falls back to an empty code, so the case without a
// region expects "bq-" with nothing after the hyphen.
jest.mock('@varantis/core-jurisdiction', () => ({
  ...jest.requireActual('@varantis/core-jurisdiction'),
  getCurrentJurisdiction: () => null,
}));

// Just a path of exactly two segments can gain "v2/". One or three segments stay bare, and a
// moving-lines path brings its own "v2/", which must not be doubled.
it.each([
  ['123/456', { region: 'nj', useMLMv2: false }, '?BE/bq-nj/123/456'],
  ['123/456', { region: 'nj' }, '?BE/bq-nj/v2/123/456'],
  ['123/456/789', { region: 'nj' }, '?BE/bq-nj/123/456/789'],
  ['v2/123/M1/moving-lines', { region: 'nj' }, '?BE/bq-nj/v2/123/M1/moving-lines'],
  ['123', {}, '?BE/bq-/123'],
  ['123', { region: 'ab' }, '?BE/bq-ca-ab/123'],
  ['123', { region: 'nv', brand: 'brockfield-nevada' }, '?BE/bq-nv-bq/123'],
  ['123', { region: 'nv', brand: 'quenmark-online-casino' }, '?BE/bq-nv/123'],
])('the price topic of %s with %j', (path, options, topic) => {
  expect(buildPricingTopic(path, options)).toBe(topic);
});

it('builds the other texts', () => {
  expect(buildCashoutTopic('bq-nj', 'A1', 'B7')).toBe('?cash-out/bq-nj/A1/B7');
  expect(getApiBrandCode('quenmark-brockfield')).toBe('bq');
});

// A "v2" segment does not count towards the depth. After the region, one segment means an event,
// two a market and three a selection; none or four are unknown.
it.each([
  ['BE/bq-nj/123', 'event'],
  ['BE/bq-nj/v2/123', 'event'],
  ['BE/bq-nj/v2/123/456', 'market'],
  ['BE/bq-nj/123/456/789', 'selection'],
  ['BE/bq-nj', 'unknown'],
  ['BE/bq-nj/1/2/3/4', 'unknown'],
])('%s is about a thing of the kind "%s"', (path, kind) => {
  expect(objectTypeIdentifierFromPricingDiffusion(path)).toEqual(kind === 'unknown' ? { kind } : { kind, data: {} });
});

it('hears a suspension beside a null, and that there is no price any more', () => {
  // The nulls of display and a are dropped, but a null price is kept, so a withdrawn price differs
  // from a message that does not mention one.
  const message = { active: false, display: null, price: { a: null, d: 1.91 } };
  expect(selectionPriceMessageSchema.parse(message)).toEqual({ active: false, price: { d: 1.91 } });
  expect(selectionPriceMessageSchema.parse({ price: null })).toEqual({ price: null });
});

it('sorts moving lines by their number and leaves out empty ones', () => {
  const lines = formatMovingLines({
    movingLines: movingLinesMessageSchema.parse({
      active: true,
      display: false,
      linePrices: {
        '2.5': { a: true, d: true, p: { home: [-110, 1.91, '10/11'] } },
        '-1.5': { a: false, d: true },
        '3': null,
      },
    }),
  });
  expect(lines?.linePrices).toEqual([
    { line: -1.5, active: false, display: true, selections: [] },
    {
      line: 2.5,
      active: true,
      display: true,
      selections: [{ selectionType: 'home', price: { a: -110, d: 1.91, f: '10/11' } }],
    },
  ]);
  // The map keeps the order of the message while the list is sorted; "3" is in neither, because
  // its entry was null.
  expect(Object.keys(lines?.linePriceMap ?? {})).toEqual(['2.5', '-1.5']);
  expect(formatMovingLines({ movingLines: { active: true, display: true } })).toEqual({ active: true, display: true });
  expect(formatMovingLines({})).toBeUndefined();
});

it('keeps the other moving lines when one has no price', () => {
  const message = {
    linePrices: { '1.5': { p: { home: ['N/A', 'N/A', 'N/A'] } }, '2.5': { p: { home: [100, 2, '1/1'] } } },
  };
  const lines = formatMovingLines({ movingLines: movingLinesMessageSchema.parse(message) });
  expect(lines?.linePrices?.map(({ selections }) => selections[0]?.price.d)).toEqual([undefined, 2]);
});

// With 0 as the present, the limit is inclusive: 86,400,000 ms is exactly 24 hours and still near.
// Past, absent and unreadable starts count as near too.
it.each([
  [86_400_000, true],
  [86_400_001, false],
  [-5, true],
  [undefined, true],
  ['soon', true],
])('a start at %s is near: %s', (start, isNear) => {
  expect(isBefore24HoursFromNow(start, 0)).toBe(isNear);
});
