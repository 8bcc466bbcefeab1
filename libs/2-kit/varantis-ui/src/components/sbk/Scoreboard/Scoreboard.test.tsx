/*
 * Checks the column helpers by their results, then the rendered board through its test ids: which
 * texts a column holds, which are bold, and which columns are drawn again after a change.
 */
import { act, render, screen, within } from '@testing-library/react-native';
import * as scores from '../Score/useScore';
import { buildColumns, getActiveColumnIndex } from './columns';
import { Scoreboard } from './Scoreboard';

const cells = (id: string) => within(screen.getByTestId(`scoreboard-${id}`)).getAllByText(/./);
const texts = (id: string) => cells(id).map((text) => text.props.children);
/**
 * Index 1 is the first row's figure, after the header at 0.
 */
const isBold = (id: string) => cells(id)[1]!.props.className.includes('-bold');

it('fills the shorter row with empty cells and numbers the columns that have no header', () => {
  // Only a null or missing header becomes a number; an empty one stays empty.
  expect(buildColumns([0, '40', { v: 6, sup: 4 }], [3], true, ['R', null, ''])).toEqual([
    { id: 's-0', header: 'R', row1: { type: 'standard', value: 0 }, row2: { type: 'standard', value: 3 } },
    { id: 's-1', header: '2', row1: { type: 'string', value: '40' }, row2: { type: 'empty' } },
    { id: 's-2', header: '', row1: { type: 'superscript', primary: 6, superscript: 4 }, row2: { type: 'empty' } },
  ]);
});

it.each([
  ['3rd Quarter', 2],
  ['Top 10th', 9],
  ['OT', undefined],
  [undefined, undefined],
])('reads the period %s as column %s', (period, index) => {
  expect(getActiveColumnIndex(period)).toBe(index);
});

/**
 * Builds new columns on each call, so an update brings new objects even where the values are the
 * same.
 */
const board = (runs: (number | null)[], active: number, animate = false) => (
  <Scoreboard
    periodColumns={buildColumns(runs, [1, 0])}
    summaryColumns={buildColumns([9], [8], true, ['T'])}
    activeColumnIndex={active}
    animate={animate}
  />
);

it('follows the play: the current period and the totals are bold, extra periods join', () => {
  render(board([2, null], 0));
  expect(texts('p-1')).toEqual(['2', '·', '0']);
  expect(isBold('p-0')).toBe(true);
  screen.rerender(board([2, 4, 5], 1));
  expect(['p-0', 'p-1', 's-0'].map(isBold)).toEqual([false, true, true]);
  expect(texts('p-2')).toEqual(['3', '5', '·']);
});

it('draws only the column whose score changed', () => {
  render(board([2, 3], 1));
  // The spy starts after the first render and so sees the update alone. 4 and 0 are the two cells
  // of the changed column; a 2 or a 9 would mean that another column was drawn too.
  const drawn = jest.spyOn(scores, 'useScore');
  screen.rerender(board([2, 4], 1));
  const values = drawn.mock.calls.map(([props]) => props.score);
  expect(values).toContain(4);
  expect(values.filter((value) => value !== 4 && value !== 0)).toEqual([]);
  drawn.mockRestore();
});

it('counts up to a new score', () => {
  render(board([2, 0], 1, true));
  screen.rerender(board([2, 7], 1, true));
  // With `animate` the count sets out from the old value, and the 350 ms below outlast its
  // duration of 300 ms.
  expect(texts('p-1')[1]).toBe('0');
  act(() => jest.advanceTimersByTime(350));
  expect(texts('p-1')[1]).toBe('7');
});
