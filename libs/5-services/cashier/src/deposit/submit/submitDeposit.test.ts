/*
 * Runs submitDeposit against the cashier's store and the deposits outcomes, with the API calls,
 * the toast, the flags and the other-tab check replaced. A test sets what the service answers and
 * what findDeposit finds, then moves the fake clock, since the outcome is polled for. It plays the
 * provider's page through the two popup functions, and reads the result from the modal, the view,
 * the toast and deposits.open$. beforeEach sets the shared flags and spies anew and opens the
 * cashier with a saved card and 2500 cents.
 */
import { RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { clearStorageForTests } from '@varantis/storage';
import { showToast } from '@varantis/ui/Toast';
import { cashierApi } from '../../api/cashierApi';
import type { DepositMethods, DepositRecord, DepositRequest } from '../../api/schemas';
import { UNRESTRICTED, type CashierMethod } from '../../methods/types';
import { isCashierWanted$ } from '../../open';
import { runErrorAction } from '../../modals/errorActions';
import { useCashierStore } from '../../store';
import { cashierActions } from '../../store/cashierActions';
import { forgetVisit } from '../../store/cashierState';
import {
  showExternalPaymentPopupClosedBeforeCompletedError,
  showExternalPaymentPopupSuccess,
} from '../../store/providerPage';
import { buildDepositInstrument, type DepositFormData } from './buildDepositInstrument';
import { deposits } from './deposits';
import { submitDeposit } from './submitDeposit';

jest.mock('expo-crypto', () => ({ randomUUID: () => 'uuid' }));
jest.mock('@varantis/core-analytics', () => ({ generateUUID: () => 'uuid', logEvent: jest.fn() }));
jest.mock('@varantis/ui/Toast', () => ({ showToast: jest.fn() }));
jest.mock('../../api/context', () => {
  const getApiContext = () => ({ jurisdictionCode: 'ms', universe: 'bq-ms', globalId: 'g', playerId: 'p' });
  return { getApiContext, getApiContextOrThrow: getApiContext };
});
/**
 * Jest lifts the mocks above the imports and lets a factory refer to an outer variable only if its
 * name begins with mock. It is read at each call, so a test can change it midway.
 */
let mockIsInOtherTab = false;
jest.mock('@varantis/platform', () => ({
  ...jest.requireActual<object>('@varantis/platform'),
  isRunningInTab: async () => mockIsInOtherTab,
}));
let mockIsSwitchedOff = false;
jest.mock('../../flags/cashierFlags', () => ({ isCashierDisabled: () => mockIsSwitchedOff }));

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
let find: jest.SpiedFunction<typeof cashierApi.findDeposit>;
let fetchMethods: jest.SpiedFunction<typeof cashierApi.getDepositMethods>;
const sent = () =>
  submit.mock.calls.map(([, { amount, reference }]: [unknown, DepositRequest]) => [amount.value, reference]);
/**
 * The whole data of an open error modal, not just its origin, and undefined with no modal or one
 * of another type.
 */
const origin = () => (getState().ui.modal?.type === 'CASHIER_ERROR' ? getState().ui.modal?.data : undefined);

/**
 * Runs the timers that fall due and lets promises settle between them, so pass(0) is enough for
 * work that waits for no timer.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(async () => {
  clearStorageForTests();
  jest.mocked(showToast).mockClear();
  playerScope.change();
  mockIsSwitchedOff = false;
  mockIsInOtherTab = false;
  isCashierWanted$.set(true);
  find = jest.spyOn(cashierApi, 'findDeposit');
  // Each fetch of the methods hands out the next reference: the one below takes r1, so a test's
  // first payment carries r1 and a renewed session r2.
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
  submit.mockResolvedValue({ status: 'declined' });
  cashierActions.close();
  forgetVisit();
  await cashierActions.fetchDepositMethods();
  cashierActions.open('HEADER');
  cashierActions.updateTransaction({ selectedMethod: method(), amount: 2500 });
});

const record = (more: Partial<DepositRecord>): DepositRecord => ({
  status: 'approved',
  isAwaitingPlayer: false,
  isRefunded: false,
  ...more,
});
/**
 * What isDecided takes as open, except for a PayNearMe payment whose page was shown.
 */
const undecided = () => record({ status: 'pending', isAwaitingPlayer: true });
/** The service ends a payment that waits for the player. */
const takeCancellations = () =>
  jest.spyOn(cashierApi, 'cancelDeposit').mockImplementation(async () => {
    // cancelProvably believes the record and not the answer to the cancellation, so the next
    // lookup has to say declined.
    find.mockResolvedValue(record({ status: 'declined' }));
  });
/**
 * Checks that the question is open before answering it. The answer stays at cancel unless
 * openAgain is run, and pass(0) lets the waiting payment go on.
 */
const answerQuestion = async (action: 'openAgain' | 'close') => {
  expect(origin()).toMatchObject({ origin: 'payment_unfinished' });
  runErrorAction(action);
  await pass(0);
};
const reopen = async () => {
  cashierActions.close();
  forgetVisit();
  await cashierActions.fetchDepositMethods();
  await deposits.resume();
  cashierActions.open('HEADER');
  cashierActions.updateTransaction({ selectedMethod: method(), amount: 2500 });
};

it('tries a declined payment again under a new reference, since the old one would be declined for ever', async () => {
  // The set-up's answer declines both. r2 can only come from a second fetch of the methods.
  await submitDeposit(cvv);
  await submitDeposit(cvv);
  expect(sent()).toEqual([
    [2500, 'r1'],
    [2500, 'r2'],
  ]);
});

it('sends no second payment before it is known what became of the first, also after the cashier was closed', async () => {
  submit.mockRejectedValueOnce(new RequestFailedError());
  find.mockResolvedValue(undefined);
  void submitDeposit(cvv);
  await pass(3000);
  await reopen();
  await submitDeposit(cvv);
  expect([sent(), origin()]).toEqual([[[2500, 'r1']], undefined]);

  // Once the first payment is known as paid, 2500 cents are told as $25.00 and the next may go
  // out.
  find.mockResolvedValue(record({}));
  await pass(10_000);
  expect(showToast).toHaveBeenCalledWith('$25.00 is in your account');
  await submitDeposit(cvv);
  expect(sent()).toHaveLength(2);
});

it.each([
  ['without an answer', new RequestFailedError()],
  [
    'with an error that has a title',
    new ResponseNotOKError(
      Response.json({ code: 'busy', message: 'Busy.', title: 'Too many payments' }, { status: 503 }),
    ),
  ],
])('says that a payment never arrived only after the record had its time to show it: %s', async (_how, error) => {
  submit.mockRejectedValueOnce(error);
  find.mockResolvedValue(undefined);
  void submitDeposit(cvv);
  // The error has to come between 80 and 95 seconds after the start; sooner it might call a
  // payment uncharged that the record shows late.
  await pass(80_000);
  expect(origin()).toBeUndefined();
  await pass(15_000);
  expect(origin()).toMatchObject({ origin: 'deposit', message: expect.stringContaining('nothing was charged') });
  // The second row's title belongs to an answer that proved nothing, so it must not head the
  // message.
  expect(origin()).not.toHaveProperty('title');
});

it.each<[string, Partial<DepositRecord>, object]>([
  ['paid all the same', {}, { view: 'SUCCESS' }],
  ['put off', { status: 'pending' }, { view: 'SUCCESS' }],
  ['declined', { status: 'declined', message: 'No.' }, { modal: { data: { origin: 'deposit', message: 'No.' } } }],
  ['left undecided', { status: 'pending', isAwaitingPlayer: true }, { view: 'QUICK_CASHIER', modal: null }],
])("asks the service how a payment on its provider's page went: %s", async (_how, found, ui) => {
  const cancel = takeCancellations();
  submit.mockResolvedValue({ status: 'pending', redirectUrl: 'https://pay.test' });
  find.mockResolvedValue(record(found));
  void submitDeposit(cvv);
  // Five minutes on the page must not end the payment, whose address stays in the store.
  await pass(300_000);
  expect(getState().transaction.redirectUrl).toBe('https://pay.test');
  if (found.isAwaitingPlayer) showExternalPaymentPopupClosedBeforeCompletedError();
  // An address can be written by anybody.
  else showExternalPaymentPopupSuccess();
  await pass(10_000);
  if (found.isAwaitingPlayer) await answerQuestion('close');
  expect(getState().ui).toMatchObject(ui);
  expect(cancel).toHaveBeenCalledTimes(found.isAwaitingPlayer ? 1 : 0);
  // The player's own "Cancel Payment" is confirmed in passing.
  expect(jest.mocked(showToast).mock.calls).toEqual(
    found.isAwaitingPlayer ? [['Your payment was cancelled, and nothing was charged.']] : [],
  );
});

/** The provider's page has led back as approved, which nothing confirms yet. */
const returnFromPage = async () => {
  const cancel = takeCancellations();
  submit.mockResolvedValue({ status: 'pending', redirectUrl: 'https://pay.test' });
  find.mockResolvedValue(undecided());
  void submitDeposit(cvv);
  await pass(1000);
  // Leading back sets returnedAt, so no question is asked, and readRecord reports the payment as
  // undecided until mayTakeMs has passed.
  showExternalPaymentPopupSuccess();
  await pass(0);
  return cancel;
};

it.each([
  ['in the cashier', async () => {}],
  ['elsewhere', async () => cashierActions.close()],
  [
    'after a restart',
    async () => {
      // Plays the restart together with resume: the payment is taken up from what was kept,
      // returnedAt included.
      playerScope.change();
      await deposits.resume();
    },
  ],
])('waits without a question for what a provider confirms late, and tells it %s', async (where, leave) => {
  const cancel = await returnFromPage();
  await pass(10_000);
  await leave();
  await pass(60_000);
  expect([origin(), cancel.mock.calls.length, deposits.open$.one!.state.peek()]).toEqual([undefined, 0, 'findingOut']);
  find.mockResolvedValue(record({}));
  await pass(10_000);
  if (where === 'in the cashier') expect(getState().ui).toMatchObject({ view: 'SUCCESS', modal: null });
  else expect(showToast).toHaveBeenCalledWith('$25.00 is in your account');
});

it('cancels nothing at once for the tab that paid and was closed, since only that one knew of an approval', async () => {
  const cancel = takeCancellations();
  submit.mockResolvedValue({ status: 'pending', redirectUrl: 'https://pay.test' });
  find.mockResolvedValue(undecided());
  void submitDeposit(cvv);
  await pass(1000);
  // As if the tab that paid were still open beside this one. Each time cancelUndecided sees it,
  // returnedAt is set to now, so the wait starts again.
  mockIsInOtherTab = true;
  playerScope.change();
  await deposits.resume();
  await pass(30_000);
  mockIsInOtherTab = false;
  // A minute after that tab has gone, the wait from its last sighting is still running; the next
  // minute ends it with one cancellation.
  await pass(60_000);
  expect(cancel).not.toHaveBeenCalled();
  await pass(60_000);
  expect([cancel.mock.calls.length, deposits.open$.peek()]).toEqual([1, {}]);
});

it.each([
  ['in the cashier', () => {}, { origin: 'deposit', message: expect.stringContaining("wasn't confirmed") }],
  ['elsewhere', () => cashierActions.close(), { origin: 'late_failure', message: 'Nothing was charged.' }],
])('ends what a provider never confirms, and says so %s', async (_where, leave, told) => {
  const cancel = await returnFromPage();
  leave();
  // Past mayTakeMs the payment is cancelled. As returnedAt is set, endOfCancelled gives
  // NOT_CONFIRMED, which isAbandoned does not count, so a player who has closed the cashier is
  // told too.
  await pass(110_000);
  expect(cancel).toHaveBeenCalledTimes(1);
  expect([origin(), deposits.open$.peek()]).toEqual([expect.objectContaining(told), {}]);
});

it("asks nobody to finish a payment whose code they take to a shop's register, though the network is gone", async () => {
  const cancel = takeCancellations();
  cashierActions.updateTransaction({ selectedMethod: method({ type: 'PayNearMe' }) });
  submit.mockResolvedValue({ status: 'pending', redirectUrl: 'https://pay.test' });
  find.mockRejectedValue(new Error('Network request failed'));
  void submitDeposit(cvv);
  await pass(0);
  showExternalPaymentPopupClosedBeforeCompletedError();
  // PayNearMe is left out of mayBeUnfinished, so closing its page asks nothing, even while the
  // lookups fail.
  await pass(30_000);
  expect(origin()).toBeUndefined();
  // hadPage makes this undecided record count as decided for PayNearMe, so the payment is done
  // without a cancellation.
  find.mockResolvedValue(undecided());
  await pass(10_000);
  expect([getState().ui.view, cancel.mock.calls.length, deposits.open$.peek()]).toEqual(['FULL_CASHIER', 0, {}]);
});

it("leads back to the provider's page whoever left it for a code, and takes no second payment", async () => {
  const cancel = takeCancellations();
  submit.mockResolvedValue({ status: 'pending', redirectUrl: 'https://pay.test' });
  find.mockResolvedValue(undecided());
  void submitDeposit(cvv);
  await pass(0);
  // The network is back a moment later than the player.
  for (let look = 0; look < 3; look += 1) find.mockRejectedValueOnce(new Error('Network request failed'));
  // The looks at 0, 1.5 and 3 seconds fail and the one at 4.5 finds it undecided, so the question
  // is there within 5.
  showExternalPaymentPopupClosedBeforeCompletedError();
  await pass(5000);
  await answerQuestion('openAgain');
  // The same address again, from the loop in sendDeposit, without a second request.
  expect(getState().transaction.redirectUrl).toBe('https://pay.test');

  showExternalPaymentPopupClosedBeforeCompletedError();
  await pass(5000);
  // They have approved it in their bank's app meanwhile.
  expect(origin()).toMatchObject({ origin: 'payment_unfinished' });
  find.mockResolvedValue(record({}));
  // closeOnceDecided looks every 1.5 seconds while the question is open, and closes it by itself.
  await pass(5000);
  expect(getState().ui).toMatchObject({ view: 'SUCCESS', modal: null });
  expect([sent().length, cancel.mock.calls.length]).toEqual([1, 0]);
});

it('asks nobody to finish a payment who has closed the cashier, and ends it', async () => {
  const cancel = takeCancellations();
  submit.mockResolvedValue({ status: 'pending', redirectUrl: 'https://pay.test' });
  find.mockResolvedValue(undecided());
  void submitDeposit(cvv);
  await pass(0);
  showExternalPaymentPopupClosedBeforeCompletedError();
  await pass(5000);
  expect(origin()).toMatchObject({ origin: 'payment_unfinished' });
  cashierActions.close();
  // Closing the cashier leaves no answer, so readRecord takes over and cancelUndecided cancels
  // after three looks, at 4.5 seconds. PAGE_CLOSED counts as abandoned, so nothing is told.
  await pass(10_000);
  expect([getState().ui.modal, cancel.mock.calls.length, deposits.open$.peek()]).toEqual([null, 1, {}]);
});

it('opens no page of a provider for a player who has closed the cashier since', async () => {
  takeCancellations();
  let answer = (_: { status: 'pending'; redirectUrl: string }) => {};
  submit.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  find.mockResolvedValue(undecided());
  void submitDeposit(cvv);
  // Lets the payment be sent, and its visit marked, before the cashier closes.
  await pass(0);
  cashierActions.close();
  answer({ status: 'pending', redirectUrl: 'https://pay.test' });
  await pass(10_000);
  expect([getState().transaction.redirectUrl, getState().ui.modal]).toEqual([undefined, null]);
  expect(deposits.open$.peek()).toEqual({});
});

it('calls no payment cancelled before its record does, whatever else answered', async () => {
  // The cancellation succeeds but the record stays undecided, so cancelProvably throws and the
  // payment stays open.
  const cancel = jest.spyOn(cashierApi, 'cancelDeposit').mockResolvedValue();
  submit.mockResolvedValue({ status: 'pending', redirectUrl: 'https://pay.test' });
  find.mockResolvedValue(undecided());
  void submitDeposit(cvv);
  await pass(0);
  showExternalPaymentPopupClosedBeforeCompletedError();
  await pass(5000);
  await answerQuestion('close');
  await pass(5000);
  expect(cancel).toHaveBeenCalled();
  expect([origin(), deposits.open$.one!.state.peek()]).toEqual([undefined, 'findingOut']);
  find.mockResolvedValue(record({}));
  await pass(10_000);
  expect(getState().ui.view).toBe('SUCCESS');
});

it.each(['PayPal', 'PayNearMe'] as const)(
  'ends a payment by %s whose page was lost with the answer, so that the next try shows it',
  async (type) => {
    takeCancellations();
    cashierActions.updateTransaction({ selectedMethod: method({ type }) });
    submit.mockRejectedValueOnce(new RequestFailedError());
    // The answer never came, so hadPage is unset: even PayNearMe counts as undecided here, is
    // cancelled and ends as NO_PAGE.
    find.mockResolvedValue(undecided());
    void submitDeposit(cvv);
    await pass(10_000);
    expect(origin()).toMatchObject({ origin: 'deposit', message: expect.stringContaining("page didn't open") });
  },
);

it.each([
  ['PayNearMe', 0],
  ['PayPal', 1],
] as const)(
  'after a restart on its page, a payment by %s is taken back %d times, and nobody is alarmed',
  async (type, times) => {
    const cancel = takeCancellations();
    cashierActions.updateTransaction({ selectedMethod: method({ type }) });
    submit.mockResolvedValue({ status: 'pending', redirectUrl: 'https://pay.test' });
    find.mockResolvedValue(undecided());
    void submitDeposit(cvv);
    await pass(1000);
    // hadPage was kept before the page opened. After the restart it makes the PayNearMe record
    // decided, with 0 cancellations, while PayPal is cancelled once and silently as PAGE_CLOSED.
    playerScope.change();
    await deposits.resume();
    await pass(10_000);
    expect(cancel).toHaveBeenCalledTimes(times);
    expect([deposits.open$.peek(), getState().ui.modal]).toEqual([{}, null]);
  },
);

it("leaves a payment alone after a restart, whose player may be on the provider's page, until they want to pay anew", async () => {
  const cancel = takeCancellations();
  submit.mockRejectedValue(new RequestFailedError());
  find.mockResolvedValue(undecided());
  // While the cashier isn't wanted, cancelUndecided waits up to 15 seconds and then throws
  // UNDECIDED, which leaves the payment open.
  isCashierWanted$.set(false);
  void submitDeposit(cvv);
  await pass(60_000);
  expect(cancel).not.toHaveBeenCalled();
  isCashierWanted$.set(true);
  await pass(10_000);
  expect(cancel).toHaveBeenCalledTimes(1);
});

it('charges nothing once payments are switched off, though the form is open and the card was read', async () => {
  // The form's data may come from a function. The switch falls while it runs, so the flag has to
  // be checked after it too; the second call meets it from the start.
  const source = async () => {
    mockIsSwitchedOff = true;
    return cvv;
  };
  await submitDeposit(source);
  await submitDeposit(cvv);
  expect([sent(), origin()]).toEqual([[], { origin: 'cashier_disabled' }]);
});

it('pays under a new session when the old one has lapsed', async () => {
  useCashierStore.setState(({ paymentMethods }) => ({
    paymentMethods: { ...paymentMethods, openedOrder: { expiresAt: new Date(Date.now() - 1).toISOString() } },
  }));
  await submitDeposit(cvv);
  expect(sent()).toEqual([[2500, 'r2']]);
});

it('charges no fee that came with a new session and was never read', async () => {
  await submitDeposit(cvv);
  // The second try fetches r9 with a fee of 395 cents and stops at NEW_FEE. The third may charge
  // it, as the player has had it before them.
  fetchMethods.mockResolvedValue({ paymentMethods: [], deviceTransactionId: 'r9', fee: 395 } as never);
  await submitDeposit(cvv);
  expect([sent(), origin()]).toEqual([[[2500, 'r1']], expect.objectContaining({ code: 'NEW_FEE' })]);
  await submitDeposit(cvv);
  expect(sent()).toEqual([
    [2500, 'r1'],
    [2500, 'r9'],
  ]);
  fetchMethods.mockResolvedValue({ paymentMethods: [], deviceTransactionId: 'r10', fee: 495 } as never);
  // Here the fee rises from 395 to 495 with a fetch made while the form's data is awaited, and
  // again nothing may be sent.
  const approveElsewhere = async () => {
    await cashierActions.fetchDepositMethods();
    return cvv;
  };
  await submitDeposit(approveElsewhere);
  expect(sent()).toHaveLength(2);
});

it('sends nothing without a reference of its own', async () => {
  await submitDeposit(cvv);
  cashierActions.updateTransaction({ amount: 5000 });
  // r1 is used up and the failed fetch brings no other, so the try stops before the request.
  fetchMethods.mockRejectedValue(new RequestFailedError());
  await submitDeposit(cvv);
  expect(sent()).toHaveLength(1);
  expect(origin()).toMatchObject({ origin: 'deposit', code: 'NO_REFERENCE' });
});

// 499 is an amount that is there but too small; the second type shows that the check isn't the
// card's alone.
it.each([undefined, 0, 499])('never sends %p cents', async (amount) => {
  for (const type of ['Cards', 'PayNearMe'] as const) {
    cashierActions.updateTransaction({ selectedMethod: method({ type }), amount });
    await submitDeposit(cvv);
  }
  expect(sent()).toEqual([]);
});

// Each row gives the form's data, changes to the method, the jurisdiction and the instrument. They
// show that a zip without a cvv and a cvv for Venmo are dropped, that a null identifier gives way
// to the id, that signed is sent even when false, and that ON makes the country CAN.
it.each<[DepositFormData, Partial<CashierMethod>, string, object]>([
  [cvv, {}, 'ms', { method: 'stored', id: 'token-1', values: { cvv: '123' } }],
  [{ ...cvv, cvv: '', billingZip: '39201' }, {}, 'ms', { method: 'stored', id: 'token-1' }],
  [cvv, { type: 'Venmo' }, 'ms', { method: 'stored', id: 'token-1' }],
  [cvv, { type: 'Venmo', identifier: null }, 'ms', { method: 'stored', id: 'upo-1' }],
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
  // Strict, because toEqual would pass a key that is there with the value undefined; values and
  // provider have to be left out.
  expect(buildDepositInstrument(formData, method(more), code, true)).toStrictEqual(instrument);
});
