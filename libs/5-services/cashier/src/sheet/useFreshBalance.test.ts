/*
 * Checks the retry of `useFreshBalance`: a balance that changes while the withdrawal form is open
 * starts a read, and a read that fails is tried once more after the waiting time. The API calls
 * are spied on, while the store and the actions are the real ones.
 */
import { RequestFailedError } from '@varantis/core-networking';
import { act, renderHook } from '@testing-library/react-native';
import { cashierApi } from '../api/cashierApi';
import type { WithdrawalMethods } from '../api/schemas';
import { useCashierStore } from '../store';
import { cashierActions } from '../store/cashierActions';
import { useFreshBalance } from './useFreshBalance';

let mockBalance = 50_000;
jest.mock('@varantis/core-auth', () => ({
  ...jest.requireActual<object>('@varantis/core-auth'),
  // Reads the variable at each render, so the new amount set below reaches the hook with
  // `rerender`.
  usePlayableCashBalanceInCents: () => mockBalance,
}));
jest.mock('../api/context', () => ({
  getApiContext: () => ({ jurisdictionCode: 'ms', universe: 'bq-ms', globalId: 'g', playerId: 'p' }),
}));

it("asks again for what can be withdrawn when it couldn't be read after money had moved", async () => {
  const answer = { paymentMethods: [], paymentOptions: [], pendingWithdrawals: [], deviceTransactionId: 'r1' };
  jest.spyOn(cashierApi, 'getPendingWithdrawals').mockResolvedValue([]);
  const read = jest
    .spyOn(cashierApi, 'getWithdrawalMethods')
    .mockRejectedValueOnce(new RequestFailedError())
    .mockResolvedValue({ ...answer, withdrawableBalance: 30_000, cancelWithdrawalsLocked: false } as WithdrawalMethods);
  cashierActions.open('WITHDRAWAL');
  cashierActions.navigate('WITHDRAWAL_FORM');
  const { rerender } = renderHook(useFreshBalance);
  mockBalance = 30_000;
  rerender({});
  await act(() => jest.advanceTimersByTimeAsync(9000));
  // At 9 seconds the failed read is still inside the 10 second wait; the next step passes it. The
  // second read succeeds, so the remaining time brings no third.
  expect(read).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(read).toHaveBeenCalledTimes(2);
  expect(useCashierStore.getState().withdrawal.withdrawableBalance).toBe(30_000);
});
