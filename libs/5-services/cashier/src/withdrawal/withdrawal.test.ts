/*
 * Checks what becomes of withdrawals and refunds when the answer is lost, refused or asks for a
 * code, along with some helpers that build requests and labels. The API calls are replaced by
 * spies, while the outcome handling behind `withdrawals` and `refunds` runs for real. A lost
 * answer is played by a send that rejects with `RequestFailedError`, after which the mocked record
 * decides the end. Time is moved by hand, because the records are looked up again after pauses.
 */
import { RequestFailedError } from '@varantis/core-networking';
import { jurisdictionScope } from '@varantis/platform';
import { clearStorageForTests } from '@varantis/storage';
import { cashierApi } from '../api/cashierApi';
import type { RefundableDeposit } from '../api/schemas';
import type { CashierMethod } from '../methods/types';
import { getRefundDisplayLabel } from '../refunds/getRefundDisplayLabel';
import { v2ToV1ResponsePayloadNormalizer } from '../api/converters';
import { refunds } from '../refunds/refunds';
import { submitRefund } from '../refunds/submitRefund';
import { cashierActions } from '../store/cashierActions';
import { assign, getState } from '../store/cashierState';
import { buildWithdrawalRequest } from './buildWithdrawalRequest';
import { submitWithdrawal } from './submitWithdrawal';
import { withdrawals } from './withdrawals';

// A fixed id and a silent log keep the runs alike and send no events.
jest.mock('@varantis/core-analytics', () => ({ generateUUID: () => 'uuid', logEvent: jest.fn() }));
/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outer variables whose names
 * begin with `mock`. The value is read at each call, so a test can change it midway.
 */
let mockUniverse = 'bq-ms';
jest.mock('../api/context', () => {
  const getApiContext = () => ({ jurisdictionCode: 'ms', universe: mockUniverse, globalId: 'g', playerId: 'p' });
  return { getApiContext, getApiContextOrThrow: getApiContext };
});
/**
 * Read at call time too, so the switch can be turned while the form stays filled in.
 */
let mockIsSwitchedOff = false;
jest.mock('../flags/cashierFlags', () => ({ isCashierDisabled: () => mockIsSwitchedOff }));

const order = { currency: 'CAD', brand: 'vrn', paymentInstrumentId: 'upo', deviceTransactionId: 'w1' };

it('withdraws what the player typed, below zero, and never a negative nothing', () => {
  // The sign is turned on the way out: 2500 cents typed become an amount of -2500.
  expect(buildWithdrawalRequest({ ...order, amountCents: 2500 })).toEqual({
    brand: 'vrn',
    paymentInstrumentId: 'upo',
    deviceTransactionId: 'w1',
    amount: { amount: -2500, currency: 'CAD' },
  });
  // `toBe` compares with `Object.is`, so -0 would fail here although it equals 0.
  expect(buildWithdrawalRequest({ ...order, amountCents: 0 }).amount.amount).toBe(0);
});

it.each([
  ['accepted', 'done'],
  ['rejected', 'failed'],
  // By the operator, or on another device.
  ['cancelled', 'failed'],
] as const)('finds a withdrawal whose answer was lost %s, which is %s', async (status, state) => {
  // Requests left open by an earlier test must not be picked up by this one.
  clearStorageForTests();
  jest.spyOn(cashierApi, 'findWithdrawal').mockResolvedValue({ status });
  const sent = { reference: 'w1', cents: 2500, hasCode: false };
  // The send itself fails, so the state can come from nothing but the mocked record.
  const outcome = withdrawals.send('one', sent, () => Promise.reject(new RequestFailedError()));
  await expect(outcome).resolves.toMatchObject({ state });
});

it('asks for no second code while the first one is on its way with the withdrawal', async () => {
  clearStorageForTests();
  // The record still asks for a code although `hasCode` says that one was sent. `readRecord` takes
  // this as not yet known, and the search goes on.
  const find = jest.spyOn(cashierApi, 'findWithdrawal').mockResolvedValue({ status: 'requiresMfa', mfaId: 'm1' });
  const sent = { reference: 'w1', cents: 2500, hasCode: true };
  const outcome = withdrawals.send('one', sent, () => Promise.reject(new RequestFailedError()));
  await jest.advanceTimersByTimeAsync(3000);
  // Changed after the first 3 seconds, so a later look finds the withdrawal accepted.
  find.mockResolvedValue({ status: 'accepted' });
  await jest.advanceTimersByTimeAsync(5000);
  await expect(outcome).resolves.toMatchObject({ state: 'done', result: { isRejected: false } });
  // A leftover `mfaId` would send the player to the code screen for a withdrawal that is finished.
  await expect(outcome).resolves.not.toHaveProperty('result.mfaId');
});

