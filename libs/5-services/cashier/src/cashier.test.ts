/*
 * Drives the cashier's public calls against a sandbox platform that stands in for the network, and
 * judges them by the store's state and by the requests that arrived. Before each test the flags,
 * storage and session start afresh and the player "vera" is logged in; tests that need another
 * player log in again. Rules on the platform make a path fail, answer emptily or hold its answer
 * until the rule is removed. Time is faked, so settle has to run before the effects of calls
 * nobody awaits can be checked.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { logEvent } from '@varantis/core-analytics';
import { authService, PamAuthAdapter } from '@varantis/core-auth';
import { hydratePersistedJurisdiction } from '@varantis/core-jurisdiction';
import { openAuthSession } from '@varantis/platform';
import { Kyc, type KycResult, type KycStatus } from '@varantis/core-kyc/store';
import { clearStorageForTests } from '@varantis/storage';
import { act, render } from '@testing-library/react-native';
import { createElement } from 'react';
import { createTestPlatform, type TestPlatform } from '../../../../sandbox/testPlatform';
import { cashierApi, getApiContextOrThrow } from './api';
import { showLinkedAccounts } from './bankLink/linkedAccounts';
import { isCoolingOff$, openDepositImperative, openWithdrawal } from './open';
import { buildRedirectUrls } from './payment/redirectUrls';
import { PaymentWebView } from './payment/PaymentWebView';
import { useCashierStore } from './store';
import { cashierActions } from './store/cashierActions';
import { depositValidator } from './store/selectors';

// Jest lifts these mocks above the imports, so a factory has to fetch what it needs itself, here
// through requireActual.
jest.mock('expo-crypto', () => ({ randomUUID: () => jest.requireActual('node:crypto').randomUUID() }));
jest.mock('@varantis/core-analytics', () => ({ generateUUID: () => 'uuid', logEvent: jest.fn() }));
jest.mock('@varantis/platform', () => ({
  ...jest.requireActual<object>('@varantis/platform'),
  openAuthSession: jest.fn(),
}));
/**
 * The factory below may refer to this object only because its name starts with "mock". It is read
 * at each getFlag call, so a test can set a flag after the modules have loaded.
 */
const mockFlags: Record<string, boolean> = {};
jest.mock('@varantis/feature-flags', () => {
  const actual = jest.requireActual<{ getFlag: (key: string) => boolean }>('@varantis/feature-flags');
  // What a test sets wins, even false, since ?? passes over only null and undefined. Next comes
  // the caller's default, and the real flag only if the caller gave none.
  const getFlag = (key: string, byDefault = actual.getFlag(key)) => mockFlags[key] ?? byDefault;
  return { ...actual, getFlag, OpenFeature: { getClient: () => ({ getBooleanValue: getFlag }) } };
});

const METHODS = '/deposit-methods';
const PERMISSIONS = '/permissions';

let platform: TestPlatform;

/**
 * Each round lets one real setImmediate pass, so that chains of promises move on, and then runs
 * the fake timers that are already due. Forty rounds carry a call through many requests in a row.
 * Timers with a longer delay stay where they are.
 */
const settle = async () => {
  for (let round = 0; round < 40; round += 1) {
    await new Promise<void>((resolve) => setImmediate(resolve));
    jest.advanceTimersByTime(0);
  }
};
const state = () => useCashierStore.getState();
/**
 * Counts the requests that reached the platform, so a retry shows as 2 and a call refused
 * beforehand as 0.
 */
const asked = (path: string) => platform.sent(path).length;
/**
 * The error is undefined both without a modal and with a modal of another type. toEqual passes
 * over undefined properties, so an expectation that names no error still fails when there is one.
 */
const shown = () => {
  const { isOpen, view, modal, nuveiIsFallback } = state().ui;
  return { isOpen, view, nuveiIsFallback, error: modal?.type === 'CASHIER_ERROR' ? modal.data.origin : undefined };
};

/**
 * Logs out first, so that a test can change players halfway. The name picks the sandbox account:
 * in the tests below "dora" may not deposit and "rhea" has deposits to refund.
 */
async function logIn(name: string) {
  await authService.logout();
  await authService.login({ username: `${name}@sandbox.test`, password: 'Sandbox1!' });
  await settle();
}

/**
 * Only the status is filled in; the cast covers the other fields of a result.
 */
const identify = (status: KycStatus) => Kyc.setResult({ status } as KycResult);

