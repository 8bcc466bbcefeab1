/*
 * Runs the real submission code and store against a stubbed cashier API, to pin when a payment
 * keeps its reference and when it gets another. Each fetch of the deposit methods hands out the
 * next reference, r1, r2 and so on, so the references sent show which session paid. The setup
 * opens a fresh visit with a saved card and 2500 cents, and the tests then fail, decline, close or
 * lapse from there. A table at the end checks the instrument built for each kind of form.
 */
import { RequestFailedError } from '@varantis/core-networking';
import { cashierApi } from '../../api/cashierApi';
import type { DepositMethods, DepositRequest } from '../../api/schemas';
import { UNRESTRICTED, type CashierMethod } from '../../methods/types';
import { cashierActions, useCashierStore } from '../../store';
import { forgetVisit } from '../../store/cashierState';
import { buildDepositInstrument, type DepositFormData } from './buildDepositInstrument';
import { resumeUnconfirmedDeposit, submitDeposit, whenDepositAnswered } from './submitDeposit';

jest.mock('expo-crypto', () => ({ randomUUID: () => 'uuid' }));
jest.mock('@varantis/core-analytics', () => ({ generateUUID: () => 'uuid', logEvent: jest.fn() }));
// submitDeposit returns at once without a context, so one has to be there. Its globalId and
// universe also form the key under which an unconfirmed payment is kept on the device.
jest.mock('../../api/context', () => ({
  getApiContext: () => ({ jurisdictionCode: 'ms', universe: 'bq-ms', globalId: 'g', playerId: 'p' }),
}));

const method = (more: Partial<CashierMethod> = {}): CashierMethod => ({
  type: 'Cards',
  isSaved: true,
  id: 'upo-1',
  identifier: 'token-1',
  displayName: 'Visa',
  restriction: UNRESTRICTED,
  hiddenReasons: [],
  ...more,
});
const cvv: DepositFormData = { type: 'saved', userPaymentOptionId: 'upo-1', cvv: '123', billingZip: '' };

const { getState } = useCashierStore;
let submit: jest.SpiedFunction<typeof cashierApi.submitDeposit>;
let fetchMethods: jest.SpiedFunction<typeof cashierApi.getDepositMethods>;
const sent = () =>
  submit.mock.calls.map(([, { amount, reference }]: [unknown, DepositRequest]) => [amount.value, reference]);
/**
 * The data of the error modal, or undefined when another modal or none is open.
 */
const origin = () => (getState().ui.modal?.type === 'CASHIER_ERROR' ? getState().ui.modal?.data : undefined);

beforeEach(async () => {
  // Starts again for each test, so the fetch below always yields r1 and a test can name its
  // references.
  let orders = 0;
  submit = jest.spyOn(cashierApi, 'submitDeposit');
  fetchMethods = jest.spyOn(cashierApi, 'getDepositMethods');
  fetchMethods.mockImplementation(
    async () =>
      ({
        paymentMethods: [],
        paymentOptions: [],
        cvvRequired: true,
        deviceTransactionId: `r${++orders}`,
      }) as DepositMethods,
  );
  jest.spyOn(cashierApi, 'getWalletBalance').mockResolvedValue({ cashBalance: 1, playableBalance: 1 });
  // A decline is a known outcome: the kept payment is forgotten and the player may press again.
  submit.mockResolvedValue({ status: 'declined' });
  cashierActions.close();
  forgetVisit();
  await cashierActions.fetchDepositMethods();
  cashierActions.open('HEADER');
  cashierActions.updateTransaction({ selectedMethod: method(), amount: 2500 });
});

it('sends a payment again under its reference, and another one under a new one', async () => {
  submit.mockRejectedValueOnce(new RequestFailedError());
  await submitDeposit(cvv);
  expect(origin()).toMatchObject({ origin: 'deposit_unconfirmed' });
  await submitDeposit(cvv);
  cashierActions.updateTransaction({ amount: 5000 });
  await submitDeposit(cvv);
  await submitDeposit(cvv);
  cashierActions.selectMethod(method({ id: 'upo-2' }));
  await submitDeposit(cvv);
  // The five sends follow the pattern a, a, b, b, c: a retry after the lost answer, a new amount,
  // the same again after a decline, then another method.
  const references = sent().map(([, reference]) => reference);
  expect(references[1]).toBe(references[0]);
  expect(references[3]).toBe(references[2]);
  expect(new Set(references).size).toBe(3);
});

