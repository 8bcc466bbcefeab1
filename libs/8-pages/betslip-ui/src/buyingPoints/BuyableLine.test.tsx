/*
 * Checks the choice of another line from the list of offers to the bet in the store. Only the
 * request for lines is replaced; store, button and sheet are the real ones. Each test puts a bet
 * in the store, queues an answer, opens the sheet and reads the bet back.
 */
import { fetchMovingLines } from '@varantis/betslip-data/bets';
import { betslipStore$ } from '@varantis/betslip-data/store';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { price, straight } from '../gallery/fixtures';
import { useStraight } from '../numpad/bets';
import { activeLines } from './activeLines';
import { BuyableLine } from './BuyableLine';

jest.mock('@varantis/betslip-data/bets', () => ({
  ...jest.requireActual('@varantis/betslip-data/bets'),
  fetchMovingLines: jest.fn(),
}));
const fetched = jest.mocked(fetchMovingLines);

/**
 * The home price is the same on each line and the away price varies, so a mix-up of sides shows in
 * the result.
 */
const at = (line: number, decimal: number, more = {}) => ({
  line,
  active: true,
  display: true,
  selections: [
    { selectionType: 'home', price: price('-300', 1.33, '1/3') },
    { selectionType: 'away', price: price('+100', decimal, '1/1') },
  ],
  ...more,
});
/**
 * Out of order on purpose of the sorting check. For the away side 4.5 drops out as inactive and
 * 5.5 for its price of 0.
 */
const lines = {
  active: true,
  display: true,
  linePrices: [at(3.5, 2.5), at(1.5, 1.5), at(2.5, 2), at(4.5, 3, { active: false }), at(5.5, 0)],
};

it('offers a side its own lines and prices, from the lowest up', () => {
  expect(activeLines(lines, 'away').map(({ line, price: { d } }) => [line, d])).toEqual([
    [-3.5, 2.5],
    [-2.5, 2],
    [-1.5, 1.5],
  ]);
});

const away = straight('away', { selectionType: 'away', selectionName: 'Lions', line: -3.5, hasMovingLines: true });
/**
 * Reads the bet from the store, so lines written there reach the open sheet.
 */
const Line = () => {
  const bet = useStraight('away');
  return bet ? <BuyableLine straight={bet} /> : null;
};

it('asks for the lines again after a wait without an answer, and moves the bet to the chosen one', async () => {
  betslipStore$.straights.set([away]);
  // Never settles, so only the sheet's own time limit can end the loading.
  fetched.mockReturnValueOnce(new Promise(() => {}));
  render(<Line />);
  const open = screen.getByRole('button', { name: 'Line -3.5. Buy points' });
  fireEvent.press(open);
  fireEvent.press(open);
  expect(fetched).toHaveBeenCalledTimes(1);

  // Has to reach PATIENCE_MS of the sheet, on a fake clock.
  act(() => jest.advanceTimersByTime(8000));
  screen.getByText('Moving lines not available for this selection');
  // Must be queued before the press, which starts the second request.
  fetched.mockResolvedValueOnce(lines);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Try Again' })));

  // One step up from -3.5 is -2.5, whose away price is 2.
  fireEvent.press(screen.getByRole('button', { name: 'Increase Line' }));
  act(() => jest.advanceTimersByTime(100));
  fireEvent.press(screen.getByRole('button', { name: 'Update Line' }));
  expect(betslipStore$.straights[0]?.peek()).toMatchObject({ requestedLine: -2.5, odds: { d: 2 } });
});

it('waits while all lines are closed, and starts beside one that has closed', async () => {
  // Keeps the id that Line looks up and changes only side and line.
  const home = { ...away, selectionType: 'home', line: 4.5 };
  const open = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Line +4.5. Buy points' })));
  betslipStore$.straights.set([home]);
  render(<Line />);
  // Lines that exist but are closed leave the update button disabled instead of offering another
  // try.
  fetched.mockResolvedValueOnce({ ...lines, active: false });
  await open();
  expect(screen.getByRole('button', { name: 'Update Line' })).toBeDisabled();
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));

  // Puts back the bet without lines, so that opening the sheet fetches again.
  act(() => betslipStore$.straights.set([home]));
  fetched.mockResolvedValueOnce(lines);
  await open();
  // Pressed without touching the slider: 4.5 is closed, so the sheet has started at 3.5.
  fireEvent.press(screen.getByRole('button', { name: 'Update Line' }));
  expect(betslipStore$.straights[0]?.peek()).toMatchObject({ requestedLine: 3.5 });
});
