/*
 * Checks the cash-out button on two levels. The tables call the pure resolvers with plain facts;
 * the tests of the button render it with its real hook, write values into the stores with push,
 * and read what was sent from a spy on the network client. Time matters in these: a shown value
 * counts as read only after 400 ms, so the tests advance the timers between presses. The amounts
 * are in cents, so 1000 reads as $10.00.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  askToCashOut,
  cashOuts$,
  cashoutStore$,
  offeredCashouts$,
  type LiveCashout,
} from '@varantis/betslip-data/cashout';
import { authState } from '@varantis/core-auth';
import { geoComplianceStore } from '@varantis/core-geolocation/store';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';

import { CashOutButton, useCashoutButton } from '.';
import type { CashoutButtonBet } from './useCashoutButton';
import { resolveCashoutButtonState, resolveSuspendedText, type ButtonFacts } from './cashoutButtonState';

/**
 * On their own these facts resolve to 'ready', so each row below names only what differs.
 */
const facts: ButtonFacts = {
  cashoutValue: 1000,
  hasError: false,
  errorIsMapped: false,
  geoStatus: 'in-bounds',
  internalState: 'idle',
  isUpdating: false,
  isCashoutEligible: true,
  hasBeenDisplayed: true,
};

// Several rows set two facts against each other, which pins the order of the checks in the
// resolver. A moving value gives 'updating' only while idle, for example, so an open confirmation
// isn't taken away by a price move.
test.each<[string, Partial<ButtonFacts>, string]>([
  ['not eligible, whatever else', { isCashoutEligible: false, internalState: 'success' }, 'hidden'],
  ['under way, the location lost', { internalState: 'executing', geoStatus: 'out-of-bounds' }, 'cashingOut'],
  ['refused, the location lost', { internalState: 'error', geoStatus: 'out-of-bounds' }, 'error'],
  ['never a value', { cashoutValue: null, hasBeenDisplayed: false }, 'hidden'],
  ['no value any more', { cashoutValue: null }, 'loading'],
  ['no value, for a known reason', { cashoutValue: null, hasError: true, errorIsMapped: true }, 'suspended'],
  ['a value with an unknown error', { hasError: true }, 'suspended'],
  ['a moving value', { isUpdating: true }, 'updating'],
  ['a value that moves during a confirmation', { isUpdating: true, internalState: 'confirmation' }, 'confirmation'],
])('%s', (_, more, state) => {
  expect(resolveCashoutButtonState({ ...facts, ...more })).toBe(state);
});

// Each call takes away the reason that won before: first the location, then the text for the error
// class, then the configured default, which leaves the fixed text.
test('a locked button gives the reason that helps most', () => {
  const mappings = { mappings: { CLOSED: 'Market Closed' }, defaultMessage: 'Unavailable' };
  expect(resolveSuspendedText('checking', 'CLOSED', mappings)).toBe('Verifying Location');
  expect(resolveSuspendedText('in-bounds', 'CLOSED', mappings)).toBe('Market Closed');
  expect(resolveSuspendedText('in-bounds', 'OTHER', mappings)).toBe('Unavailable');
  expect(resolveSuspendedText('in-bounds', 'OTHER', null)).toBe('Cash Out Suspended');
});

/**
 * The hook needs a component to run in. Rendering the same Card with another betId or position
 * keeps its refs, as a reused card in a list does.
 */
const Card = (bet: CashoutButtonBet) => <CashOutButton hook={useCashoutButton(bet)} />;
const cardOf = (betId: string, position = 0) => (
  <QueryClientProvider client={queryClient}>
    <Card betId={betId} position={position} />
  </QueryClientProvider>
);

/**
 * It rises over all the tests. A refusal's offer holds while the live stamp is the one it was made
 * under, so a repeated stamp would let an old offer cover a new value.
 */
let stamp = 0;
const push = (betId: string, cashoutValue: number, more: Partial<LiveCashout> = {}) =>
  act(() => {
    // Marks the bet as offered, so that losing its value later would show 'loading' and not hide
    // the button.
    offeredCashouts$[betId]!.set(true);
    const base = { betId, accountId: 'a1', universe: 'bq-ms', priceDirection: null, isMoving: false };
    cashoutStore$[betId]!.set({ ...base, cashoutValue, stamp: (stamp += 1), ...more });
  });
/**
 * The async act lets the promises that a press starts, such as the answer to the request, settle
 * before the next expectation.
 */
const press = (label: string) => act(async () => void fireEvent.press(screen.getByLabelText(label)));
/**
 * The second press follows at once, like a double tap, and must send nothing. The 400 ms that pass
 * afterwards let a later press on the confirmation count.
 */
const pressTwice = async (label: string, question: string) => {
  await press(label);
  await press(question);
  act(() => jest.advanceTimersByTime(400));
};