// The second column lists the deposits that the service reports as completed. With r1 among them,
// the kept record is dropped and the next payment needs a new reference.
it.each([
  ['its outcome is unknown', [], true],
  ['it has gone through after all', ['r1'], false],
])(
  'a payment without an answer keeps its reference after the cashier was closed while %s',
  async (_state, done, same) => {
    submit.mockRejectedValueOnce(new RequestFailedError());
    await submitDeposit(cvv);
    cashierActions.close();
    forgetVisit();
    await cashierActions.fetchDepositMethods();
    cashierActions.open('HEADER');
    const payments = done.map((reference) => ({ reference }));
    jest.spyOn(cashierApi, 'getCompletedDeposits').mockResolvedValue({ payments });
    await resumeUnconfirmedDeposit(() => true);
    // The same method and amount as before, since a recalled reference is reused only if both
    // match what it was kept for.
    cashierActions.updateTransaction({ selectedMethod: method(), amount: 2500 });
    await submitDeposit(cvv);
    const [first, second] = sent().map(([, reference]) => reference);
    expect([first, second === first]).toEqual(['r1', same]);
  },
);

it('pays under a new session when the old one has lapsed, but sends a payment again as it was', async () => {
  const lapse = () =>
    useCashierStore.setState(({ paymentMethods }) => ({
      paymentMethods: { ...paymentMethods, openedOrder: { expiresAt: new Date(Date.now() - 1).toISOString() } },
    }));
  lapse();
  await submitDeposit(cvv);
  // The second lapse changes nothing: a matching payment returns its reference before the
  // session's expiry is looked at, so r2 goes out twice.
  lapse();
  await submitDeposit(cvv);
  expect(sent()).toEqual([
    [2500, 'r2'],
    [2500, 'r2'],
  ]);
});

it('sends nothing without a reference of its own', async () => {
  await submitDeposit(cvv);
  cashierActions.updateTransaction({ amount: 5000 });
  // The session still holds the reference already used for 2500 cents. The payment of 5000 needs a
  // renewal, and when that fails it stops before the request.
  fetchMethods.mockRejectedValue(new RequestFailedError());
  await submitDeposit(cvv);
  expect(sent()).toHaveLength(1);
  expect(origin()).toMatchObject({ origin: 'deposit', code: 'NO_REFERENCE' });
});

it.each([undefined, 0, 499])('never sends %p cents', async (amount) => {
  for (const type of ['Cards', 'PayNearMe'] as const) {
    cashierActions.updateTransaction({ selectedMethod: method({ type }), amount });
    // Undefined and 0 are refused for both methods by the check for an amount above 0. The 499 has
    // to fail the validation instead, and is tried with the card only.
    if (amount !== 499 || type === 'Cards') await submitDeposit(cvv);
  }
  expect(sent()).toEqual([]);
});

it('shows nothing of a payment whose cashier was closed, and lets the next visit wait for it', async () => {
  let answer = (_: { status: 'approved' }) => {};
  submit.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const paying = submitDeposit(cvv);
  // One microtask lets the submission take its reference and pass the visit check that follows, so
  // the cashier is closed with the payment already under way.
  await Promise.resolve();
  cashierActions.close();
  let isAnswered = false;
  void whenDepositAnswered().then(() => (isAnswered = true));
  // A full turn of the event loop runs the pending microtasks, so an isAnswered that is still
  // false shows real waiting.
  await new Promise((resolve) => jest.requireActual<typeof import('node:timers')>('node:timers').setImmediate(resolve));
  expect(isAnswered).toBe(false);
  answer({ status: 'approved' });
  await paying;
  await whenDepositAnswered();
  expect(getState().ui).toMatchObject({ isOpen: false, view: 'QUICK_CASHIER' });
});

// Each row holds the form, changes to the saved card, the jurisdiction and the expected
// instrument. A saved method goes by its identifier, token-1, not its id, and an empty cvv leaves
// out values altogether.
it.each<[DepositFormData, Partial<CashierMethod>, string, object]>([
  [cvv, {}, 'ms', { method: 'stored', id: 'token-1', values: { cvv: '123' } }],
  [{ ...cvv, cvv: '', billingZip: '39201' }, {}, 'ms', { method: 'stored', id: 'token-1' }],
  [cvv, { type: 'Venmo' }, 'ms', { method: 'stored', id: 'token-1' }],
  [
    { type: 'paypal', signPayPalBillingAgreement: false },
    { type: 'PayPal' },
    'ms',
    { method: 'stored', id: 'token-1', values: { signed: false } },
  ],
  [
    { type: 'ibt' },
    { type: 'Online Banking', isSaved: false, provider: 'nuvei' },
    'ON',
    { method: 'Online Banking', country: 'CAN', save: true, provider: 'nuvei' },
  ],
  [{ type: 'paynearme' }, { type: 'PayNearMe', isSaved: false }, 'ms', { method: 'PayNearMe', save: true }],
])('pays by %j with %j in "%s"', (formData, more, code, instrument) => {
  // toStrictEqual also rejects keys set to undefined, which toEqual would let pass.
  expect(buildDepositInstrument(formData, method(more), code, true)).toStrictEqual(instrument);
});
