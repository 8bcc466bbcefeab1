/*
 * Checks that linking a bank shows its outcome only to a player who still waits on the method
 * list. Both ways of linking go through the same steps against a stubbed service: a success and a
 * failure after the player has moved on to a form, then a success for a player who stayed.
 */
import { cashierApi } from '../api/cashierApi';
import { assign, getState } from '../store/cashierState';
import { navigate, open } from '../store/navigation';
import { connectForWithdrawal } from '../withdrawal/connectForWithdrawal';
import { connectAeropay } from './connectAeropay';

jest.mock('expo-crypto', () => ({ randomUUID: () => 'uuid' }));
jest.mock('@varantis/core-analytics', () => ({ generateUUID: () => 'uuid', logEvent: jest.fn() }));
jest.mock('../api/context', () => ({ getApiContext: () => ({ jurisdictionCode: 'ms', universe: 'bq-ms' }) }));

const answer = { createdAccount: { token: 'token' }, redirectUrl: 'https://bank.example' };

it.each([
  ['the bank', connectAeropay, 'FULL_CASHIER', 'DEPOSIT_FORM'],
  ["the bank's own page", connectForWithdrawal, 'WITHDRAWAL_METHODS', 'WITHDRAWAL_FORM'],
] as const)('opens %s for whoever waits, and not over the form of another method', async (_, connect, list, form) => {
  const link = jest.spyOn(cashierApi, 'connectPaymentMethod');
  const shown = () => [getState().ui.view, getState().transaction.redirectUrl, getState().ui.modal];
  const turnAway = async () => {
    assign('ui', { view: list });
    // Not awaited yet, so that the player leaves while the link is still pending.
    const connected = connect();
    navigate(form);
    await connected;
  };
  open('HEADER');
  link.mockResolvedValueOnce(answer);
  await turnAway();
  link.mockRejectedValueOnce(new Error('The bank is closed'));
  await turnAway();
  expect(shown()).toEqual([form, undefined, null]);

  assign('ui', { view: list });
  link.mockResolvedValueOnce(answer);
  await connect();
  expect(shown()).not.toEqual([list, undefined, null]);
  // The store outlives a case, and the next one expects to find no redirect address.
  assign('transaction', { redirectUrl: undefined });
});
