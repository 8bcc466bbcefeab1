/*
 * Drives the panel through the store's switch requests and tells the open tab by the empty slip's
 * text.
 */
import { act, render, screen } from '@testing-library/react-native';
import { requestSwitchToBetslipTab, requestSwitchToSavedBetsTab } from '@varantis/betslip-data/store';

import { BetslipPanel } from './BetslipPanel';

jest.mock('@varantis/betslip-ui/myBets', () => ({ MyBets: () => null }));

test('the panel turns to the saved bets, and back to the betslip, as often as it is asked', () => {
  render(<BetslipPanel />);
  const emptySlip = () => screen.queryByText('Your betslip is empty');
  // Twice, because a request that stayed standing after it was carried out could spoil the next
  // one.
  for (let round = 0; round < 2; round += 1) {
    act(requestSwitchToSavedBetsTab);
    expect(emptySlip()).toBeNull();
    act(requestSwitchToBetslipTab);
    expect(emptySlip()).toBeTruthy();
  }
});