describe('the button of a bet', () => {
  let post: jest.SpyInstance;
  beforeEach(() => {
    playerScope.change();
    jurisdiction$.jurisdictionCode.set('ms');
    // Only the middle part of the token carries data, as JSON in base64.
    authState.sessionToken.set(`h.${btoa(JSON.stringify({ eid: 'ext-1' }))}.s`);
    geoComplianceStore.set({ status: 'in-bounds' } as never);
    jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async () => Response.json({}));
    post = jest.spyOn(ApiGatewayClient, 'post');
  });

  // With neither a value nor an offered flag the hook turns 'hidden' into 'loading'. Once the flag
  // is false, 'hidden' stands and nothing is drawn.
  test('has its place from the start, until the bet turns out to have no value', () => {
    render(cardOf('b9'));
    expect(screen.getByLabelText('Loading cash out')).toBeTruthy();
    act(() => offeredCashouts$.b9!.set(false));
    expect(screen.toJSON()).toBeNull();
  });

  test('cashes out what it shows, and no other bet whose card takes its place', async () => {
    post.mockImplementation(async () => Response.json({ id: 'b1', payout: 1150, settled: true }));
    const { rerender } = render(cardOf('b1'));
    push('b1', 1000);
    push('b2', 700);
    await pressTwice('Cash Out $10.00', 'Confirm $10.00');
    expect(post).not.toHaveBeenCalled();
    // The value has risen since it was read at 1000, and the higher of the two is sent: 1200.
    push('b1', 1200);
    await press('Confirm $12.00');
    expect(JSON.parse(post.mock.calls[0]![1])).toEqual({ betId: 'b1', cashOutValue: 1200 });
    // A value pushed after the payout changes nothing: success outranks it, and the text takes the
    // 1150 from the answer, not the 300.
    push('b1', 300);
    expect(screen.getByText('Cashed Out $11.50')).toBeTruthy();
    rerender(cardOf('b2'));
    expect(screen.getByText('Cash Out $7.00')).toBeTruthy();
  });

  test('never sells for less than could be read, nor a bet that has just taken the place of another', async () => {
    const errors = [{ message: 'It moved', details: { newValue: 1813 } }];
    post.mockRejectedValueOnce(new ResponseNotOKError(Response.json({ errors }, { status: 409 })));
    const { rerender } = render(cardOf('b1'));
    const sent = () => post.mock.calls.map(([, body]) => JSON.parse(body));
    push('b2', 700);
    // The other bet already waits for its confirmation, so its confirm button stands under the
    // finger as soon as the card changes.
    act(() => askToCashOut('b2'));
    push('b1', 9500);
    await pressTwice('Cash Out $95.00', 'Confirm $95.00');
    rerender(cardOf('b2'));
    await press('Confirm $7.00');
    // The same bet at position 1 counts as another place. After 400 ms that place is the one that
    // was read, so a press right after the move back to position 0 is ignored as well.
    rerender(cardOf('b1', 1));
    act(() => jest.advanceTimersByTime(400));
    rerender(cardOf('b1'));
    await press('Confirm $95.00');
    expect(sent()).toEqual([]);
    act(() => jest.advanceTimersByTime(400));

    // 5000 is replaced after 300 ms and 1813 is pressed at once, so 9500 is still the last value
    // read. The higher amount, 9500, is sent; the refusal then offers 1813, which needs a
    // confirmation of its own.
    push('b1', 5000);
    act(() => jest.advanceTimersByTime(300));
    push('b1', 1813);
    await press('Confirm $18.13');
    expect(sent()).toEqual([{ betId: 'b1', cashOutValue: 9500 }]);
    await pressTwice('Price Change $18.13', 'Confirm $18.13');
    await press('Confirm $18.13');
    expect(sent()[1]).toEqual({ betId: 'b1', cashOutValue: 1813 });
  });

  test('a value that came before the refusal of another stays on offer', async () => {
    post.mockRejectedValue(new ResponseNotOKError(Response.json({ errors: [{ message: 'No' }] }, { status: 409 })));
    render(cardOf('b1'));
    push('b1', 9500);
    await pressTwice('Cash Out $95.00', 'Confirm $95.00');
    // Too new to have been read, so the press below sends 9500. The refusal concerns that amount,
    // and 1813 can still be sold once the error has passed.
    push('b1', 1813);
    await press('Confirm $18.13');
    act(() => jest.advanceTimersByTime(5000));
    await pressTwice('Cash Out $18.13', 'Confirm $18.13');
    // Now 1813 itself is refused with nothing offered in its place, so the button stays locked for
    // as long as no newer value is pushed.
    await press('Confirm $18.13');
    act(() => jest.advanceTimersByTime(5000));
    expect(screen.getByText('Cash Out Suspended')).toBeTruthy();
  });

  test('offers the new value after a refusal, until a newer one is pushed', async () => {
    const errors = [{ message: 'It moved', details: { newValue: 1500 } }];
    post.mockRejectedValue(new ResponseNotOKError(Response.json({ errors }, { status: 409 })));
    render(cardOf('b1'));
    push('b1', 1400);
    await pressTwice('Cash Out $14.00', 'Confirm $14.00');
    await press('Confirm $14.00');
    expect(screen.getByText('Price Change $15.00')).toBeTruthy();
    expect(screen.getByText('It moved')).toBeTruthy();
    // Clears the recorded calls but keeps the rejection, so calls[0] is the retry, and the retry
    // is refused as well.
    post.mockClear();
    await pressTwice('Price Change $15.00', 'Confirm $15.00');
    await press('Confirm $15.00');
    expect(JSON.parse(post.mock.calls[0]![1])).toEqual({ betId: 'b1', cashOutValue: 1500 });
    // After the error has passed the offer of 1500 still stands, now under the usual "Cash Out"
    // text.
    act(() => jest.advanceTimersByTime(5000));
    expect(screen.getByText('Cash Out $15.00')).toBeTruthy();
    // A new stamp ends the offer, even though 1300 is lower than the 1500 it replaces.
    push('b1', 1300);
    expect(screen.getByText('Cash Out $13.00')).toBeTruthy();
    expect(cashOuts$.b1!.state.peek()).toBe('idle');
  });
});
