import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { platformNow } from '@varantis/platform';

import { trackBetPlacementRetry } from '../analytics';
import type { PlacementRequest } from '../api';
import { controlledPlaceBet } from '../controlled-bet-placement';
import { idempotentKeyService } from './IdempotentKeyService';
import { isRefusal, mayHaveBeenPlaced } from './placementErrors';
import { buildPlacementHeaders, getCurrentPlayerId } from './placementHeaders';
import { isUnderWay, type Placement } from './placementLock';

/** After that nobody expects the bet any more, on a phone that slept meanwhile least of all. */
const LONGEST_TRY_MS = 60_000;

/** So long the same bet, placed again, is another try of one whose fate nobody knows. */
const SAME_BET_MS = 10 * 60_000;

let unsettled: { bet: string; since: number } | undefined;

/**
 * Every placement has a key of its own, but for one: when no response told whether a bet was placed, the same
 * bet once more keeps the key, and the back-end answers with the first one instead of taking a second.
 * Returns whether it does.
 */
function chooseKey(request: PlacementRequest): boolean {
  const bet = JSON.stringify([getCurrentPlayerId(), getCurrentJurisdiction()?.jurisdictionCode, request]);
  const isSame = unsettled?.bet === bet && platformNow() - unsettled.since < SAME_BET_MS;
  if (isSame) idempotentKeyService.keepKey();
  else idempotentKeyService.reset();
  unsettled = { bet, since: platformNow() };
  return isSame;
}

/** After a logout or a change of state it would go out for somebody else, or be placed there. */
const isWanted = (placement: Placement): boolean =>
  isUnderWay(placement) && platformNow() - placement.startedAt < LONGEST_TRY_MS;

/** `isUnknown`: the bet may have been placed all the same. */
export type Sent =
  | { response: Response; error?: undefined; isUnknown?: undefined }
  | { response?: undefined; error: unknown; isUnknown: boolean };

/** Sends the bets until there is a word on them, or nobody waits for it any more. */
export async function sendPlacement(placement: Placement, request: PlacementRequest): Promise<Sent> {
  let isUnknown = chooseKey(request);
  const end = (sent: Sent): Sent => {
    // Whoever left meanwhile was told that nobody knows.
    if (!sent.isUnknown && isUnderWay(placement)) unsettled = undefined;
    return sent;
  };
  for (;;) {
    try {
      const headers = { ...idempotentKeyService.getHeaders(), ...buildPlacementHeaders() };
      return end({ response: await controlledPlaceBet({ request, headers }) });
    } catch (error) {
      isUnknown = !isRefusal(error) && (isUnknown || mayHaveBeenPlaced(error));
      if (!isWanted(placement) || !idempotentKeyService.shouldRetry(error)) return end({ error, isUnknown });
      trackBetPlacementRetry({ attempt: idempotentKeyService.attempt + 1 });
      await idempotentKeyService.waitForBackoff();
      if (!isWanted(placement)) return end({ error, isUnknown });
    }
  }
}
