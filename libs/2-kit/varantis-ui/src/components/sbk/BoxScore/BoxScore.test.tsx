import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { BoxScore } from './BoxScore';
import type { BoxScoreEventDetails, BoxScoreProps } from './types';

/**
 * Six periods are needed for the case where OT2 marks index 5. The scores differ from the period
 * sums of 13 and 12 and so can't be mistaken for them.
 */
const competitors = [
  { team: 'Denver Altitude', score: '1', periodScores: [7, 0, 3, 0, 2, 1] },
  { team: 'Miami Riptide', score: '2', periodScores: [0, 7, 0, 3, 2, 0] },
];
const live = (details: BoxScoreEventDetails = {}) => ({ competitors, eventDetails: { isLive: true, ...details } });
/**
 * Texts in the order of rendering; the pattern skips empty ones.
 */
const texts = () => screen.queryAllByText(/./).map((text) => text.props.children);
/**
 * Pagination keeps the covered page in the tree but hidden from accessibility, where a plain query
 * doesn't find its periods.
 */
const hidden = { includeHiddenElements: true };

it.each<[BoxScoreProps, { pages: boolean; periods: boolean }]>([
  [live(), { pages: true, periods: true }],
  [
    { ...live(), disablePagination: true },
    { pages: false, periods: false },
  ],
  [
    { ...live(), variant: 'vertical' },
    { pages: false, periods: true },
  ],
  [
    { ...live(), variant: 'vertical', size: 'sm' },
    { pages: false, periods: false },
  ],
  [
    { competitors, eventDetails: { isEnded: true } },
    { pages: false, periods: false },
  ],
])('chooses its layout (%#)', (props, layout) => {
  render(<BoxScore {...props} />);
  const pages = !!screen.queryByLabelText('Page 2 of 2');
  expect({ pages, periods: !!screen.queryByTestId('scoreboard-p-0', hidden) }).toEqual(layout);
});

it('shows a skeleton, a message or a blank in place of a match', () => {
  // Without a competitors prop the box counts as loading, whereas an empty list counts as empty.
  render(<BoxScore title="Week 5" />);
  expect(screen.getAllByTestId('skeleton')).toHaveLength(5);
  screen.rerender(<BoxScore competitors={[]} emptyStateMessage="No match" failureStateMessage="Failed" />);
  expect(texts()).toEqual(['No match']);
  // A failure outranks the competitors it comes with, and without a message of its own it leaves
  // the box blank.
  screen.rerender(<BoxScore competitors={competitors} hasFailed />);
  expect(texts()).toEqual([]);
  screen.rerender(<BoxScore competitors={competitors} isLoading disableSkeleton />);
  expect(texts()).toEqual(['DEN', 'MIA']);
});

it("takes the details' home score for the first competitor, and hands both to a press", () => {
  const onClick = jest.fn();
  render(<BoxScore {...live({ home: { score: '21' } })} id="e1" onClick={onClick} disablePagination />);
  fireEvent.press(screen.getByRole('button', { name: /^Live: Denver Altitude 21, Miami Riptide 2\./ }));
  // One competitor makes no pair, so the press hands over an empty list, but still the id.
  screen.rerender(<BoxScore competitors={competitors.slice(0, 1)} id="e1" onClick={onClick} />);
  fireEvent.press(screen.getByRole('button'));
  expect(onClick.mock.calls).toMatchObject([
    [[{ score: '21' }, { score: '2' }], 'e1'],
    [[], 'e1'],
  ]);
});

it.each<[string, BoxScoreEventDetails, string[]]>([
  ['icehockey', { powerPlay: 'Miami Riptide Power Play' }, ['MIA Power Play']],
  ['americanfootball', { downAndDistance: '2nd & 7', redZone: true }, ['2nd & 7', 'Red Zone']],
  ['americanfootball', { downAndDistance: '2nd & 7', yardLine: 'Denver Altitude 40' }, ['2nd & 7', 'DEN 40']],
  ['americanfootball', { yardLine: 'Denver Altitude 40' }, []],
  ['baseball', { currentPitcher: 'Caleb Rourke' }, ['Pitcher · Caleb Rourke']],
  ['football', { goalScorers: { competitor2: 'Voss' }, lastScore: 'Dunk' }, ['Voss']],
])('puts the spotlight of %s on %j', (sport, details, line) => {
  render(<BoxScore {...live(details)} sport={sport} disablePagination />);
  // Riptide is the last of the names, so what follows it is the spotlight.
  expect(texts().slice(texts().indexOf('Riptide') + 1)).toEqual(line);
});

it.each([
  [{ gameState: 'Q3 | 05:32' }, 2],
  [{ gameState: 'OT2' }, 5],
  [{ tennisSet: 2 }, 1],
  [{ gameState: 'HALFTIME' }, -1],
])('marks the period of %j', (details, index) => {
  render(<BoxScore {...live(details)} variant="vertical" />);
  // Index 0 of a column is its header, and index 1 the first competitor's cell. With no bold cell
  // findIndex gives -1, which is what half-time expects.
  const firstRow = screen.getAllByTestId(/scoreboard-p/).map((column) => within(column).getAllByText(/./)[1]!);
  expect(firstRow.findIndex((cell) => cell.props.className.includes('-bold'))).toBe(index);
});

it('turns its page on a long or a fast swipe and on a dot, and reports each turn once', async () => {
  const onSwipe = jest.fn();
  render(<BoxScore {...live()} onSwipe={onSwipe} />);
  // Lets a second of fake time pass, so that a turn has ended before the next gesture starts.
  const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));
  const swipe = (translationX: number, velocityX: number) => {
    const move = { translationX, velocityX };
    fireGestureHandler(getByGestureTestId('box-score-swipe'), [
      { state: State.BEGAN },
      { state: State.ACTIVE },
      { state: State.ACTIVE, ...move },
      { state: State.END, ...move },
    ]);
    return settle();
  };
  // On the first page a swipe to the right has nowhere to go. The next one is too short, and at
  // 500 just not fast enough; 501 turns the page.
  await swipe(400, 900);
  await swipe(-20, -500);
  expect(onSwipe).not.toHaveBeenCalled();
  await swipe(-20, -501);
  expect(screen.getByTestId('scoreboard-p-0')).toBeTruthy();
  await swipe(400, 0);
  // The slow but long swipe has already gone back to page 1, so the first dot changes nothing and
  // only the second adds a report.
  for (const name of ['Page 1 of 2', 'Page 2 of 2']) fireEvent.press(screen.getByLabelText(name));
  await settle();
  expect(onSwipe.mock.calls.join(' ')).toBe('horizontal,vertical vertical,horizontal horizontal,vertical');
});
