/*
 * Checks that a late answer acts only on the withdrawal it belongs to: a code accepted after the
 * player has left, a form changed before the withdrawal is completed, and a resent code for an
 * earlier withdrawal. The store and the actions are the real ones; the context, the code hooks and
 * the submit request are replaced, and two of the tests resolve promises by hand to fix the order.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { useMfaAuthenticate, useMfaPushV1 } from '@varantis/core-auth/mfa';
import { cashierApi } from '../../api/cashierApi';
import { UNRESTRICTED, type CashierMethod } from '../../methods/types';
import { cashierActions } from '../../store/cashierActions';
import { assign, getState } from '../../store/cashierState';
import { completeWithdrawal, submitWithdrawal } from '../submitWithdrawal';
import { WithdrawalSuccessScreen } from '../WithdrawalSuccessScreen';
import { useWithdrawalMfaCallbacks } from './useWithdrawalMfaCallbacks';
import { useWithdrawalMfaStrategy } from './useWithdrawalMfaStrategy';

jest.mock('@varantis/core-analytics', () => ({ generateUUID: () => 'uuid', logEvent: jest.fn() }));
// The default push has only `isPending`, which the strategy reads on each render; the test that
// sends a code gives its own `mutateAsync`.
jest.mock('@varantis/core-auth/mfa', () => ({
  ...jest.requireActual('@varantis/core-auth/mfa'),
  useMfaAuthenticate: jest.fn(),
  useMfaPushV1: jest.fn(() => ({ isPending: false })),
}));
jest.mock('../../api/context', () => {
  const getApiContext = () => ({ jurisdictionCode: 'ms', universe: 'bq-ms', globalId: 'g', playerId: 'p' });
  return { getApiContext, getApiContextOrThrow: getApiContext };
});

/**
 * One name serves as id, display name and account name, so a test can tell methods apart by it.
 */
const saved = (displayName: string): CashierMethod => ({
  type: 'Venmo',
  isSaved: true,
  id: displayName,
  displayName,
  upoName: displayName,
  restriction: UNRESTRICTED,
  hiddenReasons: [],
});

it.each<[string, (back: () => void) => void, number]>([
  ['a player who waits for it', () => undefined, 1],
  ['a player who has gone back', (back) => back(), 0],
  ['a player whose cashier is sliding away', cashierActions.close, 0],
])('an accepted code sends the withdrawal of %s', async (_who, leave, times) => {
  // `mutateAsync` puts its resolve function here, so the answer comes only when the test calls
  // `accept`.
  let accept = (_: { succeeded: boolean }) => {};
  const mutateAsync = () => new Promise((resolve) => (accept = resolve));
  jest.mocked(useMfaAuthenticate).mockReturnValue({ mutateAsync } as unknown as ReturnType<typeof useMfaAuthenticate>);
  cashierActions.open('WITHDRAWAL');
  const onSuccess = jest.fn();
  const { result, unmount } = renderHook(() =>
    useWithdrawalMfaStrategy({ mfaId: 'm1', phone: null, getChannel: () => undefined, onSuccess }),
  );
  const checked = result.current.authenticateCode('123456');
  // The check is already under way, as `authenticateCode` runs up to its first wait at once. Going
  // back unmounts the hook; closing leaves it mounted, so there the visit mark has to hold the
  // withdrawal back.
  leave(unmount);
  accept({ succeeded: true });
  await checked;
  expect(onSuccess).toHaveBeenCalledTimes(times);
});

it('names the amount and the account of the withdrawal that was sent, whatever the form has since', async () => {
  const submit = jest.spyOn(cashierApi, 'submitWithdrawal');
  // The first answer asks for a code, the second accepts the withdrawal.
  submit.mockResolvedValueOnce({ isRejected: false, mfaId: 'm1' }).mockResolvedValueOnce({ isRejected: false });
  assign('withdrawal', { withdrawableBalance: 90_000, deviceTransactionId: 'w1' });
  cashierActions.updateTransaction({ selectedMethod: saved('@vera'), amount: 2500 });
  await submitWithdrawal();
  cashierActions.updateTransaction({ selectedMethod: saved('@other'), amount: 20_000 });
  await completeWithdrawal('m1');
  render(<WithdrawalSuccessScreen />);
  screen.getByText('$25.00 is on its way');
  screen.getByText('@vera');
  await act(async () => undefined);
});

it('asks for the code of the withdrawal that waits, also when one for an earlier withdrawal is sent late', async () => {
  let push = (_: { id: string }) => {};
  const mutateAsync = () => new Promise((resolve) => (push = resolve));
  jest.mocked(useMfaPushV1).mockReturnValue({ mutateAsync } as unknown as ReturnType<typeof useMfaPushV1>);
  const submit = jest.spyOn(cashierApi, 'submitWithdrawal');
  const withdraw = async (mfaId: string) => {
    submit.mockResolvedValueOnce({ isRejected: false, mfaId });
    assign('withdrawal', { withdrawableBalance: 90_000, deviceTransactionId: `for ${mfaId}` });
    cashierActions.updateTransaction({ selectedMethod: saved('@vera'), amount: 2500 });
    await submitWithdrawal();
  };
  await withdraw('first');
  const resent = renderHook(useWithdrawalMfaCallbacks).result.current.handleResend();
  cashierActions.goBack();
  await act(() => withdraw('second'));
  // The second withdrawal has replaced `sent` by now, so `handleResend` drops this id and 'second'
  // stays.
  push({ id: 'first, again' });
  await resent;
  expect(getState().withdrawal.mfaId).toBe('second');
});
