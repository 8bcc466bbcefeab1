import { pamDiffusionService } from '@varantis/core-auth';
import { areSafeguardsRunning, millisecondsSince, playerScope } from '@varantis/platform';
import { opaqueObject } from '@varantis/state';

import type { PlacementRequest } from '../api';
import { refreshBets } from '../bets';
import { startBetReferral } from '../referral/betReferral';
import { refreshBetBuilding } from '../store/betslip-actions';
import { betslipStore$, peekBets, type Bets } from '../store/betslipStore';
import type { BetslipSegment } from '../store/models';
import { placeWagerStore$, setPlacementState, type PlacementErrorCategory } from '../store/placeWagerStore';
import { buildTypedPlacementRequest, filterPlacementRequestBySegment, repriceRequest } from './buildPlacementRequest';
import './interruption';
import { categorizePlacementError, MAY_HAVE_BEEN_PLACED, readPlacementErrors } from './placementErrors';
import { isUnderWay, resetPlacementLock, takePlacementLock, type Placement } from './placementLock';
import { sendOnce } from './placementOutcomes';
import { reportFailedBets, reportOutcome, reportPlacedBets, reportPress, reportReferredBets } from './placementReports';
import { showPlacedCards, showReceipt } from './receipt';
import type { PlacedBets } from './receiptCards';
import { buildValidationSnapshot } from './snapshot';
import { takeOverChanges } from './takeOverChanges';
import { NO_WAGER, validateBeforePlacement } from './validateBeforePlacement';

/** A parlay is refused for its legs' prices first, and then for its own. */
const MOST_REPRICINGS = 2;

const NOT_CHECKED = "We're still checking your account. Please try again in a moment.";

interface Wager {
  placement: Placement;
  snapshot: Bets;
  request: PlacementRequest;
}

/** Keeps what the player sees at the moment of the press. */
export function cacheBetPlacementRequest(segment: BetslipSegment | undefined, isQuickBet: boolean): void {
  placeWagerStore$.assign({
    cachedPlacementRequest: buildTypedPlacementRequest(peekBets(), segment),
    wasPlacementFromQuickBet: isQuickBet,
  });
}

const clearCachedPlacementRequest = (): void => placeWagerStore$.cachedPlacementRequest.set(null);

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
  betslipStore$.lostOffer.set(null);

  const snapshot = peekBets();
  placeWagerStore$.pressedSelectionIds.set(snapshot.straights.map(({ selectionId }) => selectionId));
  reportPress(snapshot);
  const cached = placeWagerStore$.cachedPlacementRequest.peek();
  const request = cached
    ? filterPlacementRequestBySegment(cached, segment)
    : buildTypedPlacementRequest(snapshot, segment);
  const { errors } = validateBeforePlacement(buildValidationSnapshot(snapshot, segment));
  if (request.bets.length === 0 && errors.length === 0) errors.push(NO_WAGER);
  // The button waits for them too, but they may have stopped since it was drawn.
  if (!areSafeguardsRunning()) errors.unshift(NOT_CHECKED);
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
    const sent = await sendOnce(placement, request);
    if (sent.placed) return await settle(wager, sent.placed);
    if (sent.cards) return isUnderWay(placement) ? showPlacedCards(sent.cards) : leave(placement);
    const { error, isUnknown } = sent;
    const errors = await readPlacementErrors(error);
    if (!isUnderWay(placement)) return leave(placement);
    // Whoever has stopped waiting sees the new price, and presses for it.
    if (!takeOverChanges(errors, request) || placement.hasLeft || repricings === MOST_REPRICINGS) {
      return await fail(wager, error, isUnknown, errors[0]?.message);
    }
    request = repriceRequest(request, errors);
  }
}

/** The placement ended before its response came. The bet may be there all the same. */
function leave({ player }: Placement): void {
  if (playerScope.isCurrent(player)) void refreshBets();
}

/** The back-end has taken the bet. Whatever fails from here on, it is not told as a failure. */
async function settle({ placement, snapshot, request }: Wager, placed: PlacedBets): Promise<void> {
  const { straights } = snapshot;
  const correlationId = placed.correlationId ?? undefined;
  if (!isUnderWay(placement)) return leave(placement);

  if (placed.hasBetReferral === true) {
    setPlacementState('referring');
    reportReferredBets(request.bets, straights, placed.message ?? undefined);
    const sent = { request, sentAt: placement.startedAt };
    startBetReferral(correlationId ? { header: { id: correlationId } } : undefined, sent);
    return;
  }

  const betIds = await showReceipt({
    placed,
    sent: request.bets,
    straights,
    isUnderWay: () => isUnderWay(placement),
  });
  if (!betIds) return leave(placement);
  reportOutcome(snapshot, {
    result: 'Success',
    duration: millisecondsSince(placement.pressedAt),
    correlationId,
  });
  reportPlacedBets(request.bets, straights, betIds, correlationId);
}

const hasOffer = ({ campaignId, freebetTokens }: PlacementRequest['bets'][number]): boolean =>
  Boolean(campaignId ?? freebetTokens);

async function fail(
  { placement, snapshot, request }: Wager,
  error: unknown,
  isUnknown: boolean,
  reason: string | null | undefined,
): Promise<void> {
  const { category, message } = isUnknown
    ? ({ category: 'IndeterminateError', message: MAY_HAVE_BEEN_PLACED } as const)
    : await categorizePlacementError(error);
  if (!isUnderWay(placement)) return leave(placement);
  if (isUnknown) void refreshBets();
  // The money that the bet was refused for may have gone since the balance was last told.
  else pamDiffusionService.followMoney();
  endInError(error, category, message);
  // It may have been refused for a bonus that was used on another device: the next quote tells.
  if (category === 'GenericError' && request.bets.some(hasOffer)) refreshBetBuilding();
  reportOutcome(snapshot, {
    result: category === 'GenericError' ? 'Failed-BusinessRules' : 'Failed-UnexpectedError',
    duration: millisecondsSince(placement.pressedAt),
    failureReason: reason ?? message,
  });
  reportFailedBets(request.bets, snapshot.straights, message);
}