beforeEach(async () => {
  // settle waits for the real setImmediate. Were it faked too, the first round would never end and
  // the test would hang.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  // Emptied in place, since the mocked getFlag keeps reading this same object.
  for (const key of Object.keys(mockFlags)) delete mockFlags[key];
  isCoolingOff$.set(false);
  jest.mocked(logEvent).mockClear();
  platform = createTestPlatform();
  // Has to stand before the login below, whose requests would otherwise go to the real fetch.
  jest.spyOn(globalThis, 'fetch').mockImplementation(platform.fetch);
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  // Comes before the jurisdiction is read back from storage, or the previous test's would return.
  clearStorageForTests();
  await hydratePersistedJurisdiction();
  authService.reset();
  await authService.init(new PamAuthAdapter({ clearSessionOnInit: true }));
  await logIn('vera');
});

it('reads every answer of the payment service', async () => {
  const context = getApiContextOrThrow();
  await cashierApi.getDepositMethods(context, 'vrn', 1000);
  await cashierApi.getFirstTimeDepositMethods(context, 'vrn');
  // This id ties the calls together: the withdrawal is submitted under it and cancelled by it
  // further down.
  const { deviceTransactionId } = await cashierApi.getWithdrawalMethods(context, 'vrn');
  // Money that leaves the account is written as a negative amount: -2500 takes out 2500 cents.
  const withdrawal = {
    amount: { amount: -2500, currency: 'USD' },
    brand: 'vrn',
    paymentInstrumentId: 'x',
    deviceTransactionId,
  };
  expect(await cashierApi.submitWithdrawal(context, withdrawal)).toEqual({ isRejected: false });
  expect(await cashierApi.getPendingWithdrawals(context)).toHaveLength(1);
  await cashierApi.cancelWithdrawal(context, deviceTransactionId);
  await cashierApi.getRefundableDeposits(context);
  expect(await cashierApi.getWalletBalance(context)).toMatchObject({ cashBalance: 123_450 });
  await cashierApi.getAeropayCredentials(context);
  await cashierApi.connectPaymentMethod(context, { accountConnectionRequest: {} });
  expect((await cashierApi.confirmBankCode(context, '123456')).accounts).toHaveLength(1);
  // Set and then read back, so the test fails if the service accepts the lock without keeping it.
  await cashierApi.lockCancelWithdrawals(context, true);
  expect(await cashierApi.getPaymentsPreferences(context)).toMatchObject({ lockCancelWithdrawals: true });
});

it('offers a bank account no more that was linked and removed in the same visit', async () => {
  await openDepositImperative('HEADER');
  const { accounts } = await cashierApi.confirmBankCode(getApiContextOrThrow(), '123456');
  showLinkedAccounts(accounts);
  const methodId = accounts[0]!.id;
  cashierActions.openModal({
    type: 'DELETE_SAVED_PAYMENT',
    data: { methodId, displayName: 'Capitol Trust **6789', methodType: 'Online Banking' },
  });
  // Started, then settled, then awaited: settle runs any timers that are due while the removal is
  // still under way.
  const removal = cashierActions.deletePaymentMethod(methodId);
  await settle();
  await removal;
  expect(state().aeropay.bankAccounts).toEqual([]);
});

it('starts one deposit however often the button is pressed, and reports it in order', async () => {
  // The second call starts before the first has finished, and it brings other options. Still only
  // one request goes to each path.
  await Promise.all([openDepositImperative('HEADER'), openDepositImperative('HEADER', { requiredFunds: 1250 })]);
  expect([asked(PERMISSIONS), asked(METHODS)]).toEqual([1, 1]);
  expect(shown()).toEqual({ isOpen: true, view: 'QUICK_CASHIER', nuveiIsFallback: false });
  // The whole list is compared, so a repeated or additional event fails the test as much as a
  // wrong order.
  expect(jest.mocked(logEvent).mock.calls.map(([{ name }]) => name)).toEqual(['cashier_start', 'deposit_starts']);
});

// Each row holds the reason, how to bring it about, the origin of the error and the number of
// permission requests. The switch and a missing login refuse before anything is asked, hence 0. A
// check that keeps failing is tried once more, hence 2.
it.each([
  ['the kill switch', () => (mockFlags.ff_disableDepositAndWithdrawal = true), 'cashier_disabled', 0],
  ['an account that may not', () => logIn('dora'), 'permission_deposit', 1],
  ['a break from betting', () => isCoolingOff$.set(true), 'cool_off', 1],
  ['an identity to confirm', () => identify('awaiting-docs'), 'identity', 1],
  ['documents in review', () => identify('awaiting-review'), 'identity_review', 1],
  ['a check that fails twice', () => platform.rule({ path: PERMISSIONS, status: 500 }), 'opening', 2],
  ['nobody who is logged in', () => authService.logout(), 'opening', 0],
])('refuses a deposit because of %s', async (_why, arrange, error, requests) => {
  // Some arrangements return a promise and others a plain value such as true; await takes both.
  await arrange();
  await openDepositImperative('HEADER');
  expect(shown()).toMatchObject({ isOpen: false, error });
  // The methods are not asked for after a refusal, and the preloading mark must be gone, or the
  // cashier would still count as opening.
  expect([asked(PERMISSIONS), asked(METHODS), state().ui.isPreloading]).toEqual([requests, 0, false]);
});

