import type { SportEvent } from '@varantis/sportsbook-shared/api';
import { transformDetailedEvent } from '@varantis/sportsbook-shared/markets';
import { renderHook } from '@testing-library/react-native';
import { useIsFocused } from 'expo-router';
import { useStillGroups } from './useStillGroups';

jest.mock('expo-router', () => ({ useIsFocused: jest.fn(), useNavigation: jest.fn() }));

const open = { active: true, display: true };
const price = { a: 100, d: 2, f: '1/1' };

/** "X: a1 d1 | b1" is a group of two rows; a selection's letter is its market, and "-" an empty cell. */
function eventOf(text: string, started = true) {
  const groups = text.split('; ').map((group) => {
    const [name, rows = ''] = group.split(': ');
    const cells = rows.split(' | ').map((row) => row.split(' ').map((id) => (id === '-' ? null : id)));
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

const textOf = ({ keyMarketGroups }: ReturnType<typeof eventOf>) =>
  keyMarketGroups
    .map(({ marketDisplayGroupDisplayName: name, marketTemplateProps: { markets } }) => {
      const rows = markets.map(({ selections = [] }) =>
        selections.map((one) => (one.isPlaceholder ? '-' : one.isDisabled ? `(${one.id})` : one.id)).join(' '),
      );
      return `${name}: ${rows.join(' | ')}`;
    })
    .join('; ');

// A closed price is written in brackets.
test.each<[what: string, loaded: string, page: 'seen' | 'covered' | 'begun', shown: string]>([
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
  ['a match that begins', 'Y: c1', 'begun', 'Y: c1'],
])('what a refetch does to the page that the player sees: %s', (_, loaded, page, shown) => {
  const isFocused = jest.mocked(useIsFocused).mockReturnValue(true);
  const first = eventOf('X: a1 d1 | b1 b2; Y: c1', page !== 'begun');
  const view = renderHook(useStillGroups, { initialProps: first });
  expect(view.result.current).toBe(first);
  isFocused.mockReturnValue(page !== 'covered');
  view.rerender(eventOf(loaded));
  expect(textOf(view.result.current)).toBe(shown);
  // And what is offered again opens where it was.
  view.rerender(eventOf('X: a1 d1 | b1 b2; Y: c1'));
  expect(textOf(view.result.current)).toContain('X: a1 d1 | b1 b2');
});
