import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { playerScope } from '@varantis/platform';
import { batch, opaqueObject } from '@varantis/state';
import { z } from 'zod';

import { trackBetPlacementRetry } from '../analytics';
import { BetslipBetPlacementSchema, type PlacementError, type PlacementRequest } from '../api';
import { safeParse } from '../api/safeParse';
import { refreshBets } from '../bets';
import { controlledPlaceBet } from '../controlled-bet-placement';
import { startBetReferral } from '../referral/betReferral';
import { refreshBetBuilding } from '../store/betslip-actions';
import { betslipStore$, setPendingPriceOrLineChange } from '../store/betslipStore';
import type { BetslipSegment, ParlayModel } from '../store/models';
import { patchParlay, peekParlays } from '../store/parlays';
import { placeWagerStore$, setPlacementState, type PlacementErrorCategory } from '../store/placeWagerStore';
import {
  buildTypedPlacementRequest,
  filterPlacementRequestBySegment,
  getModelOf,
  repriceRequest,
} from './buildPlacementRequest';
import { idempotentKeyService } from './IdempotentKeyService';
import './interruption';
import {
  categorizePlacementError,
  isRefusal,
  MAY_HAVE_BEEN_PLACED,
  mayHaveBeenPlaced,
  readPlacementErrors,
} from './placementErrors';
import { buildPlacementHeaders, getCurrentPlayerId } from './placementHeaders';
import { isUnderWay, resetPlacementLock, takePlacementLock, type Placement } from './placementLock';
import { reportFailedBets, reportOutcome, reportPlacedBets, reportReferredBets } from './placementReports';
import { deriveAutoAcceptState, getDirection, handlePriceAndLineChanges, hasChange } from './priceChanges';
import { showReceipt } from './receipt';
import { buildValidationSnapshot, takeSnapshot, type PlacementSnapshot } from './snapshot';
import { NO_WAGER, validateBeforePlacement } from './validateBeforePlacement';

/** A parlay is refused for its legs' prices first, and then for its own. */
const MOST_REPRICINGS = 2;

/** After that nobody expects the bet any more, on a phone that slept meanwhile least of all. */
const LONGEST_TRY_MS = 60_000;

/** So long the same bet, placed again, is another try of one whose fate nobody knows. */
const SAME_BET_MS = 10 * 60_000;

const PlacementAnswerSchema = BetslipBetPlacementSchema.extend({ bets: z.array(z.unknown()).nullish() });

interface Wager {
  placement: Placement;
  snapshot: PlacementSnapshot;
  request: PlacementRequest;
}

/** Keeps what the player sees at the moment of the press. */
export function cacheBetPlacementRequest(segment: BetslipSegment | undefined, isQuickBet: boolean): void {
  placeWagerStore$.assign({
    cachedPlacementRequest: buildTypedPlacementRequest(takeSnapshot(), segment),
    wasPlacementFromQuickBet: isQuickBet,
  });
}

export const clearCachedPlacementRequest = (): void => placeWagerStore$.cachedPlacementRequest.set(null);

/**
 * Places the bets of a segment or, without one, of the whole betslip: once, however often it is pressed and
 * sent. Every outcome is in `placeWagerStore$`; it never rejects.
 */
export async function placeWager(segment?: BetslipSegment): Promise<void> {
  // The betslip behind a receipt still holds the bets that were placed.
  if (placeWagerStore$.placementState.peek() === 'placedSuccess') return;
  const placement = takePlacementLock();
  if (!placement) return;
  try {
    const wager = prepare(placement, segment);
    if (wager) await carryOut(wager);
  } catch (error) {
    const { category, message } = await categorizePlacementError(error);
    if (isUnderWay(placement) && !isTaken()) endInError(error, category, message);
  } finally {
    // A referral keeps both until it ends.
    if (isUnderWay(placement) && placeWagerStore$.placementState.peek() !== 'referring') {
      clearCachedPlacementRequest();
      resetPlacementLock();
    }
  }
}