it('sends neither a withdrawal nor a refund once payments are switched off, though the form is open', async () => {
  const submit = jest.spyOn(cashierApi, 'submitWithdrawal').mockResolvedValue({ isRejected: true });
  const refund = jest.spyOn(cashierApi, 'submitRefund').mockRejectedValue(new Error('no'));
  const selectedMethod = { id: 'upo-1', type: 'Cards' } as CashierMethod;
  const selectedRefundDeposit = { paymentReference: 'd1', refundableAmount: 500 } as RefundableDeposit;
  // 2500 lies within the balance of 9000, and the reference is already there, so no refresh is
  // needed before the request.
  assign('withdrawal', { withdrawableBalance: 9000, deviceTransactionId: 'w2' });
  cashierActions.updateTransaction({ selectedMethod, amount: 2500, selectedRefundDeposit });
  // Switched off comes first, because the calls are counted over both rounds: none after the
  // first, then one of each after the second. The second round also shows that the form was
  // complete and the switch alone had held it back.
  for (const isOff of [true, false]) {
    mockIsSwitchedOff = isOff;
    await submitWithdrawal();
    if (isOff) expect(getState().ui.modal).toMatchObject({ data: { origin: 'cashier_disabled' } });
    await submitRefund();
    expect([submit.mock.calls.length, refund.mock.calls.length]).toEqual(isOff ? [0, 0] : [1, 1]);
  }
});

describe('a refund without an answer', () => {
  const lost = () => Promise.reject(new RequestFailedError());
  // Neither refunded nor waiting for the player, so this record by itself settles nothing.
  const record = { isRefunded: false, isAwaitingPlayer: false, status: 'approved' } as const;
  // Returns a mock that is called once the outcome is known, so a test can also show that it is
  // still open.
  const send = (reference: string) => {
    const told = jest.fn();
    void refunds.send(reference, { reference, cents: 500, key: 'second' }, lost).then(told);
    return told;
  };

  it('is declined by its own refusal, not by that of an earlier try', async () => {
    // The record names the key of a refused refund. This one was sent with the key `second`, so
    // `first` belongs to another try and the refund stays open for the whole 10 seconds.
    const find = jest.spyOn(cashierApi, 'findDeposit').mockResolvedValue({ ...record, declinedRefund: 'first' });
    const told = send('d2');
    await jest.advanceTimersByTimeAsync(10_000);
    expect(told).not.toHaveBeenCalled();
    find.mockResolvedValue({ ...record, declinedRefund: 'second' });
    await jest.advanceTimersByTimeAsync(5000);
    expect(told).toHaveBeenCalledWith(expect.objectContaining({ state: 'failed' }));
  });

  it('is not looked for in another state, whose records know nothing of it', async () => {
    const find = jest.spyOn(cashierApi, 'findDeposit').mockResolvedValue(record);
    send('d3');
    await jest.advanceTimersByTimeAsync(1000);
    // The jurisdiction changes while the refund is still open, and the context follows it with
    // another universe.
    jurisdictionScope.change();
    mockUniverse = 'bq-nj';
    // Forgets the looks made before the change, so that the next check counts the later ones
    // alone.
    find.mockClear();
    await refunds.resume();
    await jest.advanceTimersByTimeAsync(10_000);
    expect(find).not.toHaveBeenCalled();
    // Back in the first universe the refund is found again: it had been kept, not given up.
    mockUniverse = 'bq-ms';
    await refunds.resume();
    expect(find).toHaveBeenCalled();
  });
});

it('takes a withdrawal that waits for a code without a name for refused', () => {
  // Without an `mfaId` there is nothing to send a code for, so the answer can't lead to the code
  // screen.
  expect(v2ToV1ResponsePayloadNormalizer({ status: 'requiresMfa' })).toEqual({ isRejected: true });
});

// The columns are method, description and expected label. A method name in front is cut off for
// Venmo and Online Banking but stays for the card, and a description that says nothing about the
// account gives way to the method's name.
it.each([
  ['Visa', 'Visa **1881', 'Visa **1881'],
  ['Venmo', 'Venmo @rhea', '@rhea'],
  ['Venmo', '@rhea', '@rhea'],
  ['Online Banking', 'Deposit of $5', 'Online Banking'],
  ['Online Banking', 'Online Banking Checking', 'Checking'],
  ['PayNearMe', 'Store 12', 'PayNearMe'],
])('calls a refundable %s deposit "%s" %s', (method, description, label) =>
  expect(getRefundDisplayLabel(method, description)).toBe(label),
);