it.each([null, 'approved', 'unknown'] as const)(
  'leaves a deposit to the service while the identity is %p',
  async (status) => {
    // With null no result is set, which covers a player whose identity this test has left alone.
    if (status) identify(status);
    await openDepositImperative('HEADER');
    expect(shown()).toMatchObject({ isOpen: true });
  },
);

it('asks again for what failed once, and takes no failure for a refusal', async () => {
  // With times: 1 only the first request meets the rule, and the second gets the sandbox's usual
  // answer. The rule for the methods answers 200 with a null body, which has to count as a failure
  // and be asked for again.
  platform.rule({ path: PERMISSIONS, status: 500, times: 1 });
  platform.rule({ path: METHODS, body: null, status: 200, times: 1 });
  await openDepositImperative('HEADER');
  expect(shown()).toMatchObject({ isOpen: true, view: 'QUICK_CASHIER', nuveiIsFallback: false });
  cashierActions.close();
  // No limit this time: the list of pending withdrawals keeps failing, and the withdrawal must
  // open without it.
  platform.rule({ path: '/pending-withdrawals', status: 500 });
  await openWithdrawal();
  expect(shown()).toMatchObject({ isOpen: true, view: 'WITHDRAWAL_METHODS' });
});

it('stops withdrawals with the same switch, the hosted ones included', async () => {
  mockFlags.ff_disableDepositAndWithdrawal = true;
  await openWithdrawal();
  expect(shown()).toMatchObject({ isOpen: false, error: 'cashier_disabled' });
});

it('closes with "Back" from the code of a hosted withdrawal, to which no other view led', async () => {
  // With this flag off, a withdrawal opens in the hosted view instead of the list of methods.
  mockFlags.ff_vrnPamCashierWithdrawalFlow = false;
  await openWithdrawal();
  expect(shown()).toMatchObject({ isOpen: true, view: 'NUVEI_CASHIER_WITHDRAWAL' });
  cashierActions.leaveView();
  expect(shown().isOpen).toBe(false);
});

it('asks for refunds before a withdrawal', async () => {
  await openWithdrawal();
  expect(shown()).toMatchObject({ isOpen: true, view: 'WITHDRAWAL_METHODS' });
  cashierActions.close();
  // The same call leads elsewhere only because the player differs: "rhea" has refundable deposits,
  // so these come before the methods.
  await logIn('rhea');
  await openWithdrawal();
  expect(shown()).toMatchObject({ isOpen: true, view: 'REFUNDABLE_DEPOSITS' });
});

it('falls back to the hosted cashier when the methods fail, and not for good', async () => {
  // Kept in a variable because the rule has no limit and lasts until it is removed below.
  const rule = platform.rule({ path: METHODS, status: 500 });
  await openDepositImperative('HEADER');
  expect(shown()).toMatchObject({ isOpen: true, view: 'NUVEI_CASHIER_DEPOSIT', nuveiIsFallback: true });
  cashierActions.close();
  platform.operator.controls.remove(rule);
  await openDepositImperative('HEADER');
  // The fallback mark has to be false again, not just the view changed, or the next opening would
  // inherit the failure.
  expect(shown()).toEqual({ isOpen: true, view: 'QUICK_CASHIER', nuveiIsFallback: false });
});

it('drops answers that come after the player has closed the cashier or left', async () => {
  await openDepositImperative('HEADER');
  // Requests to this path get no answer until the rule is removed, which puts the answer after the
  // closing.
  const held = platform.rule({ path: METHODS, hold: true });
  // Not awaited: the answer is held, so waiting here would never end.
  void cashierActions.fetchDepositMethods();
  void openWithdrawal();
  await settle();
  cashierActions.close();
  platform.operator.controls.remove(held);
  await settle();
  expect(shown().isOpen).toBe(false);

  await logIn('rhea');
  const heldRefunds = platform.rule({ path: '/refundable-deposits', hold: true });
  // Begun as "rhea" and finished after "vera" has logged in. The promise is kept so that the check
  // below runs once the late answer has been dealt with.
  const preparing = cashierActions.prepareWithdraw();
  await settle();
  await logIn('vera');
  platform.operator.controls.remove(heldRefunds);
  await preparing;
  const { refundableDeposits, walletBalance } = state().withdrawal;
  // Everything is still empty, so nothing read for the first player was written into the state of
  // the second.
  expect([refundableDeposits, walletBalance, state().paymentMethods.saved]).toEqual([[], null, []]);
});

