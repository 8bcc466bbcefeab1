/*
 * Turns a receipt card into a shareable link and holds what the interface shows about it. `share`
 * converts the card to a bet, requests a link and, when one arrives, stores bet and message
 * together in `shared`, which `closeShare` sets back to null. The outcome and its duration go to
 * analytics from both the normal and the error path.
 */
import { trackShareBetLinkCreate } from '@varantis/betslip-data/analytics';
import type { BetHistoryCard } from '@varantis/betslip-data/bets';
import { placeWagerStore$ } from '@varantis/betslip-data/store';
import { authState } from '@varantis/core-auth';
import { brandName } from '@varantis/core-buildtime-config';
import { buildShareLink } from '@varantis/core-deeplinking';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useState } from 'react';
import { type ReceiptCard, toSharedBet } from './shareRecord';

export interface SharedBet {
  bet: BetHistoryCard;
  message: string;
}

/** Makes a placed bet's link; the drawer opens once there is one. */
export function useShareReceipt() {
  const [shared, setShared] = useState<SharedBet | null>(null);
  // Holds the id of the bet whose link is being made, so a caller can match it to one card; null
  // means that nothing is running.
  const [busyId, setBusyId] = useState<string | null>(null);
  const [hasFailed, setHasFailed] = useState(false);

  async function share(card: ReceiptCard): Promise<void> {
    const bet = toSharedBet(card, new Date());
    // Read before the request starts, because `report` subtracts it from the clock only when it is
    // called.
    const startedAt = Date.now();
    const report = (result: 'Success' | 'Failure', failureReason?: string) =>
      trackShareBetLinkCreate({
        result,
        duration: Date.now() - startedAt,
        betType: card.betType ?? 'unknown',
        settlementStatus: 'pending',
        failureReason,
        jurisdiction: getCurrentJurisdiction()?.jurisdictionCode,
      });
    const defaultMessage = `I just placed this bet on ${brandName} - get in on the action too!`;
    setBusyId(bet.id);
    setHasFailed(false);
    try {
      const link = await buildShareLink({
        deepLinkUrl: card.deepLink?.url ?? '',
        message: card.deepLink?.message ?? defaultMessage,
        selectionIds: card.selectionIds ?? [],
        playerId: authState.playerId.peek() ?? undefined,
        requestedLines: placeWagerStore$.receipt.peek()?.requestedLines,
      });
      // `||` lets an empty message fall back to the default text too. Without a link, `shared`
      // keeps its previous value.
      if (link) setShared({ bet, message: link.message || defaultMessage });
      // A missing link does not throw, so it is marked here; 'null result' tells it apart from
      // thrown errors in analytics.
      setHasFailed(!link);
      report(link ? 'Success' : 'Failure', link ? undefined : 'null result');
    } catch (error) {
      setHasFailed(true);
      report('Failure', error instanceof Error ? error.message : 'Unknown error');
    }
    // Reached after a failed request as well, since the catch does not rethrow: callers learn of
    // it from `hasFailed`, not from a rejected promise.
    setBusyId(null);
  }

  return { shared, busyId, hasFailed, share, closeShare: () => setShared(null) };
}
