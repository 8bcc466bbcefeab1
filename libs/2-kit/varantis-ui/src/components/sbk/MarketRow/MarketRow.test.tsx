/*
 * Checks how market rows arrange, label and speak their price buttons, and which presses they pass
 * on. Whole rows are built through prepareMarketGroup and deriveStaticMarketRowProps rather than
 * from handmade props, so a change in that preparation can fail these tests too. The column count
 * and the selection row are tested directly.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from '@varantis/state';
import { deriveStaticMarketRowProps, type MarketTemplateProps, prepareMarketGroup } from '../MarketData';
import { MarketRow, resolveSelectionRowColumns, SelectionRow } from '.';

/**
 * Odds run from +100 for "a" to +400 for "d". No description is set, so any team that is spoken
 * must come from the row.
 */
const selections = ['a', 'b', 'c', 'd'].map((id, index) => ({ id, odds: `+${index + 1}00` }));
const spoken = () =>
  screen.getAllByRole('button').map((button) => button.props.accessibilityLabel ?? button.props['aria-label']);

function renderListRow(props: MarketTemplateProps) {
  render(<MarketRow {...deriveStaticMarketRowProps(props.markets[0]!, 0, prepareMarketGroup(props))} />);
}

// Without a request, each selection gets a column. A request is rounded down and kept between 1
// and 3, whatever the number of selections: 2.7 gives 2, NaN gives 1, and two selections may stand
// in three columns.
test.each([
  [2, undefined, 2],
  [2, 3, 3],
  [3, 0, 1],
  [3, 2.7, 2],
  [3, Number.NaN, 1],
  [3, 9, 3],
])('%i selections asked to stand in %s columns take %i', (count, columns, result) => {
  expect(resolveSelectionRowColumns(count, columns)).toBe(result);
});

test.each([
  [{}, ['a', 'b', 'c']],
  [{ canSelectMarkets: false, selectedSelectionIds: ['b'] }, ['b']],
  [{ isSuspended: true }, []],
])('a selection row with %j passes on presses of %j, though every price is pushed as open', (props, pressed) => {
  const onSelectionClick = jest.fn();
  const live = selections.map((selection) => ({ ...selection, sync: observable({ isDisabled: false }) }));
  render(<SelectionRow selections={live} onSelectionClick={onSelectionClick} {...props} />);
  for (const button of screen.getAllByRole('button')) fireEvent.press(button);
  expect(onSelectionClick.mock.calls.map(([{ selection }]) => selection.id)).toEqual(pressed);
});

// The only price stands in the first team's column, so the pattern includes "or Draw" to tell the
// description from the bare team name.
test('a price of a match that says itself what it is for is spoken so, not as the team of its column', () => {
  const competitors = [{ team: 'Ashworth United' }, { team: 'Westmoor Albion' }];
  const described = [{ id: 'a', odds: '-300', description: 'Ashworth United or Draw' }];
  renderListRow({ type: 'sixpack', sport: 'soccer', markets: [{ competitors, selections: described }] });
  expect(spoken()).toEqual([expect.stringMatching(/Ashworth United or Draw/)]);
});

test.each([
  ['soccer', 3, ['DEN', 'Draw', 'MIA'], [/Denver Altitude/, /Draw/, /Miami Riptide/]],
  ['rugbyunion', 3, ['DEN', 'Draw', 'MIA'], [/Denver Altitude/, /Draw/, /Miami Riptide/]],
  ['basketball', 2, ['DEN', 'MIA'], [/Denver Altitude/, /Miami Riptide/]],
])('in a list, the %s match with %i prices says by eye and by ear what each is for', (sport, count, labels, names) => {
  const competitors = [{ team: 'Denver Altitude' }, { team: 'Miami Riptide' }];
  renderListRow({
    type: 'sixpack',
    sport,
    marketHeader: {},
    markets: [{ competitors, selections: selections.slice(0, count) }],
  });
  // The row hides its label line from screen readers, so the query must ask for hidden elements to
  // find it.
  const shown = screen.getAllByText(/^(DEN|Draw|MIA)$/, { includeHiddenElements: true });
  expect(shown.map(({ props }) => props.children)).toEqual(labels);
  expect(spoken()).toEqual(names.map((name) => expect.stringMatching(name)));
});
