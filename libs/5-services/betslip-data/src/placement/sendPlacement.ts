import { RequestFailedError } from '@varantis/core-networking';
import { platformNow } from '@varantis/platform';

import { z } from 'zod';

import { trackBetPlacementRetry, trackNetworkRetry } from '../analytics';
import { BetslipBetPlacementSchema, type PlacementRequest } from '../api';
import { parseAnswer } from '../api/parseAnswer';
import { controlledPlaceBet } from '../controlled-bet-placement';
import { idempotentKeyService } from './IdempotentKeyService';
import { isRefusal, mayHaveBeenPlaced } from './placementErrors';
import { buildPlacementHeaders } from './placementHeaders';
import { isUnderWay, type Placement } from './placementLock';
import type { PlacedBets } from './receiptCards';

/** After that nobody expects the bet any more, on a phone that slept meanwhile least of all. */
const LONGEST_TRY_MS = 60_000;

/** After a logout or a change of state it would go out for somebody else, or be placed there. */
const isWanted = (placement: Placement): boolean =>
  isUnderWay(placement) && platformNow() - placement.startedAt < LONGEST_TRY_MS;

const PlacementAnswerSchema = BetslipBetPlacementSchema.extend({ bets: z.array(z.unknown()).nullish() });

/** A success that names neither a bet nor a trader comes from somewhere on the way, and proves nothing. */
export async function readPlacedBets(response: Response): Promise<PlacedBets> {
  const body: unknown = await response.json().catch((error: unknown) => {
    throw new RequestFailedError(error);
  });
  const isUsable = ({ bets, hasBetReferral }: Partial<z.output<typeof PlacementAnswerSchema>>) =>
    hasBetReferral === true || (Array.isArray(bets) && bets.length > 0);
  const answer = parseAnswer(PlacementAnswerSchema, body, 'PlacementAnswerSchema', isUsable);
  const correlationId = answer.correlationId ?? response.headers.get('correlation-id') ?? undefined;
  return { ...answer, bets: answer.bets ?? [], correlationId };
}

/** `isUnknown`: the bet may have been placed all the same. */
export type Answer =
  | { placed: PlacedBets; error?: undefined; isUnknown?: undefined }
  | { placed?: undefined; error: unknown; isUnknown: boolean };

/** Sends the bets, under one key, until there is a word on them or nobody waits for it any more. */
export async function sendPlacement(placement: Placement, request: PlacementRequest): Promise<Answer> {
  idempotentKeyService.reset();
  let isUnknown = false;
  for (;;) {
    try {
      const headers = { ...idempotentKeyService.getHeaders(), ...buildPlacementHeaders() };
      return { placed: await readPlacedBets(await controlledPlaceBet({ request, headers })) };
    } catch (error) {
      isUnknown = !isRefusal(error) && (isUnknown || mayHaveBeenPlaced(error));
      if (!isWanted(placement) || !idempotentKeyService.shouldRetry(error)) return { error, isUnknown };
      const attempt = idempotentKeyService.attempt + 1;
      trackBetPlacementRetry({ attempt });
      if (error instanceof RequestFailedError) trackNetworkRetry({ attempt });
      await idempotentKeyService.waitForBackoff();
      if (!isWanted(placement)) return { error, isUnknown };
    }
  }
}
