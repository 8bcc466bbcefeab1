/*
 * Checks what the tracking functions hand to the two reporting channels, analytics and monitoring,
 * without looking at their insides. The analytics sender is replaced by a mock, while monitoring
 * is watched through a spy on its capture method. Each test calls a function from the index and
 * then reads the recorded calls, so the expected values are the final lower-cased ids, joined
 * texts and metric names.
 */
import { logEvent as sendEvent } from '@varantis/core-analytics';
import { monitoring } from '@varantis/core-monitoring';

import { betslipStore$ } from '../store/betslipStore';
import { createSelectionModel } from '../store/straights';
import * as track from '.';
import { deriveCashoutAction } from './betslipMonitoring';

/**
 * Jest lifts the mock call above the imports and lets its factory use outer variables only if
 * their names start with "mock". The counter is read when an id is asked for, not when the factory
 * runs.
 */
let mockIds = 0;
jest.mock('@varantis/core-analytics', () => ({
  ...jest.requireActual('@varantis/core-analytics'),
  logEvent: jest.fn(),
  // Every call gives a new id, so the number of distinct ids tells how often one was generated.
  generateUUID: () => `id-${(mockIds += 1)}`,
}));

const logEvent = jest.mocked(sendEvent);
let capture: jest.SpiedFunction<typeof monitoring.captureUserEvent>;
beforeEach(() => {
  logEvent.mockClear();
  capture = jest.spyOn(monitoring, 'captureUserEvent');
});

/**
 * The context travels as JSON text and is parsed back here. A report without a context keeps
 * undefined.
 */
const lastReport = () => {
  const { context, ...report } = capture.mock.lastCall![0];
  return { ...report, context: context ? JSON.parse(context) : undefined };
};

const placement = { result: 'Success', duration: 0 } as const;

it.each([
  [{ ...placement, isLive: true, betType: 'teaser' }, 'place_live_parlay'],
  [{ ...placement, isLive: false, betType: 'round_robin' }, 'place_prematch_parlay'],
  [{ ...placement, isLive: false, betType: 'straight' }, 'place_prematch_straight'],
])('counts a placement under its kind: %p', (facts, metric) => {
  track.trackBetPlacement({ ...facts, isFromQuickBet: false, playerId: '' });
  // A duration of 0 and a "false" are facts; an empty id is none.
  expect(lastReport()).toMatchObject({ metric, value: 0, result: 'Success', context: { isFromQuickBet: 'false' } });
  expect(lastReport().context).not.toHaveProperty('playerId');
});

it('writes the extra information of an addition and of a press as monitoring reads it', () => {
  track.trackAddToBetslip({
    ...placement,
    selectionIds: ['a', 'b'],
    eventIds: ['1', '2'],
    sports: ['golf'],
    liveStates: ['live', 'prematch'],
    straightTypes: ['SGL', 'SGL'],
  });
  expect(lastReport().context).toEqual({
    selectionIds: 'a|b',
    eventIds: '1|2',
    sports: 'golf',
    extraInformation:
      '["live", "prematch"],\n,\nnotFromQP,\nsingle : ["SGL", "SGL"],\nparlays : [],\nround robins : []',
  });
  // The last five characters of "1007-home" are "-home"; "x" is shorter and stays whole.
  track.trackPlaceBetTapped({ selectionCount: 2, totalStake: 5, selectionIds: ['1007-home', 'x'] });
  expect(lastReport().context.extraInformation).toBe('fullBetslipButton, last5CharSelIds: -home,x');
});

it.each([
  ['SUPER_PARLAY', 'CashoutSuperParlay'],
  ['superParlay', 'CashoutSuperParlay'],
  ['sgp', 'CashoutSGP'],
  ['straight', 'CashoutSingle'],
  [undefined, 'CashoutSingle'],
])('names the cash-out of a %s bet %s', (betType, action) => expect(deriveCashoutAction(betType)).toBe(action));

describe('a placed bet', () => {
  const bet = { betslipType: 'full' as const, betId: 'B1', correlationId: 'C1', numberOfLegs: 3, cashWagerAmount: 5 };
  const leg = { eventId: 'E1', marketId: 'M1', selectionId: 'S1', isLive: false, sportName: 'Golf' };
  const ids = () => logEvent.mock.calls.map(([{ parameters }]) => parameters!.id);

  it.each([
    ['PARLAY', 1],
    ['SINGLE', 3],
  ])('of type %s has %d id(s) for its three selections', (betType, count) => {
    track.trackPlaceBetSuccess({ ...bet, betType }, [leg, leg, leg]);
    expect(ids()).toHaveLength(3);
    expect(new Set(ids()).size).toBe(count);
  });

  it('is reported up to the first selection that lacks an id, and its caller goes on', () => {
    // The missing event id throws while the second event is built. The first is already sent, and
    // the loop never gets to the third.
    track.trackPlaceBetSuccess({ ...bet, betType: 'parlay' }, [leg, { ...leg, eventId: undefined as never }, leg]);
    expect(ids()).toHaveLength(1);
  });
});

it('reports the betslip as the cart', () => {
  // Upper-case ids go in, lower-case ones are expected out.
  const input = { selectionId: 'S1', marketId: 'M1', eventId: 'E1', selectionType: 'home', odds: { d: 2 } };
  betslipStore$.straights.set([createSelectionModel(input as never, 0)]);
  track.fireAddToCart();
  expect(logEvent).toHaveBeenLastCalledWith({
    name: 'add_to_cart',
    parameters: { selection_ids: ['s1'], event_ids: ['e1'], selection_count: 1 },
  });
});
