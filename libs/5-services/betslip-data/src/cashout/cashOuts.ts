import { controlledExecuteCashOut } from '../controlled-cashout';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { createOutcomes, type Outcome } from '@varantis/core-networking';
import { millisecondsSince, platformNow, playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import { z } from 'zod';

import { trackCashout, trackCashoutError, trackCashoutSuccess } from '../analytics';
import { readBettingSession, readOwner } from '../bets/betHeaders';
import { fetchGlobalBetHistory } from '../bets/betsApi';
import { refreshBets } from '../bets/refreshBets';
import { cashoutStore$ } from './liveValues';
import { parseCashoutError, type CashoutFailure } from './parseCashoutError';
import { CashoutRequestSchema, CashoutResponseSchema } from './records';

// Cards are recycled, scroll away and show one bet in two places, so where a cash-out stands belongs
// to the bet and not to its button.

/** How long the player may think about a confirmation, and how long a refusal shows. */
const CONFIRMATION_MS = 10_000;
const ERROR_MS = 5000;
/** How long "Cashed Out" stays before the bet moves to the settled ones. */
const SUCCESS_MS = 4000;
/** So long after the press the back-end may still sell the bet, though no answer came. */
const MAY_TAKE_MS = 90_000;

/** A bet of which nothing is known here is "idle". */
export interface CashOutProgress {
  state: 'confirmation' | 'executing' | 'success' | 'error' | 'suspended' | 'idle';
  attemptedValue?: number;
  /** In cents. */
  cashedOutAmount?: number;
  errorMessage?: string;
  errorNewValue?: number;
  /** After a refusal: what to show in place of the live value until a newer one arrives. */
  override?: { value: number | null; since: number | undefined };
}

export const cashOuts$ = observable<Record<string, CashOutProgress>>({});

/** What is reported with a cash-out. */
export interface CashOutBet {
  betId: string;
  betType?: string | null;
  eventStartTime?: string | null;
  sportId?: string | null;
  competitionId?: string | null;
  numberOfLegs?: number;
  /** In cents. */
  cashWagerAmount?: number | null;
}

const timers = new Map<string, ReturnType<typeof setTimeout>>();

const progressOf = (betId: string) => cashOuts$[betId]!.peek();

/** Each step ends the timer of the one before it. */
function enter(betId: string, progress: CashOutProgress, then?: { afterMs: number; run: () => void }): void {
  clearTimeout(timers.get(betId));
  timers.delete(betId);
  cashOuts$[betId]!.set(progress);
  if (!then) return;
  const run = () => {
    timers.delete(betId);
    then.run();
  };
  timers.set(betId, setTimeout(run, then.afterMs));
}

/**
 * A cash-out is on its way, or its "Cashed Out" is still to be read: the lists load again after it. They no longer
 * wait for one whose end can't be found out.
 */
export const isCashingOut = (): boolean =>
  Object.entries(cashOuts$.peek()).some(
    ([betId, { state }]) =>
      (state === 'executing' && openCashOuts$[betId]!.peek()?.state !== 'overdue') ||
      (state === 'success' && timers.has(betId)),
  );

function forgetCashOuts(): void {
  for (const timer of timers.values()) clearTimeout(timer);
  timers.clear();
  cashOuts$.set({});
}

playerScope.register({ name: 'cash-outs', reset: forgetCashOuts });

export function askToCashOut(betId: string): void {
  const progress = progressOf(betId);
  if (progress && ['executing', 'success', 'confirmation'].includes(progress.state)) return;
  const override = progress?.override;
  const confirmation: CashOutProgress = { state: 'confirmation', override };
  enter(betId, confirmation, { afterMs: CONFIRMATION_MS, run: () => cancelCashOut(betId) });
}

export function cancelCashOut(betId: string): void {
  const progress = progressOf(betId);
  if (progress?.state === 'confirmation') enter(betId, { state: 'idle', override: progress.override });
}

type CashOutRequest = z.output<typeof CashoutRequestSchema>;

/** The back-end said no, and why. */
class CashOutRefused extends Error {
  constructor(readonly failure: CashoutFailure) {
    super(failure.message);
  }
}

/** The bet was decided before it could be cashed out. */
class BetDecided extends Error {}

const findBet = (betId: string, status: string) =>
  fetchGlobalBetHistory([betId], status).then(({ bets }) => bets.find(({ id }) => id === betId));

async function readRecord({ betId }: CashOutRequest) {
  const bet = await findBet(betId, 'open');
  if (bet && !bet.settledBetData) return undefined;
  const { result, payout } = (bet ?? (await findBet(betId, 'settled')))?.settledBetData ?? {};
  if (result === 'cashedOut' || result === 'cashed out') return { done: payout ?? undefined };
  return result ? { refused: new BetDecided() } : undefined;
}

const requests = createOutcomes<CashOutRequest, number | undefined>({
  name: 'cash-out',
  request: CashoutRequestSchema,
  owner: readOwner,
  mayTakeMs: MAY_TAKE_MS,
  readRecord,
  onLateOutcome: (outcome) => void show(outcome),
});

/** Of each bet whose cash-out has no outcome yet: whether the app still waits for the answer, or finds out itself. */
export const openCashOuts$ = requests.open$;

/** Goes on with the cash-outs that an earlier visit left open. */
export async function resumeCashOuts(): Promise<void> {
  await requests.resume();
  for (const betId of Object.keys(openCashOuts$.peek())) {
    if (progressOf(betId)?.state !== 'executing') enter(betId, { state: 'executing' });
  }
}

async function sell(request: CashOutRequest, playerId: string) {
  try {
    const response = await controlledExecuteCashOut({ ...request, playerId });
    const { payout } = CashoutResponseSchema.parse(await response.json());
    return { payout, correlationId: response.headers.get('correlation-id') ?? undefined };
  } catch (error) {
    const failure = await parseCashoutError(error);
    throw failure.type === 'api' ? new CashOutRefused(failure) : error;
  }
}

/** Sends the value that the player saw. A second press finds the bet on its way already. */
export async function confirmCashOut(bet: CashOutBet, cashOutValue: number): Promise<void> {
  const { betId } = bet;
  if (progressOf(betId)?.state !== 'confirmation') return;
  enter(betId, { state: 'executing', attemptedValue: cashOutValue });

  const playerId = readBettingSession().externalId ?? '';
  const report = createReport(bet, playerId);
  let correlationId: string | undefined;
  const request = { betId, cashOutValue };
  const outcome = await requests.send(betId, request, async () => {
    const sold = await sell(request, playerId);
    ({ correlationId } = sold);
    return sold.payout;
  });
  if (outcome.state === 'done') report.success(outcome.result ?? cashOutValue, correlationId);
  if (outcome.state === 'failed') report.failure(await readFailure(outcome.error));
  await show(outcome);
}

const readFailure = async (error: unknown): Promise<CashoutFailure> =>
  error instanceof CashOutRefused ? error.failure : parseCashoutError(error);

async function show(outcome: Outcome<CashOutRequest, number | undefined>): Promise<void> {
  if (outcome.state === 'left') return;
  const { betId } = outcome.request;
  if (outcome.state === 'done') return succeed(betId, outcome.result);
  if (outcome.error instanceof BetDecided) {
    // The last value that was pushed is of no use any more.
    enter(betId, { state: 'suspended', override: { value: null, since: cashoutStore$[betId]!.peek()?.stamp } });
    void refreshBets();
    return;
  }
  const player = playerScope.mark();
  const failure = await readFailure(outcome.error);
  if (!playerScope.isCurrent(player)) return;
  if (failure.type === 'api') fail(betId, failure.message, failure.newValue);
  else failUnseen(betId);
}

function succeed(betId: string, cashedOutAmount: number | undefined): void {
  enter(betId, { state: 'success', cashedOutAmount }, { afterMs: SUCCESS_MS, run: () => void refreshBets() });
}

function fail(betId: string, errorMessage: string, errorNewValue?: number): void {
  const { cashoutValue, stamp } = cashoutStore$[betId]!.peek() ?? {};
  const attemptedValue = progressOf(betId)?.attemptedValue;
  // A value that has come since the refused one is still on offer.
  const hasMoved = attemptedValue !== undefined && cashoutValue != null && cashoutValue !== attemptedValue;
  const override = errorNewValue === undefined && hasMoved ? undefined : { value: errorNewValue ?? null, since: stamp };
  enter(
    betId,
    { state: 'error', errorMessage, errorNewValue, attemptedValue, override },
    {
      afterMs: ERROR_MS,
      run: () => {
        // Without an offer of the back-end's own, the next live value opens it again.
        enter(betId, { state: errorNewValue === undefined ? 'suspended' : 'idle', override });
        // It may have been refused because the bet is no longer open.
        if (errorNewValue === undefined) void refreshBets();
      },
    },
  );
}

/** Nothing was sold, so the value still stands. */
const failUnseen = (betId: string): void =>
  fail(
    betId,
    'The request did not get through. Please try again.',
    cashoutStore$[betId]!.peek()?.cashoutValue ?? undefined,
  );

function createReport(bet: CashOutBet, playerId: string) {
  const startedAt = performance.now();
  const pressedAt = platformNow();
  const { betId, betType, eventStartTime, sportId, competitionId, numberOfLegs = 0, cashWagerAmount } = bet;
  const facts = () => ({
    betId,
    betType: betType ?? undefined,
    duration: millisecondsSince(startedAt),
    playerId,
    source: 'open-bets',
    sportId: sportId ?? undefined,
    competitionId: competitionId ?? undefined,
    inPlay: Boolean(eventStartTime) && Date.parse(eventStartTime!) <= pressedAt,
    jurisdiction: getCurrentJurisdiction()?.jurisdictionCode,
  });
  const card = {
    betId,
    betType: betType ?? '',
    numberOfLegs,
    cashWagerAmount: cashWagerAmount ?? 0,
    section: 'open-bets',
  };
  return {
    success(payout: number, correlationId: string | undefined) {
      trackCashout({ ...facts(), result: 'Success', amount: payout, correlationId });
      trackCashoutSuccess({ ...card, cashoutValue: payout });
    },
    failure({ type, message }: { type: 'api' | 'network'; message: string }) {
      const value = cashoutStore$[betId]!.peek()?.cashoutValue ?? undefined;
      const result = type === 'api' ? 'Failed-BusinessRules' : 'Failed-UnexpectedError';
      trackCashout({ ...facts(), result, amount: value ?? 0, failureReason: message });
      trackCashoutError({ ...card, cashoutValue: value, errorMessage: message });
    },
  };
}