it('counts a refund whose response was lost as what it was', async () => {
  await logIn('rhea');
  await openWithdrawal();
  const [deposit] = state().withdrawal.refundableDeposits;
  cashierActions.updateTransaction({ selectedRefundDeposit: deposit });
  // The platform carries out the refund before the error is thrown, so the money has moved
  // although the app sees a lost connection.
  jest.mocked(fetch).mockImplementation(async (url, init) => {
    const response = await platform.fetch(url, init);
    if (String(url).endsWith('/refunds')) throw new TypeError('connection lost');
    return response;
  });
  cashierActions.openModal({ type: 'REFUND_CONFIRM' });
  // Pressed twice at once, the refund must still be made once.
  await Promise.all([cashierActions.submitRefund(), cashierActions.submitRefund()]);
  expect(shown()).toEqual({ isOpen: true, view: 'REFUND_SUCCESS', nuveiIsFallback: false });
  expect(state().withdrawal.refundableDeposits).toHaveLength(1);
  // The amount is taken off 123,450 a single time; a second refund would show here as a lower
  // balance.
  expect(state().withdrawal.walletBalance).toMatchObject({ cashBalance: 123_450 - deposit!.refundableAmount });
});

describe("a provider's page", () => {
  const page = 'https://pay.test/1';

  // Plays one visit from opening to outcome and returns the error it leaves. Without a status the
  // player dismisses the page; with one, the page returns to the success address with that status
  // put in.
  async function visit(mode: 'account-connection' | undefined, status?: string) {
    const redirectUrls = buildRedirectUrls('Online Banking', mode ? 'withdrawal-connect' : 'deposit');
    const url = redirectUrls.success.replace('status=success', `status=${status}`);
    jest.mocked(openAuthSession).mockResolvedValueOnce(status ? { type: 'success', url } : { type: 'dismiss' });
    await act(async () => {
      cashierActions.updateTransaction({ redirectUrl: page, redirectUrls, redirectMode: mode });
      await settle();
      // The methods are read again before anything is said.
      await settle();
    });
    // Whatever the outcome, the redirect fields must be cleared, or the next visit could be judged
    // by the mode of this one.
    expect(state().transaction).toMatchObject({
      redirectUrl: undefined,
      redirectUrls: undefined,
      redirectMode: undefined,
    });
    return shown().error;
  }

  it('ends as what it was opened for, whatever the one before it was', async () => {
    await openDepositImperative('HEADER');
    // Rendered once for all three visits, so that anything the component remembers from one would
    // show in the next.
    render(createElement(PaymentWebView));
    expect(await visit('account-connection')).toBe('account_connection_closed');
    // shown reads the error from the open modal. Left open, this one would still be reported after
    // the next visit.
    cashierActions.closeModal();
    expect(await visit(undefined, 'failure')).toBeUndefined();
    expect(await visit('account-connection', 'failure')).toBe('withdrawal_connect');
    expect(openAuthSession).toHaveBeenCalledTimes(3);
  });

  it('returns to an address of the app', () => {
    // The method's name loses its space in the address: "Online Banking" becomes OnlineBanking.
    expect(buildRedirectUrls('Online Banking').pending).toMatch(
      /^https:\/\/[^/]+\/us\/ms\/bet\/payments\/pam-deposits\?from=OnlineBanking&status=pending$/,
    );
    setSettingsForTests({ edition: 'varantis-orlenza-online', casinoWebOrigin: 'https://casino.test' });
    expect(buildRedirectUrls('Cards').success).toMatch(
      /^https:\/\/casino.test\/us\/\w*\/casino\/payments\/pam-deposits\?/,
    );
    setSettingsForTests();
  });
});

// The rows sit on the edges: 499 fails and 500 passes with a minimum of 500, and 10,000 passes and
// 10,001 fails with a maximum of 10,000. An undefined maximum sets no limit. PayNearMe may go at 0
// cents, and Retail at 0 is stopped with the day's count used up.
it.each([
  ['Cards', 499, undefined, false, false],
  ['Cards', 500, undefined, false, true],
  ['Cards', 10_000, 10_000, false, true],
  ['Cards', 10_001, 10_000, false, false],
  ['PayNearMe', 0, undefined, false, true],
  ['Retail', 0, undefined, true, false],
])('%s of %i cents, at most %p, with the day used up: %p, may go: %p', (name, cents, most, isUsedUp, isValid) => {
  const check = { paymentMethodName: name, amountInCents: cents, maxAmountInCents: most, minAmountInCents: 500 };
  expect(depositValidator({ ...check, hasReachedMaxDepositCountPerDay: isUsedUp })).toEqual({ isValid });
});
