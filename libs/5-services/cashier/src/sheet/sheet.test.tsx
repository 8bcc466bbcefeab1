/*
 * Tests the sheet's parts against the real store, with analytics, ids and the network replaced by
 * mocks. Most tests drive the cashier through its actions and then look at the store, the screen
 * or the reports sent. Buttons and notices ignore a press just after they appear or change, so
 * many steps move the clock on by 400 ms before a press that should count.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { logEvent } from '@varantis/core-analytics';
import { monitoring } from '@varantis/core-monitoring';
import { UpdatesManager } from '@varantis/core-updates';
import { Text } from 'react-native';
import { CashierSubmitButton } from '../deposit/submit/CashierSubmitButton';
import { useAutoSelectMethod } from '../methodList/useAutoSelectMethod';
import { UNRESTRICTED, type CashierMethod } from '../methods/types';
import { CashierModalContainer } from '../modals/CashierModalContainer';
import { recoverFromCrash } from '../modals/errorActions';
import { useCashierStore } from '../store';
import { cashierActions } from '../store/cashierActions';
import type { CashierState } from '../store/types';
import { assign, forgetVisit } from '../store/cashierState';
import { WithdrawalFormScreen } from '../withdrawal/WithdrawalFormScreen';
import { CashierDrawer } from './CashierDrawer';
import { CashierErrorBoundary } from './CashierErrorBoundary';
import { useCashierAnalyticsSession } from './useCashierAnalyticsSession';

jest.mock('@varantis/core-analytics', () => ({ generateUUID: () => 'uuid', logEvent: jest.fn() }));
// The same id each time, which is why two visits in one test both report "session-1".
jest.mock('expo-crypto', () => ({ randomUUID: () => 'session-1' }));
jest.mock('expo-network', () => ({
  addNetworkStateListener: () => ({ remove: () => {} }),
  getNetworkStateAsync: async () => ({ isConnected: true }),
}));

const { getState, setState } = useCashierStore;
const ui = (fields: Partial<CashierState['ui']>) => setState(({ ui: current }) => ({ ui: { ...current, ...fields } }));

const card = (more: Partial<CashierMethod>): CashierMethod => ({
  type: 'Cards',
  isSaved: true,
  displayName: 'card',
  restriction: UNRESTRICTED,
  hiddenReasons: [],
  ...more,
});

// The store outlives a test. Closing comes before forgetting, as in the drawer, which forgets a
// visit only once the cashier is no longer open.
beforeEach(() => {
  cashierActions.close();
  forgetVisit();
});

it.each([
  ['Deposit', <CashierSubmitButton key="deposit" isLoading={false} submitEnabled onSubmit={() => {}} />],
  ['Withdraw', <WithdrawalFormScreen key="withdrawal" />],
])('takes no press on "%s" that was meant for what was there before', (name, screenOfButton) => {
  // Amounts are in cents: 2500 reads "$25.00" on the button and lies within the balance of 9000.
  assign('withdrawal', { withdrawableBalance: 9000 });
  cashierActions.updateTransaction({ selectedMethod: card({}), amount: 2500 });
  render(screenOfButton);
  // A press counts as taken if it logs something. Earlier calls are cleared first, so that the
  // result belongs to this press alone.
  const presses = () => {
    jest.mocked(logEvent).mockClear();
    fireEvent.press(screen.getByRole('button', { name: `${name} $25.00` }));
    return jest.mocked(logEvent).mock.calls.length;
  };
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  expect(presses()).toBe(0);
  pass(400);
  act(() => cashierActions.openModal({ type: 'CASHIER_ERROR', data: { origin: 'late_failure' } }));
  pass(400);
  // The button has been there for 800 ms by now, but a modal covered it for the last 400, so its
  // wait begins again when the modal goes.
  act(() => cashierActions.closeModal());
  expect(presses()).toBe(0);
  pass(400);
  if (name === 'Deposit') {
    // A changed fee also restarts the wait, though the button is still named "Deposit $25.00".
    // Only the deposit's row goes through this step.
    act(() => assign('paymentMethods', { fee: 395 }));
    expect(presses()).toBe(0);
    pass(400);
  }
  expect(presses()).toBeGreaterThan(0);
});

it('takes no answer to what has only just come up, also in the place of another notice', () => {
  render(<CashierModalContainer onResetErrorBoundary={() => {}} />);
  const close = () => fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  const title = "Your withdrawal didn't go through";
  // The second notice replaces the first, which is still up after its 400 ms. Its title is the
  // same and only the message differs, yet the early press must fail again: the wait belongs to
  // the notice and not to the container.
  for (const message of ['$25.00 is back in your balance.', '$40.00 is back in your balance.']) {
    act(() => cashierActions.openModal({ type: 'CASHIER_ERROR', data: { origin: 'late_failure', title, message } }));
    close();
    expect(getState().ui.modal).not.toBeNull();
    act(() => jest.advanceTimersByTime(400));
  }
  close();
  expect(getState().ui.modal).toBeNull();
});

it('reports a visit from its opening to the view, or the error, that it ended on', () => {
  const reports: unknown[] = [];
  jest.spyOn(monitoring, 'captureUserEvent').mockImplementation(({ metric, domain, context }) => {
    // The context arrives as JSON text. An opening has no closedFromView, so it's read as
    // undefined.
    const { sessionId, closedFromView } = JSON.parse(context ?? '') as Record<string, string>;
    reports.push([metric, domain, sessionId, closedFromView]);
  });
  renderHook(() =>
    useCashierAnalyticsSession(
      useCashierStore((state) => state.ui.isOpen),
      useCashierStore((state) => state.ui.entryPoint),
    ),
  );
  // Each action has its own `act`, so that the hook's effects run between them. In a single one,
  // the opening and the closing could merge into no change at all.
  act(() => cashierActions.open('WITHDRAWAL'));
  act(() => cashierActions.navigate('WITHDRAWAL_FORM'));
  act(() => cashierActions.close());
  act(() => cashierActions.open('HEADER'));
  // With an error up, the closing names "Error Modal" in place of the view beneath it.
  act(() => cashierActions.openModal({ type: 'CASHIER_ERROR', data: { origin: 'permission_deposit' } }));
  act(() => cashierActions.close());
  expect(reports).toEqual([
    ['session.open', 'withdrawal', 'session-1', undefined],
    ['session.close', 'withdrawal', 'session-1', 'Withdrawal Form'],
    ['session.open', 'deposit', 'session-1', undefined],
    ['session.close', 'deposit', 'session-1', 'Error Modal'],
  ]);
});

it('shows another view after a crash, and leaves when there is none', () => {
  // The crash is provoked, and the boundary would print it to the console.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const Views = () => {
    const view = useCashierStore((state) => state.ui.view);
    if (view !== 'QUICK_CASHIER') throw new Error('broken');
    return <Text>methods</Text>;
  };
  let boundary: CashierErrorBoundary | null = null;
  act(() => cashierActions.open('HEADER'));
  render(
    <>
      <CashierErrorBoundary ref={(current) => void (boundary = current)}>
        <Views />
      </CashierErrorBoundary>
      <CashierModalContainer onResetErrorBoundary={() => boundary?.reset()} />
    </>,
  );
  // Views throws for this view, so the boundary draws nothing and opens the error modal. Closing
  // that modal must both leave the broken view and reset the boundary: with only one of the two,
  // "methods" would not come back.
  act(() => cashierActions.navigate('FULL_CASHIER'));
  expect(screen.queryByText('methods')).toBeNull();
  act(() => jest.advanceTimersByTime(400));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  screen.getByText('methods');

  // The view is QUICK_CASHIER already, so there is no other one to fall back on and closing the
  // modal closes the cashier.
  act(() => cashierActions.openModal({ type: 'CASHIER_ERROR', data: { origin: 'crash' } }));
  act(() => jest.advanceTimersByTime(400));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(getState().ui.isOpen).toBe(false);
});

it('holds updates back until it closes, and reports a deposit once, also without a press on "Done"', async () => {
  act(() => cashierActions.open('HEADER'));
  act(() => cashierActions.showDepositSuccess({ amount: 2500, deviceTransactionId: 'r1' }));
  render(<CashierDrawer />);
  expect(UpdatesManager.getReasonsToWait()).toEqual(['cashier-open']);
  // The asynchronous `act` also waits for promises that the closing sets off, before the hold on
  // updates is looked at.
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Close' })));
  expect(UpdatesManager.getReasonsToWait()).toEqual([]);
  // Unmounting comes before the count, so a second report sent on the way out would show: the
  // comparison demands exactly one call.
  screen.unmount();
  const reported = jest.mocked(logEvent).mock.calls.filter(([{ name }]) => name === 'deposit_success');
  expect(reported).toMatchObject([[{ parameters: { amount: '2500', deposit_id: 'r1' } }]]);
});

it('does not choose the same method again after its form has crashed', () => {
  setState(({ paymentMethods }) => ({ paymentMethods: { ...paymentMethods, saved: [card({ id: '1' })] } }));
  act(() => cashierActions.open('HEADER'));
  const { unmount } = renderHook(useAutoSelectMethod);
  expect(getState().ui.view).toBe('DEPOSIT_FORM');
  // Stands for the crash, which takes the router and its hooks off the screen. The callback below
  // mounts the hook again as the boundary's reset would; choosing card 1 once more would lead
  // straight back to the form that crashed.
  unmount();
  recoverFromCrash(() => renderHook(useAutoSelectMethod));
  expect(getState().ui.view).toBe('QUICK_CASHIER');
});

// Each row gives the changes to the ui state, the saved methods, and the view and method id
// expected. In the first, card 1 is hidden as expired, so card 2 is chosen and its form opens; in
// the others the view stays and nothing is selected.
it.each<[string, Partial<CashierState['ui']>, CashierMethod[], string, string | undefined]>([
  ['from the header', {}, [card({ id: '1', hiddenReasons: ['expired'] }), card({ id: '2' })], 'DEPOSIT_FORM', '2'],
  ['from the account', { entryPoint: 'ACCOUNT' }, [card({ id: '1' })], 'QUICK_CASHIER', undefined],
  ['without a usable method', {}, [card({ id: '1', type: 'ACH e-Check' })], 'QUICK_CASHIER', undefined],
  ['while the hosted cashier stands in', { nuveiIsFallback: true }, [card({ id: '1' })], 'QUICK_CASHIER', undefined],
  ['on another view', { view: 'WITHDRAWAL_PENDING' }, [card({ id: '1' })], 'WITHDRAWAL_PENDING', undefined],
])('chooses a method by itself only where it is wanted: %s', (_where, fields, saved, view, id) => {
  setState(({ paymentMethods }) => ({ paymentMethods: { ...paymentMethods, saved } }));
  // The row's fields come last, so that they can replace the entry point HEADER.
  ui({ isOpen: true, entryPoint: 'HEADER', ...fields });
  renderHook(useAutoSelectMethod);
  expect([getState().ui.view, getState().transaction.selectedMethod?.id]).toEqual([view, id]);
});
