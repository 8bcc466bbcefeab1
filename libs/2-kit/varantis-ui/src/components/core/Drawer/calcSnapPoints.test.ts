/*
 * Checks the two calculations behind the drawer's movement: where its stops lie, and which stop a
 * released drag takes. Both are plain functions, so tables of inputs and results do without
 * rendering. The two count stops in opposite directions: calcSnapPoints lists the lowest first,
 * chooseStop takes the top-most first.
 */
import { calcSnapPoints } from './calcSnapPoints';
import { chooseStop, type Release } from './chooseStop';

/**
 * With these, the closed stop is 800 - (24 + 44) = 732 and the open one 800 - (24 + 44 + 300) =
 * 432, since the header of 30 counts as 44.
 */
const measures = {
  windowHeight: 800,
  handleHeight: 24,
  headerHeight: 30,
  footerHeight: 0,
  contentHeight: 300,
  topPadding: 47,
};
type Extra = Partial<Parameters<typeof calcSnapPoints>[0]>;

// Two rows traced: content of 900 would put the open stop at -168, which is raised to the padding
// of 47 and then to 50; a cap of 97% allows 776 points, so the top edge stops at 24.
test.each<[string, Extra, Record<string, number>]>([
  ['a low header counts as 44', {}, { closed: 732, open: 432, sheet: 0 }],
  ['tall content stops at the minimum offset', { contentHeight: 900 }, { closed: 732, open: 50, sheet: 0 }],
  [
    'without a sheet the minimum offset is the top padding',
    { contentHeight: 900, disableSheet: true },
    { closed: 732, open: 47 },
  ],
  ['the open stop counts from the top', { openValue: '20%' }, { closed: 732, open: 160, sheet: 0 }],
  [
    'the closed strip counts from the bottom',
    { closedValue: 56, openValue: 790 },
    { closed: 744, open: 743, sheet: 0 },
  ],
  [
    'a cap on the height',
    { maxOpenHeight: '97%', contentHeight: 900, topPadding: 0, disableSheet: true },
    { closed: 732, open: 24 },
  ],
  ['an unreadable strip hides the closed drawer', { closedValue: 'x' }, { closed: 800, open: 432, sheet: 0 }],
  [
    'mid points',
    {
      midPoints: [
        { name: 'half', value: '50%' },
        { name: 'odd', value: 'x' },
        { name: 'off', value: 100, disabled: true },
      ],
    },
    { closed: 732, open: 432, odd: 432, half: 400, sheet: 0 },
  ],
])('%s', (_case, extra, expected) => {
  const points = calcSnapPoints({ ...measures, ...extra });
  // Comparing entries rather than objects checks the order as well: "odd" falls back to 432 and
  // has to stay behind "open".
  expect(points.map(({ name, value }) => [name, Math.round(value)])).toEqual(Object.entries(expected));
});

// Stops from the top: "sheet" 0, "open" 432, "closed" 732.
const release = (startIndex: number, position: number, more: Partial<Release> = {}): Release => {
  const stops = [0, 432, 732];
  // `more` may replace startPosition, but translation still counts from the stop. The "caught"
  // cases are decided before chooseStop looks at it.
  const startPosition = stops[startIndex] ?? 0;
  return {
    stops,
    startIndex,
    startPosition,
    position,
    translation: position - startPosition,
    velocity: 0,
    flingOnly: false,
    preventFlick: false,
    ...more,
  };
};

// The result -1 means that no stop is taken, while the start's own index sends the drawer back
// there. So 3 points of drag give -1, but 80 points within a leastDrag of 80 give 1, and 81 give
// 2.
test.each<[string, Release, number]>([
  ['from open, 8 points lower', release(1, 440), 2],
  ['from closed, 32 points higher', release(2, 700), 1],
  ['from closed past open', release(2, 420), 0],
  ['back within 5 points of the start', release(1, 435), -1],
  ['without stops', { ...release(1, 500), stops: [] }, -1],
  ['a slow fling without following', release(1, 432, { flingOnly: true, velocity: 499 }), -1],
  ['a fling without following', release(1, 432, { flingOnly: true, velocity: 500 }), 2],
  ['a fling upwards without following', release(1, 432, { flingOnly: true, velocity: -500 }), 0],
  ['a fling where flings are off', release(1, 432, { flingOnly: true, preventFlick: true, velocity: 900 }), -1],
  ['caught on its way up and thrown down', release(1, 600, { startPosition: 620, velocity: 1500 }), 2],
  ['caught on its way down and pushed up', release(2, 560, { startPosition: 600, velocity: -300 }), 1],
  ['as far down as it may go in vain', release(1, 512, { leastDrag: { down: 80 } }), 1],
  ['farther down than that', release(1, 513, { leastDrag: { down: 80 } }), 2],
  ['early, but thrown', release(1, 462, { leastDrag: { down: 80 }, velocity: 501 }), 2],
  ['as far up as it may go in vain', release(2, 692, { leastDrag: { up: 40 } }), 2],
])('a drag released %s', (_case, input, expected) => {
  expect(chooseStop(input)).toBe(expected);
});
