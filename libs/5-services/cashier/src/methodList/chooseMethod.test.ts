/*
 * Checks where choosing a method leads, for a deposit and for a withdrawal, with one table for
 * both. Each row is run through whereTo twice, which reduces the outcome to a word: a call to a
 * mocked connector, an open modal or the current view. The real store does the navigation, so it
 * has to be reset between runs.
 */
import { UNRESTRICTED, type CashierMethod } from '../methods/types';
import { useCashierStore } from '../store';
import { cashierActions } from '../store/cashierActions';
import { forgetVisit } from '../store/cashierState';
import { selectDepositMethod, selectWithdrawalMethod } from './chooseMethod';
import { connectAeropay } from './connectAeropay';
import { connectForWithdrawal } from '../withdrawal/connectForWithdrawal';

// Jest lifts these mocks above the imports, so the modules under test already receive them. The
// two connectors are replaced to record calls without linking an account.
jest.mock('expo-crypto', () => ({ randomUUID: () => 'uuid' }));
jest.mock('@varantis/core-analytics', () => ({ generateUUID: () => 'uuid', logEvent: jest.fn() }));
jest.mock('./connectAeropay', () => ({ connectAeropay: jest.fn() }));
jest.mock('../withdrawal/connectForWithdrawal', () => ({ connectForWithdrawal: jest.fn() }));

const { getState } = useCashierStore;

function whereTo(select: (method: CashierMethod) => void, more: Partial<CashierMethod>): string {
  // Clears the modal, the view, the visit and the recorded calls; otherwise the deposit run could
  // answer for the withdrawal run that follows it.
  cashierActions.close();
  forgetVisit();
  jest.clearAllMocks();
  const base = {
    type: 'Cards',
    isSaved: false,
    displayName: 'x',
    restriction: UNRESTRICTED,
    hiddenReasons: [],
  } as const;
  // The extra members are spread last, so a case overrides the unsaved, unrestricted card of the
  // base.
  select({ ...base, ...more });
  const [link] = jest.mocked(connectAeropay).mock.calls;
  // The connectors are asked before the store, because a linking method may leave the view as it
  // was. The reauth flag tells a renewal from a first link.
  if (link) return link[0]?.reauth ? 'renew the link' : 'link';
  if (jest.mocked(connectForWithdrawal).mock.calls.length > 0) return "the bank's page";
  // A modal wins over the view, since it lies on top of it.
  return getState().ui.modal?.type ?? getState().ui.view;
}

/**
 * A saved method with the reason 'Reauthenticate'; the table shows that PayPal ignores it while
 * Online Banking renews its link.
 */
const consent = { isSaved: true, hiddenReasons: ['Reauthenticate'] };

it.each<[Partial<CashierMethod>, string, string]>([
  [{ type: 'Cards' }, 'DEPOSIT_FORM', 'NUVEI_CASHIER_WITHDRAWAL'],
  [{ type: 'Cards', isSaved: true }, 'DEPOSIT_FORM', 'WITHDRAWAL_FORM'],
  // Only a bank's link can be renewed.
  [{ type: 'PayPal', ...consent }, 'DEPOSIT_FORM', 'WITHDRAWAL_FORM'],
  [{ type: 'Online Banking', ...consent }, 'renew the link', 'renew the link'],
  [{ type: 'Online Banking', provider: 'aeropay' }, 'link', 'link'],
  [{ type: 'Online Banking', provider: 'nuvei' }, 'DEPOSIT_FORM', "the bank's page"],
  [{ type: 'WireTransfer' }, 'NUVEI_CASHIER_DEPOSIT', 'NUVEI_CASHIER_WITHDRAWAL'],
  [{ type: 'ACH e-Check', isSaved: true }, 'NUVEI_CASHIER_DEPOSIT', 'NUVEI_CASHIER_WITHDRAWAL'],
  [{ type: 'Retail' }, 'RETAIL_TRANSACTION_INSTRUCTIONS', 'RETAIL_TRANSACTION_INSTRUCTIONS'],
])('leads with %j to %s, and for a withdrawal to %s', (method, deposit, withdrawal) => {
  // Both results are compared at once, so a failure shows the deposit and the withdrawal side by
  // side.
  expect([whereTo(selectDepositMethod, method), whereTo(selectWithdrawalMethod, method)]).toEqual([
    deposit,
    withdrawal,
  ]);
});
