import { controlledExecuteCashOut } from '@varantis/controlled-cashout';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { platformNow, playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';

import { trackCashout, trackCashoutError, trackCashoutSuccess } from '../analytics';
import { readBettingSession } from '../bets/betHeaders';
import { fetchGlobalBetHistory } from '../bets/betsApi';
import { refreshBets } from '../bets/refreshBets';
import { cashoutStore$ } from './liveValues';
import { parseCashoutError } from './parseCashoutError';
import { CashoutResponseSchema } from './records';

// Cards are recycled, scroll away and show one bet in two places, so where a cash-out stands belongs
// to the bet and not to its button.

/** How long the player may think about a confirmation, and how long a refusal shows. */
export const CONFIRMATION_MS = 10_000;
export const ERROR_MS = 5000;
/** How long "Cashed Out" stays before the bet moves to the settled ones. */
export const SUCCESS_MS = 4000;
/** Between two looks at a bet after a request without a response. */
export const LOOK_AGAIN_MS = 3000;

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

/** A cash-out is on its way, or its "Cashed Out" is still to be read: the lists load again after it. */
export const isCashingOut = (): boolean =>
  Object.entries(cashOuts$.peek()).some(
    ([betId, { state }]) => state === 'executing' || (state === 'success' && timers.has(betId)),
  );

export function forgetCashOuts(): void {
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

/** Sends the value that the player saw. A second press finds the bet on its way already. */
export async function confirmCashOut(bet: CashOutBet, cashOutValue: number): Promise<void> {
  const { betId } = bet;
  if (progressOf(betId)?.state !== 'confirmation') return;
  enter(betId, { state: 'executing', attemptedValue: cashOutValue });

  const player = playerScope.mark();
  const startedAt = platformNow();
  const playerId = readBettingSession().externalId ?? '';
  const report = createReport(bet, playerId, startedAt);
  try {
    const response = await controlledExecuteCashOut({ betId, cashOutValue, playerId });
    const { payout } = CashoutResponseSchema.parse(await response.json());
    if (!playerScope.isCurrent(player)) return;
    report.success(payout, response.headers.get('correlation-id') ?? undefined);
    succeed(betId, payout);
  } catch (error) {
    const failure = await parseCashoutError(error);
    if (!playerScope.isCurrent(player)) return;
    report.failure(failure);
    if (failure.type === 'api') fail(betId, failure.message, failure.newValue);
    else if (failure.isUncertain) void findOut(betId, player);
    else failUnseen(betId);
  }
}

function succeed(betId: string, cashedOutAmount: number): void {
  enter(betId, { state: 'success', cashedOutAmount }, { afterMs: SUCCESS_MS, run: () => void refreshBets() });
}

function fail(betId: string, errorMessage: string, errorNewValue?: number): void {
  const override = { value: errorNewValue ?? null, since: cashoutStore$[betId]!.peek()?.stamp };
  const attemptedValue = progressOf(betId)?.attemptedValue;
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

/** Nobody has looked at the request, so the value still stands. */
const failUnseen = (betId: string): void =>
  fail(
    betId,
    'The request did not get through. Please try again.',
    cashoutStore$[betId]!.peek()?.cashoutValue ?? undefined,
  );

/**
 * The response got lost, so the bet may be cashed out or not. Until it has been read, the player is
 * told neither, and can't cash it out again.
 */
async function findOut(betId: string, player: number): Promise<void> {
  const bet = await fetchGlobalBetHistory([betId], 'open').then(
    ({ bets }) => ({ found: bets.find(({ id }) => id === betId) }),
    () => undefined,
  );
  if (!playerScope.isCurrent(player)) return;
  const settled = bet?.found?.settledBetData;
  if (!bet) {
    const { attemptedValue } = progressOf(betId) ?? {};
    const lookAgain = { afterMs: LOOK_AGAIN_MS, run: () => void findOut(betId, player) };
    enter(betId, { state: 'executing', attemptedValue }, lookAgain);
  } else if (bet.found && !settled) {
    failUnseen(betId);
  } else if (typeof settled?.payout === 'number') {
    succeed(betId, settled.payout);
  } else {
    // It is no longer among the open ones.
    enter(betId, { state: 'suspended' });
    void refreshBets();
  }
}

function createReport(bet: CashOutBet, playerId: string, startedAt: number) {
  const { betId, betType, eventStartTime, sportId, competitionId, numberOfLegs = 0, cashWagerAmount } = bet;
  const facts = () => ({
    betId,
    betType: betType ?? undefined,
    duration: platformNow() - startedAt,
    playerId,
    source: 'open-bets',
    sportId: sportId ?? undefined,
    competitionId: competitionId ?? undefined,
    inPlay: Boolean(eventStartTime) && Date.parse(eventStartTime!) <= startedAt,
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
