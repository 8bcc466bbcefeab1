/*
 * Checks when a quick pick is active, how its card looks, and which path the hub asks for.
 * `pickOn` builds a pick that is valid in every respect, and most cases change one thing in it, so
 * a failing row points at a single rule. The clock is set to `NOW` before each test, which lets
 * the edges of the display window be tested to the millisecond.
 */
import { monitoring } from '@varantis/core-monitoring';
import type { QuickPickDto } from '../api';
import { toActiveQuickPickCards, transformQuickPickDto, transformLegs } from './quickPick.transformer';
import { filterQuickPicksByEventIds, isQuickPickActive } from './quickPickFilters';
import { resolveHubDataPath } from './quickPicksHub';

/**
 * Written in the form that `toISOString` gives, because the window is compared as text.
 */
const NOW = '2026-03-01T12:00:00.000Z';
const open = { active: true, display: true };

/** One leg on each of the events, which may repeat. */
function pickOn(...eventIds: string[]): QuickPickDto {
  // Market and selection ids follow the leg's position. For events a, a, b the first event holds
  // m0 and m1 and the second holds m2, so repeated events still have separate markets.
  const legs = eventIds.map((eventId, index) => ({ eventId, marketId: `m${index}`, selectionId: `s${index}` }));
  return {
    id: eventIds.join('+'),
    betType: 'parlay',
    legs,
    price: { american: '+264', decimal: 3.64, fractional: '66/25' },
    displayFrom: '2026-03-01T00:00:00.000Z',
    displayTo: '2026-03-02T00:00:00.000Z',
    display: true,
    events: [...new Set(eventIds)].map((id) => ({
      id,
      ...open,
      markets: legs
        .filter((leg) => leg.eventId === id)
        .map(({ marketId, selectionId }) => ({
          id: marketId,
          ...open,
          selections: [{ id: selectionId, marketId, ...open, price: { american: '-110' } }],
        })),
    })),
  };
}

/**
 * The changes are made to the last event. With picks on a and b the first leg stays open, so the
 * rows also show that one bad leg is enough.
 */
const lastEvent = (pick: QuickPickDto) => pick.events!.at(-1)!;
const lastMarket = (pick: QuickPickDto) => lastEvent(pick).markets![0]!;
const lastSelection = (pick: QuickPickDto) => lastMarket(pick).selections![0]!;

beforeEach(() => jest.setSystemTime(new Date(NOW)));

// Active and disabled are separate answers, and the rows show where they part: a hidden event
// makes the pick inactive but leaves its card enabled. Both ends of the window are inclusive, so
// an end at 12:00:00.000 still counts while 11:59:59.999 is past.
it.each<[string, (pick: QuickPickDto) => unknown, { active: boolean; disabled: boolean }]>([
  ['a window that ends now', (pick) => (pick.displayTo = NOW), { active: true, disabled: false }],
  ['a window that opens now', (pick) => (pick.displayFrom = NOW), { active: true, disabled: false }],
  ['a window to come', (pick) => (pick.displayFrom = '2026-03-01T12:00:00.001Z'), { active: false, disabled: false }],
  ['a past window', (pick) => (pick.displayTo = '2026-03-01T11:59:59.999Z'), { active: false, disabled: false }],
  ['display off', (pick) => (pick.display = false), { active: false, disabled: false }],
  ['no American price', (pick) => (pick.price = { decimal: 3.64 }), { active: false, disabled: false }],
  ['no legs', (pick) => (pick.legs = []), { active: false, disabled: false }],
  ['no events', (pick) => delete pick.events, { active: false, disabled: true }],
  ['a hidden event', (pick) => (lastEvent(pick).display = false), { active: false, disabled: false }],
  ['a closed event', (pick) => (lastEvent(pick).active = false), { active: false, disabled: true }],
  ['a hidden market', (pick) => (lastMarket(pick).display = false), { active: false, disabled: true }],
  ['a closed selection', (pick) => (lastSelection(pick).active = false), { active: false, disabled: true }],
  [
    'a leg priced in decimal',
    (pick) => (lastSelection(pick).price = { decimal: 2 }),
    { active: false, disabled: false },
  ],
])('a pick with %s', (_name, change, expected) => {
  // Built anew for each row, since the change alters the pick in place.
  const pick = pickOn('a', 'b');
  change(pick);
  expect({ active: isQuickPickActive(pick), disabled: transformQuickPickDto(pick, 'american').disabled }).toEqual(
    expected,
  );
});

