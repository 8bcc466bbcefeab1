/*
 * Gathers what the bets screens need for cashing out and sharing. Sharing builds a link for the
 * bet, reports the outcome to analytics, and then either stores the bet with its message for the
 * share drawer or shows a toast. Failures end as null instead of an exception, so the caller has
 * one case to handle.
 */
import { trackShareBetLinkCreate } from '@varantis/betslip-data/analytics';
import { type BetHistoryCard as Bet, extractRequestedLinesFromBetHistory } from '@varantis/betslip-data/bets';
import { authState, useAuthState } from '@varantis/core-auth';
import { buildShareLink } from '@varantis/core-deeplinking';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useFlag } from '@varantis/feature-flags';
import { playerScope } from '@varantis/platform';
import { showToast } from '@varantis/ui/Toast';
import { useState } from 'react';

async function makeShareMessage(bet: Bet): Promise<string | null> {
  // Taken before the link is requested, so the reported duration covers the whole wait, on failure
  // too.
  const startedAt = Date.now();
  const report = (result: 'Success' | 'Failure', failureReason?: string) =>
    trackShareBetLinkCreate({
      result,
      duration: Date.now() - startedAt,
      betType: bet.betType ?? 'unknown',
      settlementStatus: bet.settledBetData?.settledAt ? 'settled' : 'pending',
      failureReason,
      jurisdiction: getCurrentJurisdiction()?.jurisdictionCode,
    });
  try {
    const link = await buildShareLink({
      deepLinkUrl: bet.deepLink?.url ?? '',
      message: bet.deepLink?.message ?? undefined,
      selectionIds: bet.selectionIds ?? [],
      playerId: authState.playerId.peek() ?? undefined,
      requestedLines: extractRequestedLinesFromBetHistory(bet),
    });
    report(link ? 'Success' : 'Failure', link ? undefined : 'null result');
    // Null when no link came back. An empty message is not null and still opens the drawer.
    return link && link.message;
  } catch (error) {
    report('Failure', error instanceof Error ? error.message : 'Unknown error');
    return null;
  }
}

/** What the player may do with their bets here, and the bet that they are sharing. */
export function useMyBetsConfig() {
  const { isAuthenticated } = useAuthState();
  const { value: cashOutEnabled } = useFlag('ff_cashOut');
  const { value: canShare } = useFlag('ff_enableShareBet');
  const [shared, setShared] = useState<{ bet: Bet; message: string } | null>(null);

  async function share(bet: Bet): Promise<void> {
    // Marked before the wait. If the player changes while the link is being made, the result is
    // dropped: neither the drawer nor the toast may appear for somebody else.
    const player = playerScope.mark();
    const message = await makeShareMessage(bet);
    if (!playerScope.isCurrent(player)) return;
    if (message === null) showToast('This bet could not be shared. Please try again.');
    else setShared({ bet, message });
  }

  return {
    isAuthenticated,
    cashOutEnabled,
    onShare: canShare ? (bet: Bet) => void share(bet) : undefined,
    shareBet: shared?.bet ?? null,
    shareMsg: shared?.message ?? '',
    // Clears bet and message together, so `shareBet` goes back to null and `shareMsg` to an empty
    // string.
    handleCloseShareDrawer: () => setShared(null),
  };
}
