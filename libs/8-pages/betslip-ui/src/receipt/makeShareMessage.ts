/*
 * Builds the share link for a bet and returns the message that carries it, while reporting how the
 * attempt went and how long it took. A null link and a thrown error both end as null for the
 * caller but are reported with different reasons.
 */
import { trackShareBetLinkCreate } from '@varantis/betslip-data/analytics';
import type { BetHistoryCard, RequestedLines } from '@varantis/betslip-data/bets';
import { authState } from '@varantis/core-auth';
import { buildShareLink } from '@varantis/core-deeplinking';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { millisecondsSince } from '@varantis/platform';

interface ShareableBet extends Pick<BetHistoryCard, 'betType' | 'deepLink' | 'selectionIds'> {
  isSettled: boolean;
  requestedLines: RequestedLines | undefined;
  /** Where the back-end wrote none for the bet. */
  defaultMessage?: string;
}

/** The text with a bet's link, for a receipt and for My Bets. Null when the bet can't be shared; never rejects. */
export async function makeShareMessage(bet: ShareableBet): Promise<string | null> {
  const startedAt = performance.now();
  // Called once the link's fate is known, so the duration covers the whole wait for
  // `buildShareLink`.
  const report = (result: 'Success' | 'Failure', failureReason?: string) =>
    trackShareBetLinkCreate({
      result,
      duration: millisecondsSince(startedAt),
      betType: bet.betType ?? 'unknown',
      settlementStatus: bet.isSettled ? 'settled' : 'pending',
      failureReason,
      jurisdiction: getCurrentJurisdiction()?.jurisdictionCode,
    });
  try {
    const link = await buildShareLink({
      deepLinkUrl: bet.deepLink?.url ?? '',
      message: bet.deepLink?.message ?? bet.defaultMessage,
      selectionIds: bet.selectionIds ?? [],
      playerId: authState.playerId.peek() ?? undefined,
      requestedLines: bet.requestedLines,
    });
    report(link ? 'Success' : 'Failure', link ? undefined : 'null result');
    // A null link passes through as null, which the receipt takes as a failed share.
    return link && link.message;
  } catch (error) {
    report('Failure', error instanceof Error ? error.message : 'Unknown error');
    return null;
  }
}