// Only the properties named in a row are compared. These picks are built while the table is read,
// before the clock is set, which does no harm because the card does not depend on the time.
it.each<[string, QuickPickDto, object]>([
  ['one leg', pickOn('a'), { badge: 'qp', showBadge: false, maxHeight: 170, promo: null, isLive: false }],
  ['two legs on one event', pickOn('a', 'a'), { badge: 'sgp', showBadge: true, maxHeight: 90 }],
  ['legs on two events', pickOn('a', 'a', 'b'), { badge: 'qp', price: '+264', priceDto: { decimal: 3.64 } }],
  ['a flex parlay', { ...pickOn('a', 'a'), betType: 'flex' }, { badge: 'flex' }],
  ['both pictures', { ...pickOn('a'), playerImageUrl: 'face', iconId: 'logo' }, { promo: { image: 'face' } }],
  ['no price', { ...pickOn('a'), price: null }, { price: '' }],
  ['a started event', { ...pickOn('a'), events: [{ id: 'x' }, { id: 'a', started: true }] }, { isLive: true }],
  ['a leg of nulls', { ...pickOn('a'), legs: [{ eventId: null }] }, { legs: [{ eventId: '', selectionId: '' }] }],
])('the card of a pick with %s', (_name, pick, expected) => {
  expect(transformQuickPickDto(pick, 'american')).toMatchObject(expected);
});

// The two broken picks fail in different ways. Null cannot be destructured, while the text "two"
// has a length and gets past the first checks, then throws because it has no `every`. Each gives
// one report, and the picks around them survive in order.
it('a broken pick is reported and costs only itself', () => {
  const reported = jest.spyOn(monitoring, 'captureError').mockImplementation(() => {});
  const picks = [pickOn('a'), null as never, { ...pickOn('b'), legs: 'two' as never }, pickOn('c')];
  expect(toActiveQuickPickCards(picks).map(({ id }) => id)).toEqual(['a', 'c']);
  expect(reported).toHaveBeenCalledTimes(2);
});

// The third pick is on the wanted event b but is not displayed, so matching alone does not keep
// it. An empty list of events keeps nothing, rather than everything.
it('filtering by events keeps the active picks with a leg on one of them', () => {
  const picks = [pickOn('a', 'b'), pickOn('c'), { ...pickOn('b'), display: false }];
  expect(filterQuickPicksByEventIds(picks, ['b', 'x'])).toEqual([picks[0]]);
  expect(filterQuickPicksByEventIds(picks, [])).toEqual([]);
});

// A single path is passed on untouched. When both are given, the filter's value replaces the tab's
// for the same name, an empty value changes nothing, and the query is encoded anew, so a space
// becomes "+". The last row shows that the "?" is added even with no parameters.
it.each([
  ['', '', 'v4/parlay-hub/quick-picks'],
  ['tab?a=1', '', 'tab?a=1'],
  ['', 'filter?b=2', 'filter?b=2'],
  ['tab?a=1', 'filter?b=two legs', 'tab?a=1&b=two+legs'],
  ['tab?a=1', 'filter?a=5', 'tab?a=5'],
  ['tab?a=1', 'filter?a=', 'tab?a=1'],
  ['tab', 'filter', 'tab?'],
])('the hub path of "%s" and "%s" is "%s"', (tab, filter, expected) => {
  expect(resolveHubDataPath(tab, filter)).toBe(expected);
});

it("shows a leg's name without the feed's pipes", () => {
  const legs = transformLegs([{ selectionDisplayName: '|Owls| -3.5' }, { selectionDisplayName: null }]);
  expect(legs.map((leg) => leg.selectionDisplayName)).toEqual(['Owls -3.5', '']);
});
