/*
 * Tells the screen what the player may do with their bets and carries one shared bet from the
 * press to the drawer. A press on share builds a message asynchronously; the bet and its message
 * are then kept together in one state, which the returned fields read. A change of player hides or
 * drops that result.
 */
import { type BetHistoryCard as Bet, extractRequestedLinesFromBetHistory } from '@varantis/betslip-data/bets';
import { useAuthState } from '@varantis/core-auth';
import { useFlag } from '@varantis/feature-flags';
import { playerScope } from '@varantis/platform';
import { showToast } from '@varantis/ui/Toast';
import { useState } from 'react';

import { makeShareMessage } from '../receipt/makeShareMessage';

/** What the player may do with their bets here, and the bet that they are sharing. */
export function useMyBetsConfig() {
  const { isAuthenticated, playerId } = useAuthState();
  const { value: cashOutEnabled } = useFlag('ff_cashOut');
  const { value: canShare } = useFlag('ff_enableShareBet');
  const [lastShared, setShared] = useState<{ bet: Bet; message: string; playerId: string | null } | null>(null);
  // The screen stays mounted when somebody else logs in.
  const shared = lastShared?.playerId === playerId ? lastShared : null;

  async function share(bet: Bet): Promise<void> {
    // Marked before the wait, so that the check after it compares with whoever pressed share. A
    // message that arrives after a change of player is dropped, without even a toast.
    const player = playerScope.mark();
    const message = await makeShareMessage({
      ...bet,
      isSettled: Boolean(bet.settledBetData?.settledAt),
      requestedLines: extractRequestedLinesFromBetHistory(bet),
    });
    if (!playerScope.isCurrent(player)) return;
    if (message === null) showToast('This bet could not be shared. Please try again.');
    else setShared({ bet, message, playerId });
  }

  return {
    isAuthenticated,
    cashOutEnabled,
    onShare: canShare ? (bet: Bet) => void share(bet) : undefined,
    shareBet: shared?.bet ?? null,
    shareMsg: shared?.message ?? '',
    handleCloseShareDrawer: () => setShared(null),
  };
}
