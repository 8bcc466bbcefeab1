/*
 * Drives the date filter through its rendered controls and checks the grid of `weeksOf` on its
 * own. Each test starts with a fake clock at 14:30 on March 10, 2025, so that ranges can be
 * compared to the millisecond.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { weeksOf } from './Calendar';
import { DateFilter } from './DateFilter';

beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 2, 10, 14, 30) }));

const press = (name: string | RegExp) =>
  act(() => {
    // `getByText` throws when neither a label nor a text matches, so a press can't silently miss.
    fireEvent.press(screen.queryByLabelText(name) ?? screen.getByText(name));
    // The clock moves on after the press, so the press itself still reads the time set before it.
    jest.advanceTimersByTime(500);
  });

it('applies a choice on "Done" alone, with the time of that press', () => {
  const setTimeFilter = jest.fn();
  render(<DateFilter setTimeFilter={setTimeFilter} />);
  press(/^Date Filter/);
  press('Last 7 Days');
  press('Cancel');
  expect(setTimeFilter).not.toHaveBeenCalled();
  press(/^Date Filter/);
  press('Last 7 Days');
  jest.setSystemTime(new Date(2025, 2, 10, 15));
  press('Done');
  expect(setTimeFilter).toHaveBeenCalledWith({ start: new Date(2025, 2, 3, 15), end: new Date(2025, 2, 10, 15) });
});

it('takes whole days of the device, and moves an end that would come before the beginning', () => {
  const setTimeFilter = jest.fn();
  render(<DateFilter setTimeFilter={setTimeFilter} />);
  press(/^Date Filter/);
  press('Custom Date');
  press(/^Select to date/);
  press('Wednesday, March 5, 2025');
  press(/^Select from date/);
  // The end is March 5 by now, so this later beginning has to take it along to March 6.
  press('Thursday, March 6, 2025');
  press('Done');
  expect(setTimeFilter).toHaveBeenCalledWith({
    start: new Date(2025, 2, 6),
    end: new Date(2025, 2, 6, 23, 59, 59, 999),
  });
});

// February 2025 has 6 empty cells before it, and 34 cells need 5 rows. February 2026 begins on a
// Sunday and fills exactly 4.
it.each([
  [new Date(2025, 1, 1), 5, 28],
  [new Date(2026, 1, 1), 4, 28],
  [new Date(2025, 7, 1), 6, 31],
])('lays %s out in %d weeks', (month, weeks, days) => {
  const grid = weeksOf(month);
  expect([grid.length, grid.flat().filter(Boolean).length]).toEqual([weeks, days]);
});
