/*
 * Checks that a refetch does not move or remove what the player is looking at. Events are written
 * as short text, built by the real transform, passed through the hook and turned back into text to
 * compare. The usual order is to render, let fake time pass so that the page counts as seen, then
 * render again with the refetched event.
 */
import type { SportEvent } from '@varantis/sportsbook-shared/api';
import { transformDetailedEvent } from '@varantis/sportsbook-shared/markets';
import { focusManager } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { useIsFocused } from 'expo-router';
import { useStillGroups } from './useStillGroups';

// A bare mock returns undefined, so each test sets the focus before it renders.
jest.mock('expo-router', () => ({ useIsFocused: jest.fn(), useNavigation: jest.fn() }));

const open = { active: true, display: true };
const price = { a: 100, d: 2, f: '1/1' };

/** "X: a1 d1 | b1" is a group of two rows; a selection's letter is its market, and "-" an empty cell. */
function eventOf(text: string, started = true) {
  const groups = text.split('; ').map((group) => {
    const [name, rows = ''] = group.split(': ');
    // "a1 - | b1 b2" becomes [[a1, null], [b1, b2]].
    const cells = rows.split(' | ').map((row) => row.split(' ').map((id) => (id === '-' ? null : id)));
    // Each letter once, in order of appearance: "a1 d1 | b1 b2" gives a, d, b. An empty cell adds
    // nothing.
    const marketIds = [...new Set(cells.flat().flatMap((id) => id?.[0] ?? []))];
    return {
      marketDisplayTypeId: 'selection_tabs',
      marketDisplayGroupDisplayName: name,
      marketDisplayRows: cells.map((selectionIds) => ({ selectionIds })),
      markets: marketIds.map((id) => ({
        id,
        ...open,
        selections: cells.flat().flatMap((one) => (one?.[0] === id ? { id: one, marketId: id, price, ...open } : [])),
      })),
    };
  });
  return transformDetailedEvent({ id: 'e', ...open, started, keyMarketGroups: groups } as SportEvent);
}

/**
 * After the transform each row stands as an entry in `markets`, with its cells as selections. The
 * placeholder is tested first, so an empty cell reads "-" even if it is disabled too.
 */
const textOf = ({ keyMarketGroups }: ReturnType<typeof eventOf>) =>
  keyMarketGroups
    .map(({ marketDisplayGroupDisplayName: name, marketTemplateProps: { markets } }) => {
      const rows = markets.map(({ selections = [] }) =>
        selections.map((one) => (one.isPlaceholder ? '-' : one.isDisabled ? `(${one.id})` : one.id)).join(' '),
      );
      return `${name}: ${rows.join(' | ')}`;
    })
    .join('; ');

/**
 * Three seconds of fake time, enough in these tests for the page to count as seen. Leaving it out
 * is what makes the "opened" case.
 */
const settle = () => act(() => jest.advanceTimersByTime(3000));
beforeAll(() => void jest.useFakeTimers());

// A closed price is written in brackets.
test.each<[what: string, loaded: string, page: 'seen' | 'covered' | 'opened' | 'back' | 'begun', shown: string]>([
  ['a row that is gone', 'X: b1 b2; Y: c1', 'seen', 'X: (a1) (d1) | b1 b2; Y: c1'],
  ['a price that is gone', 'X: a1 - | b1 b2; Y: c1', 'seen', 'X: a1 (d1) | b1 b2; Y: c1'],
  ['a group that is gone', 'Y: c1', 'seen', 'X: (a1) (d1) | (b1) (b2); Y: c1'],
  [
    'what is new, and another order',
    'Z: z1; Y: e1 | c1; X: b1 b2 | a1 d1',
    'seen',
    'X: a1 d1 | b1 b2; Y: c1 | e1; Z: z1',
  ],
  ['a page that is covered', 'Y: c1', 'covered', 'Y: c1'],
  ['a page that was just opened', 'Y: c1', 'opened', 'Y: c1'],
  ['a page to which the player comes back from another app', 'Y: c1', 'back', 'Y: c1'],
  ['a match that begins', 'Y: c1', 'begun', 'Y: c1'],
])('what a refetch does to the page that the player sees: %s', (_, loaded, page, shown) => {
  const isFocused = jest.mocked(useIsFocused).mockReturnValue(true);
  // The "begun" case loads an event that has not started; the refetch below uses the default, so
  // the start arrives with it.
  const first = eventOf('X: a1 d1 | b1 b2; Y: c1', page !== 'begun');
  const view = renderHook(useStillGroups, { initialProps: first });
  if (page !== 'opened') settle();
  // Until a refetch comes, the hook hands back the very object it was given.
  expect(view.result.current).toBe(first);
  // Each change of app focus has its own `act`, so that leaving is handled before coming back.
  if (page === 'back') for (const isInFront of [false, true]) act(() => focusManager.setFocused(isInFront));
  // Set before the new render, so that the refetch reaches a page that is already covered.
  isFocused.mockReturnValue(page !== 'covered');
  view.rerender(eventOf(loaded));
  expect(textOf(view.result.current)).toBe(shown);
  // And what is offered again opens where it was.
  view.rerender(eventOf('X: a1 d1 | b1 b2; Y: c1'));
  // Looks for X alone, leaving room for other groups that the refetch brought in.
  expect(textOf(view.result.current)).toContain('X: a1 d1 | b1 b2');
});

test('over a long match a group grows no longer than it must, and stays as the player has folded it', () => {
  jest.mocked(useIsFocused).mockReturnValue(true);
  const view = renderHook(useStillGroups, { initialProps: eventOf('X: a1 | b1') });
  settle();
  // The key has to stay the same through all the steps, since the group's folded state hangs on
  // it.
  const { key } = view.result.current.keyMarketGroups[0]!;
  // Each step starts from the result of the one before. A row that has just gone is closed in
  // place, so c1 is appended at first; at the next load d1 takes the place of a1, closed since the
  // load before, and b1 closes. The group stays at three rows though five have been loaded.
  const steps = [
    ['X: b1 | c1', 'X: (a1) | b1 | c1'],
    ['X: c1 | d1', 'X: d1 | (b1) | c1'],
    ['X: d1 | e1', 'X: d1 | e1 | (c1)'],
  ] as const;
  for (const [loaded, shown] of steps) {
    view.rerender(eventOf(loaded));
    expect(textOf(view.result.current)).toBe(shown);
    expect(view.result.current.keyMarketGroups[0]!.key).toBe(key);
  }
});

test('a slider, which draws one market, gets the next one in its place', () => {
  jest.mocked(useIsFocused).mockReturnValue(true);
  // The transform runs twice: the first result gives back its original groups, which are
  // relabelled as sliders and transformed again.
  const sliderOf = (text: string) => {
    const { originalMarketDisplayGroups: groups, ...event } = eventOf(text);
    const keyMarketGroups = groups.map((group) => ({ ...group, marketDisplayTypeId: 'slider' }));
    return transformDetailedEvent({ ...event, keyMarketGroups });
  };
  const view = renderHook(useStillGroups, { initialProps: sliderOf('X: a1') });
  settle();
  view.rerender(sliderOf('X: b1'));
  // The closed a1 is not kept beside b1, as it would be in a group that draws several rows.
  expect(textOf(view.result.current)).toBe('X: b1');
});