/** The back-end has the bet, so nothing that goes wrong afterwards is a failure. */
const isTaken = (): boolean => ['placedSuccess', 'referring'].includes(placeWagerStore$.placementState.peek());

function endInError(error: unknown, errorCategory: PlacementErrorCategory, errorMessage: string): void {
  placeWagerStore$.assign({ error: error instanceof Error ? opaqueObject(error) : error, errorCategory, errorMessage });
  setPlacementState('error');
}

/** Nothing when there is nothing to send. */
function prepare(placement: Placement, segment: BetslipSegment | undefined): Wager | undefined {
  // An earlier failure would refuse the next steps, and a placed bet would look like a failed one.
  setPlacementState('notPlacing');
  placeWagerStore$.assign({ error: null, errorCategory: null, errorMessage: null, validationErrors: [] });

  const snapshot = takeSnapshot();
  const cached = placeWagerStore$.cachedPlacementRequest.peek();
  const request = cached
    ? filterPlacementRequestBySegment(cached, segment)
    : buildTypedPlacementRequest(snapshot, segment);
  const { errors } = validateBeforePlacement(buildValidationSnapshot(snapshot, segment));
  if (request.bets.length === 0 && errors.length === 0) errors.push(NO_WAGER);
  if (errors.length > 0) {
    placeWagerStore$.validationErrors.set(errors);
    setPlacementState('error');
    return undefined;
  }
  setPlacementState('placing');
  return placeWagerStore$.placementState.peek() === 'placing' ? { placement, snapshot, request } : undefined;
}

async function carryOut({ placement, snapshot, request: first }: Wager): Promise<void> {
  let request = first;
  for (let repricings = 0; ; repricings += 1) {
    const wager = { placement, snapshot, request };
    chooseKey(request);
    const { response, error, isUnknown } = await send(wager);
    if (response) {
      unsettled = undefined;
      return await settle(wager, response);
    }
    const errors = await readPlacementErrors(error);
    if (!isUnderWay(placement)) return leave(placement);
    if (!takeOverChanges(errors, request) || repricings === MOST_REPRICINGS) {
      return await fail(wager, error, isUnknown);
    }
    request = repriceRequest(request, errors);
  }
}

let unsettled: { bet: string; since: number } | undefined;

/**
 * Every placement has a key of its own, but for one: when no response told whether a bet was placed, the same
 * bet once more keeps the key, and the back-end answers with the first one instead of taking a second.
 */
function chooseKey(request: PlacementRequest): void {
  const bet = JSON.stringify([getCurrentPlayerId(), getCurrentJurisdiction()?.jurisdictionCode, request]);
  if (unsettled?.bet === bet && Date.now() - unsettled.since < SAME_BET_MS) idempotentKeyService.keepKey();
  else idempotentKeyService.reset();
  unsettled = { bet, since: Date.now() };
}

type Sent =
  | { response: Response; error?: undefined; isUnknown?: undefined }
  | { response?: undefined; error: unknown; isUnknown: boolean };

/** After a logout or a change of state it would go out for somebody else, or be placed there. */
const isWanted = (placement: Placement): boolean =>
  isUnderWay(placement) && Date.now() - placement.startedAt < LONGEST_TRY_MS;

/** Sends it until there is a word on it. `isUnknown`: one of the attempts may have placed the bet. */
async function send({ placement, request }: Wager): Promise<Sent> {
  let isUnknown = false;
  for (;;) {
    try {
      const headers = { ...idempotentKeyService.getHeaders(), ...buildPlacementHeaders() };
      return { response: await controlledPlaceBet({ request, headers }) };
    } catch (error) {
      isUnknown = !isRefusal(error) && (isUnknown || mayHaveBeenPlaced(error));
      if (!isWanted(placement) || !idempotentKeyService.shouldRetry(error)) return { error, isUnknown };
      trackBetPlacementRetry({ attempt: idempotentKeyService.attempt + 1 });
      await idempotentKeyService.waitForBackoff();
      if (!isWanted(placement)) return { error, isUnknown };
    }
  }
}

/** The placement ended before its response came. The bet may be there all the same. */
function leave({ player }: Placement): void {
  if (playerScope.isCurrent(player)) void refreshBets();
}

/** The back-end has taken the bet. Whatever fails from here on, it is not told as a failure. */
async function settle({ placement, snapshot, request }: Wager, response: Response): Promise<void> {
  const { straights } = snapshot;
  const body: unknown = await response.json().catch(() => ({}));
  const answer = safeParse(PlacementAnswerSchema, body ?? {}, 'PlacementAnswerSchema');
  const correlationId = answer.correlationId ?? response.headers.get('correlation-id') ?? undefined;
  if (!isUnderWay(placement)) return leave(placement);

  if (answer.hasBetReferral === true) {
    setPlacementState('referring');
    reportReferredBets(request.bets, straights, answer.message ?? undefined);
    startBetReferral(correlationId ? { header: { id: correlationId } } : undefined);
    return;
  }

  const betIds = await showReceipt({
    placed: { ...answer, bets: answer.bets ?? [], correlationId },
    sent: request.bets,
    straights,
    isUnderWay: () => isUnderWay(placement),
  });
  if (!betIds) return leave(placement);
  reportOutcome(snapshot, { result: 'Success', duration: Date.now() - placement.startedAt, correlationId });
  reportPlacedBets(request.bets, straights, betIds, correlationId);
}

async function fail({ placement, snapshot, request }: Wager, error: unknown, isUnknown: boolean): Promise<void> {
  const { category, message } = isUnknown
    ? ({ category: 'IndeterminateError', message: MAY_HAVE_BEEN_PLACED } as const)
    : await categorizePlacementError(error);
  if (!isUnderWay(placement)) return leave(placement);
  if (isUnknown) void refreshBets();
  else unsettled = undefined;
  endInError(error, category, message);
  reportOutcome(snapshot, {
    result: category === 'GenericError' ? 'Failed-BusinessRules' : 'Failed-UnexpectedError',
    duration: Date.now() - placement.startedAt,
    failureReason: message,
  });
  reportFailedBets(request.bets, snapshot.straights, message);
}

/**
 * Writes the new prices and lines of a refusal into the betslip. True when they are all that was wrong and
 * the player's preference accepts them. It speaks of odds only, so a new line waits for the player.
 */
function takeOverChanges(errors: readonly PlacementError[], request: PlacementRequest): boolean {
  const changed = errors.filter(hasChange);
  if (changed.length === 0) return false;
  const { straights, superParlay, oddsPreference } = betslipStore$;
  // A refusal counts the bets that were sent, not those on the betslip.
  const parlays = peekParlays();
  const sent = request.bets.map((bet) =>
    parlays.find(({ id }) => id === (getModelOf(bet) as ParlayModel | undefined)?.id),
  );

  batch(() => {
    const changes = handlePriceAndLineChanges(
      changed,
      straights.peek(),
      (next) => straights.set(next),
      sent,
      (next) => next.forEach((parlay) => parlay && patchParlay(parlay.id, () => parlay)),
      superParlay.peek(),
      ({ id, betLegs }) => void patchParlay(id, () => ({ betLegs })),
    );
    const state = deriveAutoAcceptState(changes, oddsPreference.peek(), getDirection(changed, request));
    placeWagerStore$.autoAcceptState.set(state);
    setPendingPriceOrLineChange(state !== null || changes.hasLineChange);
  });
  const isAccepted = !betslipStore$.pendingPriceOrLineChange.peek() && changed.length === errors.length;
  // What a bet of several legs pays at their new prices, only a quote can say.
  if (!isAccepted && request.bets.some(({ legs }) => legs.length > 1)) refreshBetBuilding();
  return isAccepted;
}
